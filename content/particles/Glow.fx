// Something waits to be taken.
emitter fx_glow
  loop
  rate 1.1
  life 1.8
  size 1.5
  grow .8 1
  fade 0 .6 0
  color #FFF3B0
  light .7
emitter fx_sparkle
  loop
  rate 2.4
  life .6 1
  size .12 .26
  grow 0 1 0
  from circle .45
