-- A puddle follows whoever leads the way. After each splash it is startled by itself, and may hop back.
require "aiCommon"

local splashed

fights {
  rest = 1.2,
  by = function()
    local leader = UnitGetOperationUnit()
    if not UnitIsAlive(leader) then leader = nearestFoe() end
    local hops = splashed and chance(40) and backOff(leader, 1500, 1200)
    splashed = not hops and attack(leader)
    return hops or splashed
  end,
}
