/*
 * Picks units by nearness, by circle, by who is after them, or by a weighted draw.
 * FindUnitInCircle and GetAimedCount both fill UnitList from the start and return the count, so
 * either call overwrites the other's finds, and entries from the count on are leftovers until
 * Clear. Nearest keeps the best so far for the two searches that return a single unit.
 * UnitSelectTarget uses the battle's own random stream, so each call moves that stream on.
 */
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Common;

public static partial class BattleUtils
{
    const int MaxFound = 10;

    /// <summary>What <see cref="FindUnitInCircle"/> or <see cref="GetAimedCount"/> found; more don't count.</summary>
    public static readonly BattleUnit?[] UnitList = new BattleUnit?[MaxFound];

    /// <summary>
    /// Weights of UnitSelectTarget by position in its ids, which bounds its count to MaxValues.
    /// </summary>
    static readonly int[] TmpInds = new int[MaxValues];

    public static void Clear() => Array.Clear(UnitList);

    public static BattleUnit? GetNearUnit(
        BattleUnit own, TargetCond cond, bool enableOwn, params ReadOnlySpan<List<BattleUnit>> lists)
    {
        var from = own.GetPosition();
        var nearest = new Nearest();
        foreach (var list in lists)
            foreach (var unit in list)
            {
                if (unit == null || unit == own && !enableOwn || !unit.Presence.IsOnField) continue;
                // Both takes anyone; Alives asks for the living, and any other value for those who
                // aren't alive.
                if (cond == TargetCond.Both || unit.Status.IsAlive == (cond == TargetCond.Alives))
                    nearest.Offer(unit, (unit.GetGroundPosition() - from).sqrMagnitude);
            }
        return nearest.Unit;
    }

    /// <summary>Who comes for the actor; else whoever stands across from it and has no opponent yet.</summary>
    public static BattleUnit? GetNearUnitForFirst(BattleUnit actor)
    {
        var from = actor.GetGroundPosition();
        Nearest free = new(), taken = new();
        foreach (var opponent in actor.GetOpponentUnitList())
        {
            if (!IsLiving(opponent)) continue;
            // An opponent locked on the actor wins at once, however far away; with several, the
            // first in the list is taken.
            if (opponent.Aim.LockedTarget == actor) return opponent;
            var way = opponent.GetGroundPosition() - from;
            // Free opponents are ranked by the difference in depth alone, those already locked by
            // an ally by straight distance. A free one 9000 away in x but 500 in z beats one right
            // beside the actor at 800 in z.
            if (IsLockedBy(opponent, actor.GetAllyUnitList())) taken.Offer(opponent, way.sqrMagnitude);
            else free.Offer(opponent, Math.Abs(way.z));
        }
        return free.Unit != null ? free.Unit : taken.Unit;
    }

    public static int FindUnitInCircle(int x, int z, int radius, params ReadOnlySpan<List<BattleUnit>> lists)
    {
        var count = 0;
        foreach (var list in lists)
            foreach (var unit in list)
            {
                // Once the list is full the rest are skipped, so the order of the lists decides
                // who is kept, not nearness.
                if (!IsLiving(unit) || count == MaxFound) continue;
                var place = unit.GetGroundPosition();
                // Doubles keep differences and squares from overflowing an int, as 50000 squared
                // already would. The circle's edge counts as inside.
                double dx = (double)place.x - x, dz = (double)place.z - z;
                if (dx * dx + dz * dz <= (double)radius * radius) UnitList[count++] = unit;
            }
        return count;
    }

    /// <param name="always">Also those who aren't after their target right now.</param>
    public static int GetAimedCount(BattleUnit target, bool always)
    {
        var count = 0;
        foreach (var unit in target.GetOpponentUnitList())
        {
            if (!IsLiving(unit) || unit.TargetUnit != target || count == MaxFound) continue;
            // Dead and Resurrect never count, the five named states always do, and every other
            // state follows the caller's choice.
            var aims = unit.nowState switch
            {
                UnitState.Dead or UnitState.Resurrect => false,
                UnitState.Access or UnitState.Move or UnitState.Standby or UnitState.Main or UnitState.Guard => true,
                _ => always,
            };
            if (aims) UnitList[count++] = unit;
        }
        return count;
    }

    /// <summary>0 when the draw fell on nobody, −1 when none lives. The ids of the dead become 0.</summary>
    public static int UnitSelectTarget(ILuaUnitManager manager, int[] ids, int count, int nobodyWeight)
    {
        var sum = 0;
        for (var i = 0; i < count; i++)
        {
            // Only the living get a weight; the others' ids become 0 so that the second loop skips
            // them and never reads an old weight.
            if (manager.GetUnitByID(ids[i]) is BattleUnit unit && IsLiving(unit))
                sum += TmpInds[i] = unit.BuffEffects.Targetability;
            else ids[i] = 0;
        }
        // The draw runs from 0 to the full total, both included. With weights 30 and 70 and
        // nobodyWeight 50, 0 to 29 picks the first, 30 to 100 the second, and 101 to 150 nobody.
        var draw = (int)MathF.Round(RandomValue() * (sum + nobodyWeight));
        if (nobodyWeight != 0 && draw > sum) return 0;

        var last = -1;
        for (var i = 0; i < count; i++)
        {
            if (ids[i] <= 0) continue;
            if (draw < TmpInds[i]) return ids[i];
            last = ids[i];
            draw -= TmpInds[i];
        }
        // Reached when the draw equals the sum, which no weight covers: the last living candidate
        // takes it. Without any candidate it is still −1.
        return last;
    }

    /// <summary>
    /// Accepts null, so the unit lists may have empty places.
    /// </summary>
    static bool IsLiving(BattleUnit unit) => unit != null && unit.Stands;

    static bool IsLockedBy(BattleUnit target, List<BattleUnit> units)
    {
        foreach (var unit in units)
            if (unit != null && unit.Aim.LockedTarget == target) return true;
        return false;
    }

    /// <summary>Keeps the first of equals.</summary>
    struct Nearest()
    {
        /// <summary>
        /// Set by the struct's constructor, so create it with new(): default would leave 0 here,
        /// and no offer could ever be better.
        /// </summary>
        float best = float.MaxValue;

        public BattleUnit? Unit { get; private set; }

        public void Offer(BattleUnit unit, float distance)
        {
            if (distance < best)
            {
                Unit = unit;
                best = distance;
            }
        }
    }
}
