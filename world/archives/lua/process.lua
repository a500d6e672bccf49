-- Processes that no single operation can do. The number is the row's id.
require "procCondCommon"

-- A spinning umbrella shelters the others of its kind.
function process900(_, values)
  for _, friend in ipairs(UnitAllys()) do
    if UnitIsAlive(friend) and UnitGetUnitID(friend, true) == UnitGetUnitID(ownUnit, true) then
      BuffControl(friend, Buff.shelter, values)
    end
  end
end

-- The proving ground: a hit that asks all there is to know about it, and changes a little of everything.
function process9901(target, values)
  local pushes, x, y = BulletGetKnockBack()
  local kind, place = BulletGetSkillType()
  local before, after = BulletGetSp()
  local owner, slot = ProcGetOwnerActiveSkill()
  local hit = {
    critical = BulletWasCritical(), guarded = BulletWasGuarded(), broke = BulletMadeBreak(),
    decided = BulletWasLastAttack(), ends = BulletGetDeleteOnHit(), countered = BulletTargetUseCounter(),
    push = pushes and x + y, skill = BulletGetSkillID(), use = BulletGetSkillPUID(), kind = kind, place = place,
    role = BulletGetSkillRole() + BulletGetSkillRoleDetail(), side = BulletGetSkillTarget(),
    range = BulletGetSkillRange(), element = BulletGetElement(), aim = BulletGetTarget(), by = BulletGetOwner(),
    gauge = after - before, total = BulletGetSkillTotalDamage(), hunts = BulletGetKiller(),
    force = BulletGetAtk() + BulletGetDef() + BulletGetMag() + BulletGetMnd() + BulletGetCrt(),
    strength = BulletGetValue(2), edits = BulletGetStatEdit(2, false), own = UnitGetStatEdit(ownUnit, nil, 2, false),
    cause = ProcGetOwner(), victim = ProcGetTarget(), first = ProcGetParam(1), counts = ProcGetBehaviours(),
    damage = ProcGetLastDamage() + ProcGetProcDamage() + ProcGetOrgProcDamage(),
    heal = ProcGetLastHeal() + ProcGetProcHeal() + ProcGetOrgProcHeal(), at = owner + slot,
    giver = ProcGetBuffUnit(), watched = GetTargProcProbability(), itsValues = GetTargProcParameters(),
    itsCounts = GetTargProcBehaviours(), itsKinds = GetTargProcCategories(), itsBuffs = GetTargProcBuffs(),
  }
  SetBulletWork(1, (GetBulletWork(1) or 0) + 1)
  BulletControl(target, 102, { hit.first, values[1] })
  Buff2Bullet(target, 300, { 0, 100, 0 })
  ProcControl(target, 301, { 0, 100, 0 })
  ProcControlC(target, 303, { 0, 100, 0 })
  ProcControl2(1, nil, 2, nil, 111, { 1, 0 })
  BuffControl(target, Buff.proof, { 120, 1 })
  LoadStat2Work(1, target)
  -- Nil while a script only asks what the skill would bring.
  if #(ProcGetSucceeded() or {}) > 0 then
    ProcEditProcDamage(5)
    ProcEditProcHeal(0)
  end
  PlayProcTimeline(2)
end

-- And its buff, which counts how often it was asked.
function buff9901()
  local giver, owner = ProcGetBuffUnit()
  SetBuffWork(1, (GetBuffWork(1) or 0) + 1)
  PlayPassiveLine(owner)
  return BuffGetValue(giver or owner, 2)
end
