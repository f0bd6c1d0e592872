// The season tree waits, wakes, holds a gift, and is shaken.
clip idle1 5
  crown rot -1 1 -1
clip turn 2.1
  trunk sy 1 .94 1.06 .98 1 1
  crown rot 0 -6 6 -4 2 0  sx 1 1.05 .96 1.04 1 1
clip idle2 1.6
  crown rot -2 2 -2  sx 1 1.04 1  sy 1 1.04 1
clip click 4
  crown rot 0 7 -7 5 -5 3 -3 2 -1 0 0 0 0 0 0 0 0
