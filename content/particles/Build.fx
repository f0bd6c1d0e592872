// Busy hands with a hammer: one blow.
emitter fx_chip
  burst 4
  life .4 .7
  speed .9 1.9
  away 35 145
  gravity 6
  size .08 .14
  turn 0 360
  spin -400 400
  fade 1 1 0
  from box .7 .2
  at 0 .3
  lasts .1
emitter fx_puff
  burst 2
  life .5 .8
  speed .2 .6
  away 30 150
  size .25 .42
  grow .5 1 1.1
  fade .7 .5 0
  color #F3E7D2
  from box .8 .2
  lasts .1
