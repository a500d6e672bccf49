-- Names for the game's numbers, and helpers for every kind of script.

Side = { all = 0, foes = 1, friends = 2, self = 3 }
Life = { any = 0, alive = 1, fallen = 2 }
Skill = { skill = 1, magic = 2, special = 5, attack = 9 }
Role = { attack = 1, heal = 2, support = 3 }
Calling = { soldier = 1001, sniper = 1002, knight = 1003, sorcerer = 1004, healer = 1005 }

-- When a quest's wave hooks are called.
Moment = { beforeWave = 2100, waveBegins = 2110, lastBlow = 2200, beforeFade = 2210 }

-- The item with the lowest score, and that; nil when no item has one.
function least(items, score)
  local best, lowest
  for _, item in ipairs(items) do
    local value = score(item)
    if value and (not lowest or value < lowest) then best, lowest = item, value end
  end
  return best, lowest
end

-- True so many times in a hundred.
function chance(percent)
  return math.random(100) <= percent
end
