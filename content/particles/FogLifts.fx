// A piece of fog dissolves.
emitter fx_puff
  burst 7
  life .6 1.1
  speed .2 .7
  away 0 180
  drag 2
  size .5 .95
  grow .7 1 1.25
  fade .95 .6 0
  turn -30 30
  spin -15 15
  color #FFFFFF #E4E6FA
  from circle .5 .25
  at 0 .1
  lasts .08
emitter fx_sparkle
  burst 4
  life .5 .9
  speed .4 .9
  away 40 140
  size .1 .2
  fade 1 0
  color #FFFFFF #FFF3B0
  from circle .5 .25
  at 0 .1
  lasts .05
