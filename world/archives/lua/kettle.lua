-- The kettle heats up by itself, and faster with each hit that it takes. Then it boils over.
require "aiCommon"

local boiling = 12
local cooledAt, healthThen

local function cool()
  cooledAt, healthThen = getTime(), health(ownUnit)
  return true
end

fights {
  rest = 1.6,
  wakes = cool,
  by = function()
    local heat = getTime() - cooledAt + 30 * (healthThen - health(ownUnit))
    return heat >= boiling and trick(nearestFoe()) and cool() or attack(ownFoe())
  end,
}
