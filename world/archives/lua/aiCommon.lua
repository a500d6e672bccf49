-- What units and monsters fight with. Whatever acts answers whether it did, so that ways to act chain with "or".
require "luaCommon"

function health(unit)
  return UnitGetHp(unit) / UnitGetMaxHp(unit)
end

function distance(unit)
  return (UnitCalcPos(unit))
end

function foes()
  return UnitGetList(Side.foes, Life.alive)
end

-- With the own unit.
function friends()
  return UnitGetList(Side.friends, Life.alive)
end

function nearestFoe()
  return GetNearestUnit(Side.foes)
end

-- By how much each attracts.
function anyFoe()
  return UnitSelectTarget(foes())
end

local function isStruckBy(unit)
  for _, foe in ipairs(UnitGetAimedList(ownUnit)) do
    if foe == unit then return true end
  end
end

-- Whom the player chose for the unit. Else whoever is at it, or the nearest foe that no friend is at, so that a fight
-- spreads over the field in duels; it keeps to its own while it can. The led unit takes the one in front, and so stays
-- in front itself.
function ownFoe()
  for _, foe in ipairs(foes()) do
    if foe == chosenUnit then return foe end
  end
  local leads = ownUnit == UnitGetOperationUnit()
  return least(foes(), function(foe)
    local isOwn = foe == targetUnit
    if leads then
      local _, depth = UnitPosVector(foe)
      return distance(foe) + 5 * depth - (isOwn and 1000 or 0)
    end
    local rivals = UnitGetAimedCount(foe, true) - (isOwn and 1 or 0)
    return distance(foe) + 6000 * rivals - (isOwn and 3000 or 0) - (isStruckBy(foe) and 4000 or 0)
  end)
end

-- Whoever goes for a friend, for the weakest first; nil when all are left in peace.
function bully()
  local friend = least(friends(), function(unit)
    return unit ~= ownUnit and UnitGetAimedCount(unit) > 0 and health(unit)
  end)
  return friend and UnitGetAimedList(friend)[1]
end

-- Where fighters stand between blows, so that only who strikes is close to anybody: how far from the fight's middle,
-- and how deep. Foes have the left, friends the right.
local posts = {
  foes = { { -3000, -900 }, { -1700, 2700 }, { -4700, 1700 }, { -3300, 4700 } },
  friends = { { 2200, -400 }, { 1500, 4300 }, { 3900, 2200 } },
}
-- The led unit fights where it likes, and draws all after it when it goes far.
local leash, ease = 3000, 700

local function ownPost(led)
  local row = UnitGetSide(ownUnit) == UnitGetSide(led) and posts.friends or posts.foes
  local number = 0
  for _, friend in ipairs(friends()) do
    if friend ~= led then number = number + 1 end
    if friend == ownUnit then return row[(number - 1) % #row + 1] end
  end
end

-- Whom the led unit strikes at stands still for the blow; a boss is too broad to be missed.
local function takesPost(post)
  local led = UnitGetOperationUnit()
  if ownUnit == led or not UnitIsAlive(led) or isStruckBy(led) and not UnitGetBossFlg(ownUnit) then return false end
  post = post or ownPost(led)
  local ledX, _, ledZ = UnitGetPos(led)
  local x, z = UnitPosVector(led)
  local middle = math.max(ledX - leash, 0) + math.min(ledX + leash, 0)
  local dx, dz = middle + post[1] - ledX + x, post[2] - ledZ + z
  if math.abs(dx) + math.abs(dz) < ease then return false end
  UnitFreeMove(dx, dz)
  return true
end

-- Blows take turns, so that one sees who strikes whom: besides the led unit and a boss one fighter at a time, and so
-- many seconds after the last one began. Who has waited longest is next; each tells all since when.
local beat = 0.8
local waitsSince, lookedAt

-- Whoever isn't led looks about ten times a second.
local function looks()
  if ownUnit == UnitGetOperationUnit() then return true end
  local tenth = GetWaveTimer() * 10 // 1
  if tenth == lookedAt then return false end
  lookedAt = tenth
  return true
end

local function waitsLonger(unit)
  local asked = UnitGetGlobalParam(unit, "asked")
  -- Whoever has been hit meanwhile asks no more.
  return asked and math.abs(lookedAt - asked) <= 1 and UnitGetGlobalParam(unit, "since") < waitsSince
end

local function hasTurn()
  local led = UnitGetOperationUnit()
  if ownUnit == led or UnitGetBossFlg(ownUnit) then return true end
  local now = GetWaveTimer()
  UnitSetGlobalParam(ownUnit, "asked", lookedAt)
  if not waitsSince then
    waitsSince = now
    UnitSetGlobalParam(ownUnit, "since", now)
  end
  local last = UnitGetGlobalParam(0, "last")
  if last and now >= last and now - last < beat then return false end
  for _, unit in ipairs(UnitGetList(Side.all, Life.alive)) do
    if unit ~= led and unit ~= ownUnit and (UnitGetActiveSkill(unit) ~= 0 or waitsLonger(unit)) then
      return false
    end
  end
  return true
end

-- The led unit has one duel at a time, in which one sees who strikes: others turn to its friends while it has any.
local function opponent(target)
  if target ~= UnitGetOperationUnit() or UnitGetSide(target) == UnitGetSide(ownUnit) or UnitGetBossFlg(ownUnit)
    or isStruckBy(target) then return target end
  return least(foes(), function(foe) return foe ~= target and distance(foe) end) or target
end

function use(kind, index, target, free)
  if UnitCanAction(ownUnit, kind) ~= 0 then return false end
  target = opponent(target)
  if UnitAction(target, kind, index, free) ~= 1 then return false end
  if ownUnit ~= UnitGetOperationUnit() then UnitSetGlobalParam(0, "last", (GetWaveTimer())) end
  waitsSince = nil
  return true
end

function attack(target)
  return use(Skill.attack, 1, target)
end

-- A monster's skill, which costs it nothing.
function trick(target)
  return use(Skill.skill, 1, target, true)
end

-- Walks so far away from a unit, and so far to either side; false at the stage's edge.
function backOff(unit, far, aside)
  local dx, dz = UnitPosVector(unit) > 0 and -far or far, math.random(-aside, aside)
  local roomBehind, roomAside = InsideArea(ownUnit, dx, dz)
  if roomBehind then UnitFreeMove(dx, roomAside and dz or -dz) end
  return roomBehind
end

-- A function that says whether so many seconds have passed; called with true, it starts to count anew.
function timer(seconds)
  local since = getTime()
  return function(anew)
    if anew then since = getTime() end
    -- Half a frame early, so that rounding never decides.
    return anew or getTime() - since >= seconds - 0.008
  end
end

-- The player gives its unit all commands but the plain blow.
function isLedByHand()
  local byOption = 8
  return ownUnit == UnitGetOperationUnit() and UnitCanAction(ownUnit, Skill.skill) & byOption ~= 0
end

-- Makes the script's hooks of a manner:
--   by     acts, whenever the unit is free and has rested
--   post   where it stands, if not in the row of its side
--   rest   for about so many seconds it stands before each action, but not where the player leads it
--   wakes  is called when a wave begins
function fights(manner)
  local since, rest

  function onNewWave()
    since, waitsSince, lookedAt = nil, nil, nil
    UnitSetGlobalParam(0, "last", nil)
    UnitSetGlobalParam(ownUnit, "asked", nil)
    if manner.wakes then manner.wakes() end
  end

  function update()
    if not isIdle or not looks() or nearestFoe() == 0 or takesPost(manner.post) then return end
    if not since then
      -- In whole steps: a battle that was saved has another clock, and must go on the same.
      rest = (isLedByHand() and 0 or manner.rest or 0) * (0.7 + 0.6 * math.random()) * 60 // 1 / 60
      since = getTime()
    end
    if getTime() - since >= rest - 0.008 and hasTurn() then
      if manner.by() then since = nil else waitsSince = nil end
    end
  end
end
