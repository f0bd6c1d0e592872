// Deep asleep: slow bubbles.
emitter fx_dot
  loop
  rate 1.1
  life 1.2 1.6
  speed .25 .35
  away 60 80
  size .08 .16
  grow .3 1 1.2
  fade 0 .9 0
  sway .06 .8
  color #DCEBFF
