-- The moth has no address: its dust is for anybody, and it flutters off when somebody comes near.
require "aiCommon"

local tooNear = 2000
local breath = timer(4)

fights {
  rest = 1.3,
  by = function()
    local near = nearestFoe()
    return distance(near) < tooNear and breath() and backOff(near, 2800, 1500) and breath(true) or attack(anyFoe())
  end,
}
