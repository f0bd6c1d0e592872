// The wind behind the ship of an event.
emitter fx_puff
  loop
  rate 7
  life .7 1.1
  speed .5 .9
  away 185 200
  size .2 .4
  grow .5 1 .7
  fade 0 .7 0
  color #FFFFFF #CFF1FF
  from box .3 1.2
emitter fx_sparkle
  loop
  rate 8
  life .4 .8
  speed .2 .6
  away 175 210
  size .14 .28
  grow 0 1 0
  from box .6 1.4
