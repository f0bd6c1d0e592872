// Over the fog: a wisp that drifts on, and a twinkle.
emitter fx_mist
  life 7 10
  speed .1 .2
  away -8 14
  size 1.1 1.7
  fade 0 .75 .75 0
  color #FFFFFF #F3E4FA #DDEBFF
  from circle .3
emitter fx_sparkle
  life 1.4 2.2
  speed .05 .1
  away 60 120
  size .16 .3
  grow 0 1 0
  spin -30 30
  color #FFF6C8 #FFFFFF
  from circle .7
