// Grumblers crouch, spring and land: a lurch where elves step. Forward is to the right.
clip idle 2
  body  sy 1 1.05 1 1.05 1  sx 1 .98 1 .98 1
  head  x 0 3 3 -3 -3 0  rot 0 4 4 -4 -4 0
  hat   rot 3 -5 3 -5 3
  arm_l rot -4 8 -4
  arm_r rot 4 -8 4
clip walk 0.8
  body  x -9 -12 6 9 2 -9  y 0 2 -17 -11 0 0  sy .84 .8 1.14 1.04 .82 .84  sx 1.08 1.1 .94 .98 1.12 1.08  rot -7 -9 9 5 0 -7
  leg_l rot 10 16 -34 -20 8 10  y 0 0 -8 -3 0 0
  leg_r rot -6 -2 -34 -26 4 -6  y 0 0 -8 -3 0 0
  arm_l rot -16 -26 48 34 0 -16
  arm_r rot 16 26 -48 -34 0 16
  hat   rot -8 -12 14 6 -6 -8
clip work 0.6
  body  y 2 -15 -17 3 2  x -6 2 6 10 -6  sy .84 1.12 1.1 .8 .84  rot -9 -4 6 14 -9
  leg_l y 0 -9 -9 0 0
  leg_r y 0 -9 -9 0 0
  arm_l rot 10 110 120 -20 10
  arm_r rot -10 -110 -120 20 -10
  head  rot -4 -6 4 8 -4
  hat   rot -8 8 14 -14 -8
clip cheer 0.7
  body  y 0 -13 0 0  sy .86 1.1 .84 .86  rot -5 0 5 -5
  leg_l y 0 -10 0 0
  leg_r y 0 -10 0 0
  arm_l rot 10 95 30 10
  arm_r rot -10 -95 -30 -10
  hat   rot -8 10 -8
clip held 0.8
  body  rot -7 7 -7
  leg_l rot 26 -20 26
  leg_r rot -20 26 -20
  arm_l rot 70 95 70
  arm_r rot -95 -70 -95
clip sleep 3.4
  body  sy .94 1.02 .94
  head  rot 9 12 9  y 3 1 3
