namespace Tessary.UI.Unit;

/// <summary>Resistances to bad statuses in the order in which screens show them.</summary>
static class ShownBadStatuses
{
    /// <summary>
    /// Percent from which a status can't take hold, and from which it is resisted; down from the last it takes hold
    /// more often.
    /// </summary>
    public const int Immune = 100, Resistant = 50, Weak = -50;

    static readonly BadStatusType[] order =
    [
        BadStatusType.Poison, BadStatusType.Sick, BadStatusType.Silence, BadStatusType.Curse, BadStatusType.Darkness,
        BadStatusType.Paralysis,
    ];

    public static int[] Of(UnitResistStatus resists) => Array.ConvertAll(order, type => resists.GetValue(type));

    /// <param name="resists">From poison to silence, as items have them.</param>
    public static int[] Of(int[]? resists) =>
        Array.ConvertAll(order, type => (int)type <= resists?.Length ? resists[(int)type - 1] : 0);
}
