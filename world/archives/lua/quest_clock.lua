-- Gorombon. The tower trembles when the clock has shown itself, and again whenever it strikes.
require "luaCommon"

local vertical, complaint = 0, 39160001

local function tremble(width, seconds)
  StartShake(vertical, width, 30)
  StopShake(seconds, 0.4)
end

function OnBattleWaveIn(phase, wave, moment)
  if phase ~= NumPhases or moment ~= Moment.waveBegins then return end
  tremble(0.12, 0.8)
  SetTextInterval(4)
  DrawText(GetText(complaint))
  coroutine.yield(4)
  HideText()
end

-- It has said enough.
function OnBattleWaveOut() HideText() end

-- The clock's own script calls this.
function chime(hour)
  tremble(0.04 * hour, 0.3)
end
