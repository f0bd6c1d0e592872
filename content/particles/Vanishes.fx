// Somebody goes home by magic.
emitter fx_puff
  burst 7
  life .45 .75
  speed .4 1.2
  drag 2.6
  size .3 .55
  grow .5 1 1.1
  fade .8 .6 0
  color #F1EAFF #CDB9FF
  from circle .2 .2
  at 0 .4
  lasts .1
emitter fx_sparkle
  burst 10
  life .4 .8
  speed .6 1.8
  away 40 140
  size .12 .3
  grow 0 1 .4 0
  color #FFFFFF #C3A8FF
  at 0 .4
  lasts .1
