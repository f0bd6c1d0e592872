// Something lands, leaves or is gone.
emitter fx_puff
  burst 8
  life .45 .8
  speed .5 1.5
  away -10 190
  drag 3
  size .3 .62
  grow .45 .9 1.1
  fade .85 .7 0
  turn -30 30
  spin -30 30
  color #FFFFFF #E4E6FA
  from circle .22 .1
  at 0 .1
  lasts .1
