// A chest opens: light first, then what it is worth.
emitter fx_ray
  burst 1
  life 0.9
  size 3.6
  grow .2 .9 1 1
  fade .5 .45 .3 0
  spin 50 50
  color #FFE27A
  light 0.1
  lasts 0.1
  at 0 .45
emitter fx_glow
  burst 1
  life .6
  size 2.9
  grow .4 1 1
  fade .9 .7 0
  color #FFF3B0
  light .8
  lasts .1
  at 0 .45
emitter fx_sparkle
  burst 12
  rate 16
  lasts .5
  life .5 .9
  speed .9 3.2
  away 50 130
  gravity 1
  size .12 .32
  grow 0 1 .5 0
  color #FFFFFF #FFD860
  from box .7 .2
  at 0 .4
emitter fx_star fx_heart
  burst 8
  life .6 .95
  speed 1.8 4.5
  away 55 125
  gravity 6.5
  size .15 .26
  grow .4 1 1 .3
  turn 0 360
  spin -260 260
  lasts .1
  at 0 .4
