-- The clock strikes the hour: one o'clock, two, three, a swing a stroke, and after each it turns time back for whoever
-- stands in its ring. Half run down, it is in a hurry and never gets past two. At three it knows who hurries it, and
-- strikes at nobody else: a player looks after that one, or leads somebody sturdier.
require "aiCommon"

local hour, strokes

-- Whoever has hurt it most. A sum doesn't mind the order of pairs.
local function hurrier()
  local wounds = UnitGetDamageInfo(ownUnit)
  return least(foes(), function(foe)
    local sum = 0
    for _, damage in pairs(wounds[foe] or {}) do sum = sum + damage end
    return -sum
  end)
end

fights {
  post = { -400, 5000 },
  rest = 1.5,
  wakes = function() hour, strokes = 1, 0 end,
  by = function()
    if strokes >= hour and trick(nearestFoe()) then
      InvokeQuestFunc("chime", hour)
      hour, strokes = hour % (health(ownUnit) > 0.5 and 3 or 2) + 1, 0
      return true
    end
    local struck = attack(hour == 3 and hurrier() or strokes == 0 and anyFoe() or ownFoe())
    if struck then strokes = strokes + 1 end
    return struck
  end,
}
