// A star falls into its place.
emitter fx_glow
  burst 1
  life .4
  size 3.2
  grow .4 1
  fade 1 0
  color #FFF0A0
  light .9
  lasts .1
emitter fx_ring
  burst 1
  life .5
  size 3.4
  grow .2 .8 1
  fade 1 .5 0
  color #FFFFFF #FFE27A
  lasts .1
emitter fx_star
  burst 12
  life .6 1
  speed 2.2 4.2
  gravity 4
  drag 1.2
  size .18 .34
  grow .5 1 1 .2
  turn 0 360
  spin -240 240
  lasts .1
emitter fx_sparkle
  burst 14
  life .4 .8
  speed 1.4 3.6
  drag 2.2
  size .16 .4
  grow 0 1 .4 0
  lasts .1
