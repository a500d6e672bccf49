-- The clock strikes the hour: one o'clock, two, three, a swing a stroke, and after each it turns time back for all.
-- Half run down, it is in a hurry and never gets past two.
require "aiCommon"

local hour, strokes

fights {
  rest = 1.5,
  wakes = function() hour, strokes = 1, 0 end,
  by = function()
    if strokes >= hour and trick(nearestFoe()) then
      InvokeQuestFunc("chime", hour)
      hour, strokes = hour % (health(ownUnit) > 0.5 and 3 or 2) + 1, 0
      return true
    end
    local struck = attack(strokes == 0 and anyFoe() or ownFoe())
    if struck then strokes = strokes + 1 end
    return struck
  end,
}
