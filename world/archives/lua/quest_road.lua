-- A quest whose waves lie far apart: the party dashes from one to the next.
require "luaCommon"

function OnBattleWaveIn(_, wave, moment)
  if moment == Moment.waveBegins and wave < NumWaves then PrepareWaveChange() end
end
