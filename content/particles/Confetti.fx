// A level is won: petals, leaves and stars rain over the headline.
emitter fx_petal fx_leaf_1 fx_star fx_heart
  burst 22
  rate 16
  lasts 1.4
  life 1.4 2.4
  speed 1.2 3.4
  away 50 130
  gravity 2.6
  drag .9
  size .16 .3
  turn 0 360
  spin -240 240
  sway .12 1
  fade 1 1 1 0
  from box 4.5 .3
emitter fx_sparkle
  rate 18
  lasts 1.6
  life .5 .9
  size .2 .42
  grow 0 1 0
  from box 5 1.2
