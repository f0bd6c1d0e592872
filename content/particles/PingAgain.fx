// Touch here, again and again.
emitter fx_ring
  loop
  rate 1.25
  life .75
  size 1.5
  grow .2 .8 1
  fade .95 .6 0
  color #FFFFFF #FFE27A
