// Leaves and petals that sail down from a shaken tree.
emitter fx_leaf_1 fx_leaf_2 fx_petal
  burst 7
  life 1.1 1.9
  speed .3 1.2
  away 20 160
  gravity .9
  drag 1.1
  size .18 .28
  turn 0 360
  spin -160 160
  sway .12 .9
  fade 1 1 1 0
  from box .9 .5
  at 0 .9
  lasts .1
