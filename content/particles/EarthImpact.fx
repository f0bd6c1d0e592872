// A heavy thing lands: dust rolls away, crumbs jump.
emitter fx_puff
  burst 10
  life .5 .9
  speed .9 1.9
  away -12 192
  drag 3.4
  size .3 .6
  grow .4 .9 1.15
  fade .9 .7 0
  turn -30 30
  color #F3E7D2 #DCCDB8
  from circle .3 .12
  lasts .1
emitter fx_chip
  burst 8
  life .4 .7
  speed 1.4 2.8
  away 35 145
  gravity 8
  size .09 .16
  turn 0 360
  spin -400 400
  fade 1 1 0
  from circle .25 .1
  lasts .1
