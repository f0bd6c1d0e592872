// Deep asleep: slow bubbles that grow as they rise.
emitter fx_ring
  loop
  rate 1.3
  life 1.8 2.4
  speed .35 .5
  away 62 82
  size .2 .36
  grow .25 .8 1.15
  fade 0 .95 .8 0
  sway .1 .7
  color #CFE0FF
emitter fx_dot
  loop
  rate 1
  life 1.4 2
  speed .35 .5
  away 62 82
  size .08 .15
  grow .4 1 1.1
  fade 0 .9 0
  sway .1 .7
  color #FFFFFF
