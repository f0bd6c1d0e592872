// Gold was found.
emitter fx_glow
  burst 1
  life .4
  size 1.3
  grow .6 1
  fade .8 0
  color #FFD860
  light .8
  lasts .1
emitter fx_sparkle
  burst 10
  life .4 .75
  speed .6 1.9
  drag 2.2
  size .14 .32
  grow 0 1 .4 0
  color #FFFFFF #FFD23C
  from circle .2
  lasts .1
emitter fx_dot
  burst 8
  life .4 .7
  speed 1 2.2
  away 30 150
  gravity 5
  size .06 .1
  grow 1 1 .2
  color #FFE27A #FFB020
  lasts .1
