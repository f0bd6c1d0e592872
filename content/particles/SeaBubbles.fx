// Bubbles that rise from the sea around a level's island.
emitter fx_ring
  loop
  rate .8
  life 3 5
  speed .15 .3
  away 80 100
  size .14 .3
  grow .6 1
  fade 0 .7 .7 0
  sway .2 .3
  color #FFFFFF #DDF6FF
  from box 5 2
