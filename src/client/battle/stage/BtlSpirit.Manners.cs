/*
 * Drives a spirit's movement from tables: each SpiritInfo holds one row per action, with ranges
 * for duration and stride and weighted successors. ProfileOf picks the table, NewAction draws from
 * a row, and UpdateMe calls PickNext when the action ends. A successor is an index into the
 * actions array, so moving a row means changing the transitions too.
 */
namespace Tessary.Battle;

/// <summary>How each kind of spirit moves.</summary>
public sealed partial class BtlSpirit
{
    public enum SpiritAction
    {
        Appear = 0,
        Idle = 1,
        Wonder = 2,
        Avoid = 3,
    }

    /// <summary>The index of a next action, and its weight.</summary>
    readonly record struct IntFloat(int ival, float fval);

    readonly record struct SpiritActionParam(SpiritAction action, float durationMin, float durationMax, float strideMin,
        float strideMax, IntFloat[] transitions)
    {
        /// <summary>
        /// A random share of the total weight is used up entry by entry, and the one that takes it
        /// below zero wins. With weights 0.7 and 0.3 and a draw of 0.8, the first leaves 0.1, so
        /// the second wins.
        /// </summary>
        public int PickNext()
        {
            var rest = 0f;
            foreach (var next in transitions) rest += next.fval;
            rest *= BattleRandom.Looks.Value;
            foreach (var next in transitions)
                if ((rest -= next.fval) < 0) return next.ival;
            // Catches rounding and a draw of a full 1, where nothing falls below zero. The array
            // must not be empty.
            return transitions[^1].ival;
        }
    }

    /// <summary>The height of its bobbing, the seconds of one cycle, and its actions.</summary>
    readonly record struct SpiritInfo(float vertMove, float phaseTime, SpiritActionParam[] actions);

    static readonly SpiritActionParam appear = new(SpiritAction.Appear, 0.5f, 0.8f, 0, 0, [new(1, 1)]);

    /// <summary>
    /// No row has 3 as a successor, so Avoid never follows by chance.
    /// </summary>
    static readonly SpiritInfo spiritInfoNormal = new(0.5f, 2,
    [
        appear,
        new(SpiritAction.Idle, 1, 2, 0, 0, [new(2, 0.7f), new(1, 0.3f)]),
        new(SpiritAction.Wonder, 2, 4, 1.2f, 2.2f, [new(1, 0.7f), new(2, 0.3f)]),
        new(SpiritAction.Avoid, 0.3f, 0.5f, 2.2f, 3, [new(1, 1)]),
    ]);

    static readonly SpiritInfo spiritInfoSpeedy = new(0.4f, 1,
    [
        appear,
        new(SpiritAction.Idle, 1.5f, 3, 0, 0, [new(2, 0.5f), new(1, 0.5f)]),
        new(SpiritAction.Wonder, 0.7f, 3, 1.2f, 3, [new(1, 0.8f), new(2, 0.2f)]),
        new(SpiritAction.Avoid, 0.2f, 0.35f, 2.2f, 3, [new(1, 1)]),
    ]);

    static readonly SpiritInfo spiritInfoSlowly = new(0.3f, 4,
    [
        appear,
        new(SpiritAction.Idle, 2, 3, 0, 0, [new(2, 0.2f), new(1, 0.8f)]),
        new(SpiritAction.Wonder, 1.7f, 3, 1.2f, 2, [new(1, 0.9f), new(2, 0.1f)]),
        new(SpiritAction.Avoid, 0.5f, 0.8f, 1.3f, 2, [new(1, 1)]),
    ]);

    static SpiritInfo ProfileOf(SpiritType type) => type switch
    {
        SpiritType.SpiritTypeFire or SpiritType.SpiritTypeDark => spiritInfoSpeedy,
        SpiritType.SpiritTypeForest or SpiritType.SpiritTypeSoil => spiritInfoSlowly,
        _ => spiritInfoNormal,
    };
}
