namespace Tessary.Battle;

/// <summary>Switches that developers throw in a battle. In a player's game all are off.</summary>
public static class BattleDebug
{
    [Flags]
    public enum DebugFlg
    {
        None = 0,
        SkillCostIgnore = 128,
    }

    static DebugFlg flags;

    public static bool IsSet(DebugFlg flag) => (flags & flag) != 0;

    public static void Set(DebugFlg flag) => flags |= flag;

    public static void Reset(DebugFlg flag) => flags &= ~flag;
}
