-- Processes that no single operation can do. The number is the row's id.
require "procCondCommon"

-- A spinning umbrella shelters the others of its kind.
function process900(_, values)
  for _, friend in ipairs(UnitAllys()) do
    if UnitIsAlive(friend) and UnitGetUnitID(friend, true) == UnitGetUnitID(ownUnit, true) then
      BuffControl(friend, Buff.shelter, values)
    end
  end
end
