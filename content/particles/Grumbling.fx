// A grumbler huffs and puffs at the land.
emitter fx_puff
  loop
  rate 7
  life .7 1.1
  speed .5 .9
  away 20 160
  size .16 .28
  grow .4 1 1.3
  fade 0 .85 .5 0
  spin -60 60
  color #A280F0 #7C88A8
