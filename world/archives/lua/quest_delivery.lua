-- The first delivery teaches what the prologue had no use for: how to walk, whom to go for, and when a special waits.
require "luaCommon"

local target, walk, special = 39160002, 39160003, 39160004
local hints = { [2] = { walk }, [3] = { target, special } }
local isOver

function OnBattleWaveIn(phase, wave, moment)
  if moment ~= Moment.waveBegins or not hints[phase] then return end
  isOver = false
  SetTextInterval(1)
  for _, hint in ipairs(hints[phase]) do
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
