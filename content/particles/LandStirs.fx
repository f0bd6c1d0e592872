// A flash that swells before grey land changes its colours, and sets them free.
emitter fx_glow
  burst 1
  life .36
  size 1.9
  grow .5 1 1.1
  fade 0 .8 .75 .4 0
  color #F4FFD8
  light .5
  lasts .1
