-- Gorombon. The tower trembles when the clock has shown itself, and again whenever it strikes.
require "luaCommon"

local vertical = 0

local function tremble(width, seconds)
  StartShake(vertical, width, 30)
  StopShake(seconds, 0.4)
end

function OnBattleWaveIn(phase, wave, moment)
  if phase ~= NumPhases or moment ~= Moment.waveBegins then return end
  tremble(0.12, 0.8)
  DrawText("……いま、なんじか しりたいだけなんだろう。")
  coroutine.yield(1.8)
  HideText()
end

-- The clock's own script calls this.
function chime(hour)
  tremble(0.04 * hour, 0.3)
end
