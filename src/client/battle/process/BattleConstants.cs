using Tessary.Constants.Game;

namespace Tessary.Battle.Constants;

/// <summary>The battle's tuning values.</summary>
public static partial class BattleConstants
{
    static readonly BadStatusType[] badStatuses = Enum.GetValues<BadStatusType>();

    public static int ArenaBgID { get; set; } = 11000;
    public static int ArenaBgmID { get; set; } = 10203;

    /// <summary>The status's place among all bad statuses; −1 for an unknown one.</summary>
    public static int BadStatusToIndex(BadStatusType type) => Array.IndexOf(badStatuses, type);
}
