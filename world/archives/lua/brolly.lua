-- Umbrellas shield each other: one goes for whoever is after a friend, and its spin keeps the others dry.
require "aiCommon"

local dry = timer(9)

fights {
  rest = 1.3,
  by = function()
    local foe = bully()
    return foe and dry() and trick(foe) and dry(true) or attack(foe or ownFoe())
  end,
}
