// The whirl of air at the sky ship's mooring.
emitter fx_mist
  loop
  rate 1.2
  life 3 4
  speed .1 .25
  size 1.1 1.7
  grow .6 1.2
  spin 15 35
  fade 0 .6 .6 0
  color #FFFFFF #DDEBFF
  from circle .6
emitter fx_sparkle
  loop
  rate 2.5
  life 1 1.8
  speed .1 .3
  size .14 .28
  grow 0 1 0
  spin 40 90
  color #FFF6C8 #FFFFFF
  from circle 1.1
