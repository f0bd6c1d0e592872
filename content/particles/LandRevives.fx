// Grey land lives again: a ring, and green lights that rise.
emitter fx_ring
  burst 1
  life .5
  size 2.2
  grow .3 .8 1
  fade .6 .4 0
  color #D8FFB0
  lasts .1
emitter fx_plus
  burst 4
  life .7 1.1
  speed .5 1
  away 80 100
  size .14 .24
  grow .2 1 1 .4
  fade 1 1 0
  from box 1.1 .4
  lasts .2
emitter fx_sparkle
  burst 6
  rate 10
  lasts .5
  life .5 1
  speed .3 .9
  away 70 110
  size .14 .3
  grow 0 1 .6 0
  color #E8FFD0 #9BEFB0
  sway .05 1.2
  from box 1.2 .5
emitter fx_glow
  burst 1
  life .7
  size 1.9
  grow .6 1
  fade 0 .4 0
  color #C8FFB0
  light .8
  lasts .1
