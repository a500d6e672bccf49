-- What processes and conditions share.
require "luaCommon"

Whole = 10000

-- Rows of the buff table.
Buff = { shelter = 3, proof = 9901 }

-- What the unit has left of its HP.
function hpShare(unit)
  return UnitGetHp(unit) * Whole // math.max(UnitGetMaxHp(unit), 1)
end
