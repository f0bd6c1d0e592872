// Something new has arrived from the shop.
emitter fx_glow
  burst 1
  life .5
  size 2.2
  grow .5 1
  fade .9 0
  color #FFF3B0
  light .8
  lasts .1
  at 0 .3
emitter fx_puff
  burst 8
  life .45 .8
  speed .8 1.7
  away -10 190
  drag 3.2
  size .28 .55
  grow .45 1 1.1
  fade .85 .6 0
  color #FFFFFF #F0E9FF
  from circle .25 .1
  lasts .1
emitter fx_star fx_heart
  burst 7
  life .6 .95
  speed 1.6 2.9
  away 30 150
  gravity 5.5
  size .16 .26
  grow .4 1 1 .2
  turn -40 40
  spin -200 200
  lasts .1
  at 0 .25
