// Time runs faster: cool streaks shoot up.
emitter fx_sparkle
  burst 6
  rate 26
  lasts .4
  life .35 .6
  speed 1.6 3.2
  away 86 94
  size .12 .3
  grow .2 1 .5 0
  color #FFFFFF #7FD4FF
  from box .9 .3
emitter fx_ring
  burst 1
  life .45
  size 1.6
  grow .3 .9 1
  fade .9 .5 0
  color #BFEBFF
  lasts .1
  at 0 .4
