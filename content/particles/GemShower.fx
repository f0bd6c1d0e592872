// Gems were bought.
emitter fx_glow
  burst 1
  life .6
  size 2.6
  grow .5 1
  fade .8 0
  color #BFEBFF
  light .8
  lasts .1
emitter fx_sparkle
  burst 16
  rate 20
  lasts .6
  life .5 1
  speed 1 3
  drag 1.4
  size .16 .4
  grow 0 1 .4 0
  spin -90 90
  color #FFFFFF #56BDF6
  from circle .3
