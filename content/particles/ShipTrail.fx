// Sparkles behind what flies to the sky ship, and over the daily chest.
emitter fx_sparkle
  loop
  rate 24
  life .4 .8
  speed .1 .5
  size .16 .34
  grow 0 1 .4 0
  color #FFFFFF #FFD23C
  from circle .35
