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

-- The nearest foe that no friend is at, so that a fight spreads over the field. It keeps to its own while it can.
function ownFoe()
  return least(foes(), function(foe)
    local isOwn = foe == targetUnit
    local rivals = UnitGetAimedCount(foe, true) - (isOwn and 1 or 0)
    return distance(foe) + 6000 * rivals - (isOwn and 3000 or 0)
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

local elbowRoom = 1700
local settled

local function isTaken(dx, dz)
  for _, unit in ipairs(friends()) do
    local x, z = UnitPosVector(unit)
    if unit ~= ownUnit and math.abs(x - dx) < elbowRoom and math.abs(z - dz) < elbowRoom then return unit end
  end
end

local function goBy(dx, dz)
  local roomX, roomZ = InsideArea(ownUnit, dx, dz)
  if not (roomX and roomZ) or isTaken(dx, dz) then return false end
  UnitFreeMove(dx, dz)
  return true
end

-- Steps out of a friend's way: round the foe that they share, or off to the side. The operated unit never has to.
function makeRoom()
  local friend = isTaken(0, 0)
  settled = settled or timer(2)
  if not friend or ownUnit == UnitGetOperationUnit() or not settled() then return false end
  if friend > ownUnit and friend ~= UnitGetOperationUnit() then return false end
  settled(true)
  if UnitIsAlive(targetUnit) and UnitGetAimedCount(targetUnit, true) > 1 then
    local x, z = UnitPosVector(targetUnit)
    if math.abs(x) < 3400 and goBy(x + (x > 0 and 2200 or -2200), z) then return true end
  end
  local aside = select(2, UnitPosVector(friend)) > 0 and -2400 or 2400
  return goBy(0, aside) or goBy(0, -aside)
end

-- Makes the script's hooks of a manner:
--   by     acts, whenever the unit is free and has rested
--   rest   for about so many seconds it stands before each action
--   wakes  is called when a wave begins
function fights(manner)
  local restsUntil

  function onNewWave()
    restsUntil, settled = nil, nil
    if manner.wakes then manner.wakes() end
  end

  function update()
    if not isIdle or makeRoom() then return end
    restsUntil = restsUntil or getTime() + (manner.rest or 0) * (0.7 + 0.6 * math.random())
    if getTime() >= restsUntil and nearestFoe() ~= 0 and manner.by() then restsUntil = nil end
  end
end
