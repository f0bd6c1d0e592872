// A light of life is born.
emitter fx_glow
  burst 1
  life .6
  size 1.7
  grow .4 1
  fade .9 0
  color #C8FFB0
  light .8
  lasts .1
  at 0 .3
emitter fx_heart
  burst 4
  life .6 .9
  speed .6 1.3
  away 65 115
  size .12 .2
  grow .3 1 .8
  fade 1 1 0
  sway .06 1
  lasts .1
  at 0 .3
emitter fx_sparkle
  burst 8
  life .4 .8
  speed .4 1.4
  size .12 .28
  grow 0 1 0
  color #FFFFFF #9BEFB0
  lasts .1
  at 0 .3
