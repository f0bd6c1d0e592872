// An egg hatches: the shell flies apart before a wheel of light, then hearts rise.
emitter fx_ray
  burst 1
  life 1
  size 2.6
  grow .2 .9 1 1
  fade .25 .2 .15 0
  spin 50 50
  color #FFF3B0
  light 0.1
  lasts 0.1
  at 0 .45
emitter fx_shell
  burst 9
  life .8 1.1
  speed 3.4 4.8
  away 10 170
  gravity 8
  size .26 .42
  grow 1 1 1 .4
  turn 0 360
  spin -320 320
  from ring .55 .4
  lasts 0.1
  at 0 .4
emitter fx_heart
  rate 7
  lasts 0.9
  life .9 1.2
  speed .8 1.3
  away 65 115
  size .22 .34
  grow 0 1 1 0
  from box .9 .2
  at 0 .8
