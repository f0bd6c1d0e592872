// Quiet glints around something precious.
emitter fx_sparkle
  loop
  rate 3.2
  life .7 1.2
  size .14 .32
  grow 0 1 .3 0
  spin -40 40
  color #FFFFFF #FFF2B8
  from box 1.1 1.1
  at 0 .45
