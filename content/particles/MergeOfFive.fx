// Five or more merge: a wide golden ring, and a wreath of large stars and petals.
emitter fx_ray
  burst 1
  life 0.8
  size 3.6
  grow .2 .9 1 1
  fade .25 .2 .15 0
  spin 50 50
  color #FFD860
  light 0.1
  lasts 0.1
  at 0 .45
emitter fx_ring
  burst 1
  life 0.8
  size 4.6
  grow .1 .7 .9 1
  fade 1 .8 0
  color #FFC838
  lasts 0.1
  at 0 .35
emitter fx_star
  burst 10
  life .9 1.1
  speed 4.4 4.8
  drag 2.6
  size .38 .5
  grow .4 1 1 0
  spin -200 200
  from ring .8 .5
  lasts 0.1
  at 0 .35
emitter fx_petal
  burst 16
  life 1.1 1.6
  from ring .7 .5
  speed 3.2 5
  away 30 150
  gravity 2.6
  drag 2
  size .18 .28
  grow 1 1 1 0
  turn 0 360
  spin -300 300
  lasts 0.1
  at 0 .4
