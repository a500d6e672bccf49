-- The first quests teach what the prologue had no use for, each in its time.
require "luaCommon"

local target, walk, special, magic, shatter, weakness = 39160002, 39160003, 39160004, 39160005, 39160006, 39160007
-- By quest and phase.
local hints = {
  [11] = { [2] = { walk }, [3] = { target, special } },
  [2] = { [2] = { magic }, [3] = { shatter } },
  [3] = { [2] = { weakness } },
}
local isOver

function OnBattleWaveIn(phase, wave, moment)
  local lessons = hints[GetQuestID()][phase]
  if moment ~= Moment.waveBegins or not lessons then return end
  isOver = false
  SetTextInterval(1)
  for _, hint in ipairs(lessons) do
    coroutine.yield(1)
    if isOver then return end
    DrawText(GetText(hint))
    coroutine.yield(6)
    HideText()
  end
end

-- Whoever has won needs no advice.
function OnBattleWaveOut()
  isOver = true
  HideText()
end
