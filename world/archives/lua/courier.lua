-- The people of the post: they look after each other first, then use the best that they have.
require "aiCommon"

local hurt = 0.55
-- So much MP stays for a heal, if the unit knows one.
local spare = 12

local function lacksBuff(unit, kind, index)
  local given = UnitGetSkillBuff(ownUnit, kind, index)
  for _, buff in ipairs(UnitGetBuffs(unit)) do
    if given and buff.buffId == given[1].buffId then return false end
  end
  return true
end

local function knowsHealing()
  for index = 1, UnitNumSkills(ownUnit, Skill.magic) do
    if UnitGetSkillType(ownUnit, Skill.magic, index) == Role.heal then return true end
  end
end

-- A boss that is about to break gets the specials when its guard is down.
local function isAboutToBreak(foe)
  return UnitGetBossFlg(foe) and UnitGetBreakRemain(foe) == 0 and UnitGetVit(foe) < 0.4 * UnitGetMaxVit(foe)
end

-- On whom a skill is worth using now; nil for nobody.
local worth = {
  [Role.heal] = function(kind, index)
    local onlySelf = UnitGetSkillTarget(ownUnit, kind, index) == Side.self
    local patient = onlySelf and ownUnit or least(friends(), health)
    return health(patient) < hurt and patient
  end,
  [Role.support] = function(kind, index)
    return lacksBuff(ownUnit, kind, index) and ownUnit
  end,
  [Role.attack] = function(kind, index)
    local foe = ownFoe()
    if kind == Skill.special and isAboutToBreak(foe) then return nil end
    if kind ~= Skill.magic then return foe end
    local left = UnitGetMp(ownUnit) - UnitGetSkillCost(ownUnit, kind, index)
    return UnitGetMag(ownUnit) > UnitGetAtk(ownUnit) and (left >= spare or not knowsHealing()) and foe
  end,
}

local function ready(kind, index)
  if kind == Skill.magic then return UnitGetMp(ownUnit) >= UnitGetSkillCost(ownUnit, kind, index) end
  return UnitCheckSkillCost(ownUnit, kind, index)
end

local kinds = { Skill.special, Skill.skill, Skill.magic }

-- The later a skill is learned, the stronger it is.
local function try(role)
  for _, kind in ipairs(kinds) do
    for index = UnitNumSkills(ownUnit, kind), 1, -1 do
      local target = UnitGetSkillType(ownUnit, kind, index) == role and ready(kind, index) and worth[role](kind, index)
      if target and use(kind, index, target) then return true end
    end
  end
end

fights {
  rest = 0.7,
  by = function() return try(Role.heal) or try(Role.support) or try(Role.attack) or attack(ownFoe()) end,
}
