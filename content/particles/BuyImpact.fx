// Something new has arrived from the shop.
emitter fx_glow
  burst 1
  life .18
  size 2
  grow .5 1
  fade .55 .2 0
  color #FFF3B0
  light .8
  lasts .1
  at 0 .3
emitter fx_puff
  burst 6
  life .3 .55
  speed 1.4 2.3
  away -10 190
  drag 3.2
  size .28 .55
  grow .45 1 1.1
  fade .6 .4 0
  color #FFFFFF #F0E9FF
  from ring .7 .4
  lasts .1
emitter fx_star fx_heart
  burst 7
  life .6 .95
  speed 2.2 3.4
  away 10 170
  gravity 5.5
  size .16 .26
  grow .4 1 1 .2
  turn -40 40
  spin -200 200
  from ring .5 .35
  lasts .1
  at 0 .3
