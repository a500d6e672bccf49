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

local function leads()
  return ownUnit == UnitGetOperationUnit()
end

-- Whom the player chose for the unit. Else its own until that one falls, then the nearest that few are at, so that a
-- fight spreads over the field. The led unit takes the one in front, and so stays in front itself.
function ownFoe()
  return least(foes(), function(foe)
    if foe == chosenUnit then return -math.huge end
    if foe == targetUnit then return -1000000 end
    if not leads() then return distance(foe) + 6000 * UnitGetAimedCount(foe, true) end
    local _, depth = UnitPosVector(foe)
    return distance(foe) + 5 * depth
  end)
end

-- Whoever goes for a friend, for the weakest first; nil when all are left in peace.
function bully()
  local friend = least(friends(), function(unit)
    return unit ~= ownUnit and UnitGetAimedCount(unit) > 0 and health(unit)
  end)
  return friend and UnitGetAimedList(friend)[1]
end

function use(kind, index, target, free)
  return UnitCanAction(ownUnit, kind) == 0 and UnitAction(target, kind, index, free) == 1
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

-- The led unit rests less, and not at all where the player gives it all commands but the plain blow.
local function pauseOf(rest)
  if leads() then
    local byOption = 8
    rest = UnitCanAction(ownUnit, Skill.skill) & byOption ~= 0 and 0 or 0.8 * rest
  end
  return rest * (0.7 + 0.6 * math.random())
end

-- Where fighters stand between blows, so that one sees who strikes whom: how far from the fight's middle, and how deep.
-- Foes have the left, friends the right.
local posts = {
  foes = { { -2600, -2000 }, { -4800, 1400 }, { -4000, 4800 }, { -1700, 5200 } },
  friends = { { 600, 4500 }, { 3800, 1800 }, { 2500, 5200 } },
}

-- Who protects the others has the first, which is the nearest to the foes.
local function ownPost(led)
  local function rank(unit) return UnitGetIndex(unit) - (UnitGetCharType(unit) == Calling.knight and 10 or 0) end
  local row, number = UnitGetSide(ownUnit) == UnitGetSide(led) and posts.friends or posts.foes, 0
  for _, friend in ipairs(friends()) do
    if friend ~= led and rank(friend) < rank(ownUnit) then number = number + 1 end
  end
  return row[number % #row + 1]
end

local function isFrail(unit)
  local calling = UnitGetCharType(unit)
  return calling == Calling.sniper or calling == Calling.sorcerer or calling == Calling.healer
end

-- The led unit draws all but a boss after it, though not to the stage's ends, and has room to either side in its row.
-- The view goes with it: so far before it one is still seen.
local drift, room, depth, front = 2500, 2700, 2500, 2600

local function placeOf(post, led)
  if UnitGetBossFlg(ownUnit) then return post[1], post[2] end
  local ledX, _, ledZ = UnitGetPos(led)
  if UnitGetCharType(ownUnit) == Calling.knight and isFrail(led) and UnitGetSide(ownUnit) == UnitGetSide(led) then
    local foe = least(foes(), function(foe) return (UnitCalcPos(led, foe)) end)
    local x, z = UnitPosVector(led, foe)
    local share = math.min(room / UnitCalcPos(led, foe), 0.5)
    return ledX + share * x, ledZ + share * z
  end
  local x, z = post[1] + math.max(-drift, math.min(ledX, drift)), math.max(post[2], ledZ - front)
  if math.abs(x - ledX) < room and math.abs(z - ledZ) < depth then x = ledX + (post[1] < 0 and -room or room) end
  return x, z
end

-- In thousandths of a length, and in ten-thousandths of its speed.
local near, turn, farOut, haste = 700, 100, 5000, 20000

-- With the last step towards the foes. Whom the led unit strikes at stands still for the blow, and the led one itself
-- only comes back from the stage's ends.
local function takesPost(post)
  local led = UnitGetOperationUnit()
  if not UnitIsAlive(led) then return false end
  local isStruck = false
  for _, foe in ipairs(UnitGetAimedList(ownUnit)) do isStruck = isStruck or foe == led end
  local fromX, _, fromZ = UnitGetPos(ownUnit)
  local x, z = fromX, fromZ
  if leads() then
    x = math.max(-farOut, math.min(x, farOut))
  elseif post or not isStruck then
    x, z = placeOf(post or ownPost(led), led)
  end
  local way = UnitPosVector(nearestFoe())
  local facesFoes = (way > 0) == (UnitGetDir(ownUnit) == 1)
  if math.abs(x - fromX) + math.abs(z - fromZ) < near and (facesFoes or leads()) then return false end
  UnitPathMove({ { x = x + (fromX + way > x and -turn or turn), z = z }, { x = x, z = z } }, haste)
  return true
end

-- Makes the script's hooks of a manner:
--   by     acts, whenever the unit is free and has rested
--   post   where it stands between its blows, if that matters
--   rest   for about so many seconds it stands before each action, less where it is led
--   wakes  is called when a wave begins
function fights(manner)
  local ready

  function onNewWave()
    ready = nil
    if manner.wakes then manner.wakes() end
  end

  function update()
    if not isIdle or nearestFoe() == 0 then return end
    local now = GetWaveTimer()
    if not ready then
      ready = now + pauseOf(manner.rest or 0)
      if takesPost(manner.post) then return end
    end
    if now < ready then return end
    manner.by()
    ready = nil
  end
end
