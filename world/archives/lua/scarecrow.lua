-- The scarecrow keeps its field: it strikes who comes near or goes for a friend, and walks only when it is the last.
require "aiCommon"

local field = 4000
local patience = timer(6)

fights {
  rest = 1.4,
  by = function()
    local near = nearestFoe()
    local foe = bully() or (distance(near) <= field or #friends() == 1 or patience()) and near
    return foe and attack(foe) and patience(true)
  end,
}
