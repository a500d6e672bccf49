-- The first delivery teaches what the prologue had no use for: a target to choose, and a way out of a blow.
require "luaCommon"

local target, walk = 39160002, 39160003
local hints = { [2] = target, [3] = walk }

function OnBattleWaveIn(phase, wave, moment)
  if moment ~= Moment.waveBegins or not hints[phase] then return end
  coroutine.yield(1)
  SetTextInterval(2)
  DrawText(GetText(hints[phase]))
  coroutine.yield(5)
  HideText()
end

-- Whoever has won needs no advice.
function OnBattleWaveOut() HideText() end
