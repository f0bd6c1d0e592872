// A glass case cracks: splinters fly until it is gone.
emitter fx_chip
  burst 6
  rate 26
  lasts 1.1
  life .4 .7
  speed 1.4 2.8
  away 20 160
  gravity 8
  size .1 .2
  turn 0 360
  spin -400 400
  fade 1 1 0
  color #FFFFFF #BFEBFF
  from circle .35
