-- Gorombon. The tower trembles when the clock has shown itself, and again whenever it strikes.
require "luaCommon"

local isOver
local vertical, complaint, bar = 0, 39160001, 39160008

local function tremble(width, seconds)
  StartShake(vertical, width, 30)
  StopShake(seconds, 0.4)
end

function OnBattleWaveIn(phase, wave, moment)
  if phase ~= NumPhases or moment ~= Moment.waveBegins then return end
  isOver = false
  tremble(0.12, 0.8)
  SetTextInterval(4)
  DrawText(GetText(complaint))
  coroutine.yield(4)
  if isOver then return end
  SetTextInterval(1)
  DrawText(GetText(bar))
  coroutine.yield(6)
  HideText()
end

-- It has said enough.
function OnBattleWaveOut()
  isOver = true
  HideText()
end

-- The clock's own script calls this.
function chime(hour)
  tremble(0.04 * hour, 0.3)
end
