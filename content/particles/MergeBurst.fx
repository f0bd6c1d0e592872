// Three become one: a flash, a ring that opens, stars and sparks that fly out and fall.
emitter fx_glow
  burst 1
  life .16
  size 1.7
  grow .4 1 1.1
  fade .5 .2 0
  color #FFF6C8
  light .5
  lasts .1
  at 0 .35
emitter fx_ring
  burst 1
  life .45
  size 2.4
  grow .15 .7 .9 1
  fade 1 .6 0
  color #FFF3B0 #FFFFFF
  lasts .1
  at 0 .35
emitter fx_star
  burst 9
  life .5 .85
  speed 2.9 4.6
  away 5 175
  gravity 6.5
  drag 1
  size .13 .24
  grow .4 1 1 .2
  turn 0 360
  spin -260 260
  from ring .5 .35
  lasts .1
  at 0 .35
emitter fx_sparkle
  burst 12
  life .4 .8
  speed 1 2.8
  drag 2.6
  size .12 .34
  grow 0 1 .5 0
  spin -90 90
  color #FFFFFF #FFF0A0
  from ring .6 .45
  lasts .1
  at 0 .35
