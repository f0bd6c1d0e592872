// Somebody is at home.
emitter fx_puff
  loop
  rate 1.6
  life 1.8 2.6
  speed .3 .45
  away 75 95
  size .22 .34
  grow .4 1 1.5
  fade 0 .75 .4 0
  turn -40 40
  spin -20 20
  wind .12
  color #FFFFFF #E4E6FA
