// Busy hands among leaves: one reach into them.
emitter fx_leaf_1 fx_leaf_2
  burst 4
  life .5 .9
  speed .8 1.6
  away 35 145
  gravity 4
  size .12 .2
  turn 0 360
  spin -260 260
  fade 1 1 0
  from box .6 .2
  at 0 .3
  lasts .1
