-- Conditions of processes and buffs. Each gets the process's target and the row's values.
require "procCondCommon"

-- Whoever acts has no more than this share of its HP.
function ownHpBelow(_, values)
  return hpShare(ownUnit) <= values[1]
end
