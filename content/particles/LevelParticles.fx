// Pollen and light that drift over a living garden.
emitter fx_glow
  loop
  rate 3
  life 4 7
  speed .08 .25
  away 20 160
  size .14 .26
  fade 0 .8 .5 .8 0
  sway .35 .16
  color #FFFBD0
  light .5
  from box 14 8
emitter fx_petal
  loop
  rate .5
  life 6 9
  speed .25 .45
  away 195 235
  size .16 .22
  turn 0 360
  spin -50 50
  sway .3 .25
  fade 0 1 1 0
  from box 14 6
  at 0 3
