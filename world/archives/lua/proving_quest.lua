-- The proving ground's quest uses all that a quest's script may do: a guest, a story over the battle, other stages,
-- and a leap past the third phase. The fourth is lost, which its row forgives, and the fifth wins the quest.
require "luaCommon"

local guest, appears, runs, leaps = 502, 1, 2, 3
local sparks, trill, waltz, deep = 400400, 600060, 10602, 2

function start()
  quest = GetQuestID()
end

-- A unit's script calls these two.
function answer(wave) return wave == 1 end

function heard(count) answers = count end

function OnNewPhase(phase, kind)
  if kind ~= 2 or GetPhaseType(phase) ~= kind then return end
  PreloadBattle()
  EncountEffect()
end

local function show(own)
  PreloadEffect(sparks)
  PreloadSkill(10101)
  coroutine.yield()
  HideEffect(1, 0)
  ShowEffect()
  local burst, halo = PlayEffect(sparks, 0, 1000, 0), PlayEffectToUnit(own, sparks, 151, true, 0, 0, 0, false)
  KickEffectTrigger(burst, 1, 0)
  StopEffect(halo)
  SetCameraPos(0, 4, -14, 8, 0, 0, 0.2)
  SetCameraAim(0, 1, 0, 10, 0, 12, 0.2)
  FollowCameraBody()
  FollowCameraAim(0, 1, 0)
  FollowCamera(own, 0, 3, -9, 0.2)
  StartShake(0, 0.1, 20)
  coroutine.yield(0.2)
  StopShake(0.1, 0.4)
end

local function play(own)
  PlayBgm(waltz)
  PlaySe(trill)
  local hum = PlayLoopSe(trill)
  PlayVoice(own, "Attack")
  coroutine.yield(0.2)
  StopSe(hum)
  StopBgm(0.5)
end

-- The guest stands in the quest's NPC_INFO, beyond the fourth place: so he comes only when he is called.
local function invite()
  local friend = AddNpc(guest, 3)
  coroutine.yield()
  AppearNpc(friend, runs)
  coroutine.yield(2)
  guests = #GetUnits(2)
  RemoveNpc(guest, appears, -1, 10, false)
  coroutine.yield(0.5)
  friend = AddNpc(guest, 3)
  coroutine.yield()
  AppearNpc(friend, leaps)
  coroutine.yield(2)
  return friend
end

local function direct(own, friend)
  local foes = GetUnits(1)
  UnitDirection(friend, 1)
  UnitMotion(friend, 1)
  UnitMove(friend, 2000, 500, 300)
  coroutine.yield(0.5)
  UnitPlaySkill(friend, Skill.attack, 1, foes[1])
  UnitPlaySkillDirect(own, 10101, 0, foes[1])
  coroutine.yield(1)
  ReplaceEnemyUnit(foes[2], 3, true)
  RemoveEnemy(foes[3], appears, -1, 10, false)
  coroutine.yield(0.5)
  AddEnemy(3, appears, 10)
  ExecProcess(GetOperationUnit(), 201, 100, 0)
end

function OnBattleWaveIn(phase, _, moment)
  if moment ~= Moment.waveBegins then return end
  if phase == 4 then return ForceLose(false) end
  if phase == 5 then return ForceWin(true) end
  PauseBattle()
  SetTerrainEffect(deep)
  ChangeBg(1, 0xffffff, 0.2, 0.2)
  coroutine.yield(0.5)
  PauseBattle(false)
  TimeStop(true)
  coroutine.yield(0.1)
  TimeStop(false)
  StopBattle(3)
  coroutine.yield(0.1)
  StopBattle(0)
  BattleNoWinPose(true)

  local own = GetUnits(2)[1]
  show(own)
  play(own)
  direct(own, invite())
  FadeOut(0.2)
  coroutine.yield(0.3)
  PlayAdv(9901, true)
  coroutine.yield()
  FadeIn(0.2)
  ChangePhase(GetPhase() + 2, 1, 20)
end
