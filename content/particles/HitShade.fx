// A light of life strikes a naughty one.
emitter fx_sparkle fx_dot
  burst 12
  life .35 .6
  speed 1 2.6
  drag 2.4
  size .1 .26
  grow .4 1 .3 0
  color #E4D6FF #7A55C7
  lasts .1
  at 0 .3
emitter fx_puff
  burst 4
  life .4 .6
  speed .4 1
  drag 2
  size .25 .45
  grow .5 1
  fade .7 0
  color #A280F0
  lasts .1
  at 0 .3
