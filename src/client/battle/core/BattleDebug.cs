namespace Tessary.Battle;

/// <summary>Switches that developers throw in a battle. In a player's game all are off.</summary>
public static class BattleDebug
{
    [Flags]
    public enum DebugFlg
    {
        None = 0,
        SkillCostIgnore = 128,
        /// <summary>Skills leave the camera alone.</summary>
        SkillCamera = 16384,
    }

    static DebugFlg flags;

    public static bool IsSet(DebugFlg flag) => (flags & flag) != 0;

    public static DebugFlg GetFlg(DebugFlg mask) => flags & mask;

    public static void Clear() => flags = DebugFlg.None;

    /// <returns>Whether they are set now.</returns>
    public static bool Invert(DebugFlg flag)
    {
        flags = IsSet(flag) ? flags & ~flag : flags | flag;
        return IsSet(flag);
    }

    public static void Set(DebugFlg flag) => flags |= flag;

    public static void Reset(DebugFlg flag) => flags &= ~flag;
}
