// A building is upgraded: golden light rises from it for three seconds.
emitter fx_glow
  rate 3
  lasts 2.6
  life .9
  size 2.6
  grow .7 1.1
  fade 0 .6 0
  color #FFE38A
  light .7
  at 0 .5
emitter fx_ring
  rate 2
  lasts 2.6
  life .7
  size 2.6
  grow 1 .6 .1
  fade 0 .8 0
  color #FFF3B0
  at 0 .5
emitter fx_sparkle
  rate 30
  lasts 2.7
  life .5 .9
  speed 1 2.4
  away 86 94
  size .16 .38
  grow .2 1 .5 0
  color #FFFFFF #FFD75E
  from box 1.5 .4
