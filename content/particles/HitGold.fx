// A coin reaches its counter.
emitter fx_glow
  burst 1
  life .3
  size .9
  grow .5 1
  fade .9 0
  color #FFD23C
  light .8
  lasts .1
emitter fx_sparkle
  burst 7
  life .3 .55
  speed .7 1.7
  drag 3
  size .1 .26
  grow .2 1 .4 0
  spin -120 120
  color #FFFFFF #FFD23C
  lasts .1
