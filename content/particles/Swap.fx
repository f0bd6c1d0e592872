// One thing becomes another.
emitter fx_sparkle fx_dot
  burst 14
  life .45 .75
  speed 1.2 2
  drag 2
  size .1 .26
  grow .3 1 0
  color #FFF3B0 #FF9DB5
  from ring .5 .4
  at 0 .35
  lasts .1
emitter fx_puff
  burst 5
  life .4 .6
  speed .4 1
  drag 2.4
  size .3 .5
  grow .5 1
  fade .85 0
  at 0 .3
  lasts .1
