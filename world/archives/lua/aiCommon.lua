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

-- Places. All are ways from the own unit, in thousandths.

-- Whoever stands before the led unit, and not this far to its side, hides it.
local sight = 2300
-- From where a blow strikes: so far beside its target's edge, and a little before or behind it.
local reach, aslant = 1350, 750
-- Farther from the led unit nobody sees what happens.
local stage = 4000
-- What is worth a few steps, and how many of them.
local trouble, patience = 0.1, 10000

local place

-- How much two fighters crowd each other, from 0 to 1. One looks down on them: who stands farther back stands higher.
local function overlap(dx, dz, unit, width)
  local own, other = UnitGetRadius(ownUnit), UnitGetRadius(unit)
  local before = dz > 0 and own or other
  return math.max(0, 1 - math.abs(dx) / (width * (own + other))) * math.max(0, 1 - math.abs(dz) / (4.6 * before))
end

-- Whether a fighter there would stand between the player and the led unit.
local function hides(dx, dz)
  local led = UnitGetOperationUnit()
  if led == ownUnit or not UnitIsAlive(led) then return false end
  local x, z = UnitPosVector(led)
  return math.abs(x - dx) < sight and dz < z + 400
end

-- Within so many times their width two fighters crowd each other; a striker and its target stand closer.
local apart, close = 2, 1.1

-- How much a fighter there would cover of others, and they of it.
local function crowding(dx, dz)
  local roomX, roomZ = InsideArea(ownUnit, dx, dz)
  if not (roomX and roomZ) then return 100 end
  local sum = hides(dx, dz) and 7 or 0
  for _, unit in ipairs(UnitGetList(Side.all, Life.alive)) do
    if unit ~= ownUnit then
      local x, z = UnitPosVector(unit)
      local weight = unit == UnitGetOperationUnit() and 3 or 1
      sum = sum + weight * overlap(x - dx, z - dz, unit, unit == targetUnit and close or apart)
      if unit == UnitGetOperationUnit() then sum = sum + math.max(0, math.abs(x - dx) - stage) / 1000 end
    end
  end
  return sum
end

-- Goes to the best of some places, if it is much better than the one where the unit would be otherwise.
local function goToBest(places, otherwise)
  local best, score = least(places, function(way)
    local crosses = hides(way.x / 2, way.z / 2) and 1 or 0
    return crowding(way.x, way.z) + crosses + math.sqrt(way.x ^ 2 + way.z ^ 2) / patience
  end)
  if score > otherwise - trouble then return false end
  UnitFreeMove(best.x, best.z)
  return true
end

-- Before a blow: to a side of the target where one sees both. The led unit comes from the front, all others from
-- behind.
local function comesBeside(target)
  local leads = ownUnit == UnitGetOperationUnit()
  local x, z = UnitPosVector(target)
  local besides = UnitGetRadius(target) + reach
  local endX = math.abs(x) <= besides and 0 or x > 0 and x - besides or x + besides
  local endZ = math.abs(z) <= aslant and 0 or z > 0 and z - aslant or z + aslant
  local isWrong = leads == (endZ >= z)
  if place == target and not isWrong and not hides(endX, endZ) then return false end
  place = target
  local places = {}
  for _, dx in ipairs { -besides, besides } do
    for _, dz in ipairs(leads and { -aslant } or { 350, aslant }) do
      places[#places + 1] = { x = x + dx, z = z + dz }
    end
  end
  return goToBest(places, crowding(endX, endZ) + (isWrong and 1 or 0))
end

local settled

-- Steps aside where others crowd it. The operated unit never has to, and whom it strikes at stands still for the blow;
-- a boss is too broad to be missed.
function makeRoom()
  local led = UnitGetOperationUnit()
  if ownUnit == led then return false end
  settled = settled or timer(0.4)
  if not settled() and not hides(0, 0) then return false end
  if not UnitGetBossFlg(ownUnit) and isStruckBy(led) then return false end
  settled(true)
  local places = {}
  for turn = 0, 7 do
    local x, z = math.cos(turn * math.pi / 4), math.sin(turn * math.pi / 4)
    places[#places + 1] = { x = math.floor(1400 * x), z = math.floor(1400 * z) }
  end
  return goToBest(places, crowding(0, 0))
end

-- Blows take turns, so that one sees who strikes whom. Besides what the led unit and a boss do, so many are under way
-- at once, and so many seconds lie between their beginnings. Who has waited longest is next; each tells all since when.
local atOnce, beat = 2, 0.6
local waitsSince, askedAt, isOnItsWay

local function waitsLonger(unit, tenth)
  local asked = UnitGetGlobalParam(unit, "asked")
  -- Whoever has been hit meanwhile asks no more.
  return asked and math.abs(tenth - asked) <= 1 and UnitGetGlobalParam(unit, "since") < waitsSince
end

local function hasTurn()
  local led = UnitGetOperationUnit()
  if ownUnit == led or UnitGetBossFlg(ownUnit) then return true end
  local now = GetWaveTimer()
  local tenth = now * 10 // 1
  if tenth == askedAt then return false end
  askedAt, waitsSince = tenth, waitsSince or now
  UnitSetGlobalParam(ownUnit, "asked", tenth)
  UnitSetGlobalParam(ownUnit, "since", waitsSince)
  local last = UnitGetGlobalParam(0, "last")
  if last and now >= last and now - last < beat then return false end
  local blows = 0
  for _, unit in ipairs(UnitGetList(Side.all, Life.alive)) do
    if unit ~= led and unit ~= ownUnit then
      if UnitGetActiveSkill(unit) ~= 0 then blows = blows + 1
      elseif waitsLonger(unit, tenth) then return false end
    end
  end
  return blows < atOnce
end

function use(kind, index, target, free)
  if UnitCanAction(ownUnit, kind) ~= 0 then return false end
  if UnitGetSide(target) ~= UnitGetSide(ownUnit) and comesBeside(target) then
    isOnItsWay = true
    return true
  end
  place = nil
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
--   back   how far back it stands, instead of stepping aside for others
--   rest   for about so many seconds it stands before each action, but not where the player leads it
--   wakes  is called when a wave begins
function fights(manner)
  local since, rest

  -- To its place at the back, where it hides nobody. It follows when the fight goes elsewhere.
  local function goesBack()
    local _, _, z = UnitGetPos(ownUnit)
    local led = UnitGetOperationUnit()
    local dx, dz = UnitPosVector(UnitIsAlive(led) and led or ownUnit), manner.back - z
    if math.abs(dx) < 3000 then dx = 0 end
    if math.abs(dx) + math.abs(dz) < 500 then return false end
    UnitFreeMove(dx, dz)
    return true
  end

  function onNewWave()
    since, settled, waitsSince, askedAt = nil, nil, nil, nil
    if manner.wakes then manner.wakes() end
  end

  function update()
    if not isIdle or (manner.back and goesBack or makeRoom)() then return end
    if not since then
      -- In whole steps: a battle that was saved has another clock, and must go on the same.
      rest = (isLedByHand() and 0 or manner.rest or 0) * (0.7 + 0.6 * math.random()) * 60 // 1 / 60
      since = getTime()
    end
    if getTime() - since >= rest - 0.008 and hasTurn() and nearestFoe() ~= 0 then
      isOnItsWay = false
      if not manner.by() then waitsSince = nil elseif not isOnItsWay then since = nil end
    end
  end
end
