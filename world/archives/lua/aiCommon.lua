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

-- The player leads one of his units. In the arena the first of the rivals that stands answers it in the same way.
local function isLeader(unit)
  local led = UnitGetOperationUnit()
  if unit == led or not isArena then return unit == led end
  return unit == (UnitGetSide(ownUnit) == UnitGetSide(led) and foes() or friends())[1]
end

local function isStruckBy(unit)
  for _, foe in ipairs(UnitGetAimedList(ownUnit)) do
    if foe == unit then return true end
  end
end

local function isStruckByLeader(unit)
  for _, foe in ipairs(UnitGetAimedList(unit)) do
    if isLeader(foe) then return true end
  end
end

-- Somebody stands where one has to stand to strike at it.
local reach, width, depth = 2600, 1700, 1800

local function isCrowded(foe)
  local x, z = UnitPosVector(foe)
  x = x > 0 and x - reach or x + reach
  for _, unit in ipairs(UnitGetList(Side.all, Life.alive)) do
    if unit ~= ownUnit and unit ~= foe then
      local dx, dz = UnitPosVector(unit)
      if math.abs(dx - x) < width and math.abs(dz - z) < depth then return true end
    end
  end
end

-- Who isn't led leaves a foe that can't be struck without standing in somebody, where there is another; but not one
-- that the player chose.
local function orReachable(target)
  if target == chosenUnit or isLeader(ownUnit) or UnitGetBossFlg(ownUnit) or not isCrowded(target) then
    return target
  end
  return least(foes(), function(foe) return not isCrowded(foe) and distance(foe) end) or target
end

-- Whom the player chose for the unit. Else whoever is at it, or the nearest foe that no friend is at, so that a fight
-- spreads over the field in duels; it keeps to its own while it can. A leader takes the one in front, and so stays in
-- front itself. Foes leave it to the one that it strikes at.
function ownFoe()
  local leads = isLeader(ownUnit)
  return orReachable(least(foes(), function(foe)
    if foe == chosenUnit then return -math.huge end
    local isOwn = foe == targetUnit
    if leads then
      local _, depth = UnitPosVector(foe)
      return distance(foe) + 5 * depth - (isOwn and 1000 or 0)
    end
    if isStruckBy(foe) then return distance(foe) - (isLeader(foe) and 20000 or 10000) end
    local rivals = UnitGetAimedCount(foe, true) - (isOwn and 1 or 0) + (isLeader(foe) and 9 or 0)
    return distance(foe) + 6000 * rivals - (isOwn and 3000 or 0)
  end))
end

-- Whoever goes for a friend, for the weakest first; nil when all are left in peace.
function bully()
  local friend = least(friends(), function(unit)
    return unit ~= ownUnit and UnitGetAimedCount(unit) > 0 and health(unit)
  end)
  return friend and UnitGetAimedList(friend)[1]
end

function use(kind, index, target, free)
  if UnitCanAction(ownUnit, kind) ~= 0 or UnitAction(target, kind, index, free) ~= 1 then return false end
  if ownUnit ~= UnitGetOperationUnit() then UnitSetGlobalParam(0, "last", (GetWaveTimer())) end
  return true
end

function attack(target)
  return use(Skill.attack, 1, orReachable(target))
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
local function isLedByHand()
  local byOption = 8
  return ownUnit == UnitGetOperationUnit() and UnitCanAction(ownUnit, Skill.skill) & byOption ~= 0
end

-- For how long it stands before it acts again. In the arena a leader only hesitates now and then, so that the fight is
-- decided in time.
local function pauseOf(manner)
  if isLedByHand() then return 0 end
  if isArena and isLeader(ownUnit) then return math.max(0.3 * math.random() - 0.1, 0) end
  return (manner.rest or 0) * (0.7 + 0.6 * math.random())
end

-- Where fighters stand between blows, so that only who strikes is close to anybody: how far from the fight's middle,
-- and how deep. Foes have the left, friends the right.
local posts = {
  foes = { { -2600, -2000 }, { -4800, 1400 }, { -4000, 4800 }, { -700, 4800 } },
  friends = { { 3700, 2000 }, { 2500, 5000 }, { 2300, -1800 } },
}
-- The led unit fights where it likes, draws all but a boss after it when it goes far, though not to the stage's ends,
-- and has room to either side in its row.
local leash, drift, room, rowDepth, ease = 2000, 2500, 2700, 2500, 700
-- The view goes with the led unit: so far before it one is still seen.
local front = 2600

-- By the way to the led unit, since a part of a larger unit goes by that one's name.
local function wayTo(led, goalX, goalZ)
  local ledX, _, ledZ = UnitGetPos(led)
  local x, z = UnitPosVector(led)
  return goalX - ledX + x, goalZ - ledZ + z
end

-- Where that is by now.
local function placeOf(post, led)
  local ledX, _, ledZ = UnitGetPos(led)
  if UnitGetBossFlg(ownUnit) then return post[1], post[2] end
  local x = post[1] + math.max(math.min(ledX - leash, drift), 0) + math.min(math.max(ledX + leash, -drift), 0)
  local z = math.max(post[2], ledZ - front)
  if math.abs(x - ledX) < room and math.abs(z - ledZ) < rowDepth then
    x = ledX + (post[1] < 0 and -room or room)
    if not InsideArea(ownUnit, wayTo(led, x, z)) then x = 2 * ledX - x end
  end
  return x, z
end

-- Each has one. Where a comrade stands who has to stay, or the stage ends, it takes that one's, or one that nobody has.
local function ownPlace(led)
  local row = UnitGetSide(ownUnit) == UnitGetSide(led) and posts.friends or posts.foes
  local own, number, fixed, choice = 1, 0, {}, {}
  for _, friend in ipairs(friends()) do
    if friend ~= led then number = number + 1 end
    if friend == ownUnit then
      own = number
    elseif isStruckByLeader(friend) then
      fixed[#fixed + 1], choice[#choice + 1] = friend, number
    end
  end
  for post = number + 1, #row do choice[#choice + 1] = post end
  table.insert(choice, 1, own)
  for _, post in ipairs(choice) do
    local x, z = placeOf(row[(post - 1) % #row + 1], led)
    local hasRoom = InsideArea(ownUnit, wayTo(led, x, z))
    for _, friend in ipairs(fixed) do
      local friendX, _, friendZ = UnitGetPos(friend)
      if math.abs(friendX - x) < width and math.abs(friendZ - z) < rowDepth then hasRoom = false end
    end
    if hasRoom then return x, z end
  end
  return placeOf(row[(own - 1) % #row + 1], led)
end

-- The less time anybody spends among others, the plainer who strikes whom: in ten-thousandths of its speed.
local haste = 20000

local function walksTo(led, goalX, goalZ)
  local dx, dz = wayTo(led, goalX, goalZ)
  if math.abs(dx) + math.abs(dz) < ease or not InsideArea(ownUnit, dx, dz) then return false end
  local x, _, z = UnitGetPos(ownUnit)
  UnitPathMove({ { x = x + dx, z = z + dz } }, haste)
  return true
end

-- With a step towards the foe.
local function turnsRound()
  local way = UnitPosVector(UnitIsAlive(targetUnit) and targetUnit or nearestFoe())
  if math.abs(way) < ease or (way > 0) == (UnitGetDir(ownUnit) == 1) then return false end
  UnitFreeMove(way > 0 and 100 or -100, 0)
  return true
end

-- A leader that strikes from afar would be driven to the stage's end. One that the player steers alone stays there.
local farOut = 5000

local function comesBack()
  local x, way = UnitGetPos(ownUnit), UnitPosVector(nearestFoe())
  if math.abs(x) < farOut or x * way > 0 or math.abs(way) < room then return false end
  if UnitCanAction(ownUnit, Skill.attack) ~= 0 then return false end
  UnitFreeMove(x > 0 and -leash or leash, 0)
  return true
end

-- Whom a leader strikes at stands still for the blow, unless it was driven too far from the middle; a boss is too
-- broad to be missed.
local function takesPost(post)
  local led = UnitGetOperationUnit()
  if isLeader(ownUnit) then return comesBack() end
  if not UnitIsAlive(led) then return false end
  local stays = isStruckByLeader(ownUnit) and not UnitGetBossFlg(ownUnit) and math.abs(UnitGetPos(ownUnit)) < 2 * leash
  if stays then return turnsRound() end
  local x, z
  if post then x, z = placeOf(post, led) else x, z = ownPlace(led) end
  return walksTo(led, x, z) or turnsRound()
end

-- Blows take turns, so that one sees who strikes whom: one fighter at a time, whoever has been ready the longest.
-- A leader waits for nobody, and has the field to itself for all but plain blows. Whoever one strikes at
-- waits only until its friends have struck, and a boss until whoever strikes has done so.
local pause = 0.3

local function hasTurn(ready)
  if isLeader(ownUnit) then return true end
  local isBoss = UnitGetBossFlg(ownUnit)
  local goesFirst = isBoss or isStruckByLeader(ownUnit)
  if not goesFirst then UnitSetGlobalParam(ownUnit, "ready", ready) end
  for _, unit in ipairs(UnitGetList(goesFirst and not isBoss and Side.friends or Side.all, Life.alive)) do
    local slot, kind = UnitGetActiveSkill(unit)
    if isLeader(unit) then
      if slot ~= 0 and kind ~= Skill.attack then return false end
    elseif unit ~= ownUnit then
      local before = UnitGetGlobalParam(unit, "ready")
      if slot ~= 0 then return false end
      if not goesFirst and before and before < ready and UnitGetState(unit) == 0 then return false end
    end
  end
  return goesFirst or GetWaveTimer() >= (UnitGetGlobalParam(0, "last") or -pause) + pause
end

-- Whoever isn't led looks about ten times a second.
local lookedAt

local function looks()
  local tenth = GetWaveTimer() * 10 // 1
  if tenth == lookedAt and ownUnit ~= UnitGetOperationUnit() then return false end
  lookedAt = tenth
  return true
end

-- Makes the script's hooks of a manner:
--   by     acts, whenever the unit is free, has rested, and has its turn
--   helps  does so, too, but waits neither for its turn nor to be in its place
--   post   where it stands, if not in the row of its side
--   rest   for about so many seconds it stands before each action, but not where the player leads it
--   wakes  is called when a wave begins
function fights(manner)
  local ready

  function onNewWave()
    ready, lookedAt = nil, nil
    UnitSetGlobalParam(0, "last", nil)
    if manner.wakes then manner.wakes() end
  end

  function update()
    if not isIdle or not looks() or nearestFoe() == 0 then return end
    local now = GetWaveTimer()
    if not ready then
      ready = now + pauseOf(manner)
      UnitSetGlobalParam(ownUnit, "ready", nil)
    end
    if now >= ready and manner.helps and manner.helps() then
      ready = nil
    elseif not takesPost(manner.post) and now >= ready and hasTurn(ready) then
      manner.by()
      ready = nil
    end
  end
end
