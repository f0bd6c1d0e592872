// A chest opens, after it has shaken: a wheel of light, and a fountain of stars.
emitter fx_ray
  burst 1
  delay .24
  life .8
  size 3
  grow .3 1 1 1
  fade .8 .75 .5 0
  spin 50 50
  color #FFE27A
  light 0.1
  lasts 0.1
  at 0 .45
emitter fx_ring
  burst 1
  delay .24
  life .6
  size 2.6
  grow .1 .7 .9 1
  fade 1 .8 0
  color #FFF3B0
  lasts .1
  at 0 .35
emitter fx_glow
  burst 1
  delay .22
  life .4
  size 1.7
  grow .4 1 1
  fade .8 .4 0
  color #FFF3B0
  light .8
  lasts .1
  at 0 .45
emitter fx_sparkle
  burst 8
  delay .24
  rate 16
  lasts .5
  life .5 .9
  speed .9 2.0
  away 50 130
  gravity 1
  size .2 .44
  grow 0 1 .5 0
  color #FFFFFF #FFD860
  from box .7 .2
  at 0 .4
emitter fx_star
  burst 10
  delay .24
  rate 14
  lasts .3
  life .9 1.2
  speed 2.8 4.4
  away 55 125
  gravity 6.5
  size .22 .36
  grow .4 1 1 .3
  turn 0 360
  spin -260 260
  at 0 .4
