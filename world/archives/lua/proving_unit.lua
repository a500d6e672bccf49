-- The proving ground's monster asks all that a unit's script may ask, and then does all that it may do.
require "aiCommon"

local notes = 9901
local deed = 0

local function field()
  local x, _, z = UnitGetPos(ownUnit)
  local back, left, right, front = GetDistanceWall()
  local near = UnitFindInCircle(x, z, 3000, Side.foes)
  local elapsed, limit = GetWaveTimer()
  local terrain, terrainId = GetTerrain()
  local common, rare = GetTotalTreasures()
  return {
    wall = math.min(back, left, right, front), crowd = #near, opponents = #UnitOpponents(),
    first = GetNearestUnitForFirst(), weight = UnitTotalSelectWeight(foes()) - UnitGetSelectWeight(nearestFoe()),
    wave = GetWaveCount(), waves = NumWaves(), ground = GetBgTerrainType(), left = limit - elapsed,
    terrain = terrain + terrainId, won = GetTotalZel() + GetTotalZel(true), treasures = common + rare,
  }
end

local function looks(unit)
  return {
    name = UnitGetName(unit), level = UnitGetLevel(unit), state = UnitGetState(unit), kind = UnitGetCharType(unit),
    character = UnitGetCharacterID(unit), gender = UnitGetGender(unit), isBoss = UnitGetBossFlg(unit),
    facing = UnitGetDir(unit), radius = UnitGetRadius(unit), place = UnitGetIndex(unit), side = UnitGetSide(unit),
    casts = UnitGetCastLevel(unit), counters = UnitHaveCounter(unit), changes = UnitGetTriggers(unit),
    weapon = UnitGetWeaponType(unit), element = UnitGetWeaponElem(unit), armour = UnitGetArmorType(unit),
    charms = UnitGetAccessoryElem(unit),
  }
end

local function numbers(unit)
  local hits, longest = UnitGetChainCount(unit)
  local pace, share = UnitGetSpdParam(unit)
  return {
    defence = UnitGetDef(unit), mind = UnitGetMdef(unit), speed = UnitGetSpd(unit), critical = UnitGetCritical(unit),
    toBreak = UnitGetVit(unit) / math.max(UnitGetMaxVit(unit), 1), mp = UnitGetMp(unit) / math.max(UnitGetMaxMp(unit), 1),
    hp = UnitGetValue(unit, 0), ether = UnitGetSp(unit), special = UnitCanUseSpecial(unit),
    combo = UnitGetComboCount(unit), chain = hits + longest, pace = pace + share,
    breakTime = UnitGetBreakTime(unit) - UnitGetBreakRemain(unit), breaks = UnitGetBreakCount(unit),
    resists = UnitGetElemResists(unit), withstands = UnitGetStatResists(unit), ails = UnitGetBadStatus(unit),
    debuffs = UnitGetDebuffs(unit), wounds = UnitGetDamageInfo(unit), history = UnitGetActionHistory(unit),
    older = UnitCanAwake() or UnitDecSp() + UnitAddSp(),
  }
end

local function skills(unit)
  local kind, index = Skill.attack, 1
  local slot, usedKind, usedIndex, aim = UnitGetActiveSkill(unit)
  return {
    used = UnitGetSkillUsed(unit), slots = UnitGetSkillSlots(unit), busy = GetActiveSkills(Side.foes),
    active = slot + usedKind + usedIndex + aim,
    name = UnitGetSkillName(unit, kind, index), id = UnitGetSkillID(unit, kind, index),
    level = UnitGetSkillLevel(unit, kind, index) + GetSkillAbsLevel(unit, kind, index),
    detail = UnitGetSkillRoleDetail(unit, kind, index), hunts = UnitGetSkillKiller(unit, kind, index),
    range = UnitGetSkillTargetType(unit, kind, index) + UnitGetSkillRange(unit, kind, index),
    element = UnitGetSkillElement(unit, kind, index) + UnitGetSkillSlotElement(unit, 1),
    left = UnitGetSkillAvail(unit, 1) - UnitGetSkillMaxAvail(unit, 1),
    damage = UnitCalcSkillValue(nearestFoe(), kind, index) + UnitCalcSkillSlotValue(nearestFoe(), 1),
    buffs = UnitGetSkillBuff(unit, kind, index) or UnitGetSkillSlotBuff(unit, 1),
  }
end

-- What one script leaves, all others find.
local function talk()
  UnitSetGlobalParam(notes, "asked", { place = UnitGetIndex(), wave = GetWaveCount() })
  UnitKeepGlobalParam(notes, true)
  local asked = UnitGetGlobalParam(notes, "asked")
  local same = UnitGetGlobalParamToTable(notes).asked
  UnitRemoveGlobalParam(notes + 1)
  return asked.place == same.place and CallQuestFunc("answer", asked.wave)
end

local deeds = {
  function() return UnitSkillAction(nearestFoe(), 1, true) end,
  function() UnitTypeMove(nearestFoe(), 1, 1500) end,
  function() UnitPathMove({ { x = 0, z = 0 }, { x = 1500, z = 1000 }, { x = 3000, z = 0 } }, Whole) end,
  function() return attack(nearestFoe()) end,
}

function start()
  Whole = 10000
end

function onNewWave()
  local all = { field(), looks(ownUnit), looks(nearestFoe()), numbers(ownUnit), numbers(nearestFoe()), skills(ownUnit) }
  all[#all + 1] = talk()
  InvokeQuestFunc("heard", #all)
end

function update()
  if not isIdle then return end
  deed = deed % #deeds + 1
  deeds[deed]()
  coroutine.yield(0.5)
end
