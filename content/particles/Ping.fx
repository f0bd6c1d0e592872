// Look here, or: this was touched.
emitter fx_ring
  burst 1
  life .55
  size 1.5
  grow .25 .8 1
  fade .95 .6 0
  color #FFFFFF #FFF3B0
  lasts .1
