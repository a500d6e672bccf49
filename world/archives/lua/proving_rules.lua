-- The proving ground's second quest: every operation that happens at once, then every timeline.
require "luaCommon"

-- Processes of master/proving with their values.
local deeds = {
  { 90102, 5, 9 }, -- Damage: least, most
  { 90103, 300, 100 }, -- Damage: share of what it has, of the most
  { 90109, 1, 2 }, -- Takes MP: least, most
  { 90110, 300, 100 }, -- Takes MP: share of what it has, of the most
  { 90111, 3, 0 }, -- Damage that nothing changes: how much, 1 may kill
  { 90202, 0, 5000, 0 }, -- Fills skills: points, share, which or 0
  { 90203, 10, 0 }, -- Fills the special: points, share
  { 90212, 5, 0 }, -- Gives MP: points, share
  { 90321, 3, 60, 0 }, -- Buffs last longer: 1 buffs 2 debuffs 3 both, frames, which or 0
  { 90401, 1 }, -- Cures a bad status: which
  { 90407, 1, 60 }, -- A bad status lasts longer: which, frames
  { 90817, 0, -100 }, -- The money won so far: added, share
  { 90104, 1 }, -- The end, and 1 for a number
  { 90204, 5000, 0, 30 }, -- Raises the fallen: share of HP, fade from, to
}

function OnBattleWaveIn(_, _, moment)
  if moment ~= Moment.waveBegins then return end
  local own, sample = GetUnits(2)[1], GetUnits(1)[1]
  for index = 1, 5 do
    UnitPlaySkill(sample, index == 1 and Skill.attack or Skill.skill, math.max(index - 1, 1), own)
    coroutine.yield(3)
  end
  for _, deed in ipairs(deeds) do
    ExecProcess(sample, deed[1], { table.unpack(deed, 2) })
    coroutine.yield(0.1)
  end
  tried = #deeds
  ForceWin(true)
end
