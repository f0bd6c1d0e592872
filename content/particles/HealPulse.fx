// Healing spreads to the neighbours over the ground.
emitter fx_ring
  burst 1
  life .8
  size 3.2
  grow .15 .75 1
  fade .9 .6 0
  color #E8FFD0 #8FE69A
  lasts .1
emitter fx_sparkle
  burst 12
  life .5 .9
  speed .9 1.9
  drag 1.6
  size .12 .26
  grow 0 1 0
  color #FFFFFF #9BEFB0
  from ring .4 .2
  lasts .1
