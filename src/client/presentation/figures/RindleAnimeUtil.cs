/*
 * Translates between motion types and names by position alone: the value of an AnimationType is
 * the index of its name, so the enum and the list have to change together and in the same order.
 */
namespace Tessary.Common.Rindle;

public enum AnimationType
{
    /// <summary>
    /// As a uint it lies beyond the list, so its name is empty.
    /// </summary>
    NONE = -1,
    IDEL_LEFT, MOVE_LEFT, BACK_STEP, ATK, GUARD, MAGIC_STANDBY, MAGIC_ATK, DAMAGE, WIN, WIN_LOOP, DEAD,
    SKILL1, SKILL2, SKILL3, SKILL4, SKILL5,
    SPECIAL1, SPECIAL2, SPECIAL3, SPECIAL4, SPECIAL5, SPECIAL6, SPECIAL7, SPECIAL8, SPECIAL9, SPECIAL10,
    SPECIAL11, SPECIAL12, SPECIAL13, SPECIAL14, SPECIAL15, SPECIAL16, SPECIAL17, SPECIAL18, SPECIAL19, SPECIAL20,
    /// <summary>
    /// The later skills stand at the end: SKILL1 + 5 is SPECIAL1, not SKILL6.
    /// </summary>
    AWAKE, INIT, SKILL6, SKILL7, SKILL8,
    MAX,
}

/// <summary>The names of the motions that the game asks figures for.</summary>
public static class RindleAnimeUtil
{
    /// <summary>
    /// SKILL1 is 11 and finds "etc1"; SPECIAL1 is 16 and finds "special01".
    /// </summary>
    static readonly string[] animationNameList =
    [
        "idle_left", "move_left", "back_step", "atk", "guard", "magic_standby", "magic_atk", "damage",
        "win", "win_loop", "dead", "etc1", "etc2", "etc3", "etc4", "etc5",
        .. Enumerable.Range(1, 20).Select(static number => $"special{number:00}"),
        "awake", "init", "etc6", "etc7", "etc8",
    ];

    public static IReadOnlyList<string> Names => animationNameList;

    /// <summary>Empty for a type without a name.</summary>
    public static string GetAnimationName(AnimationType type) =>
        (uint)type < animationNameList.Length ? animationNameList[(int)type] : "";

    /// <summary>
    /// The match is exact. For null or an unknown name IndexOf gives −1, which is NONE.
    /// </summary>
    public static AnimationType GetAnimationType(string? name) => (AnimationType)Array.IndexOf(animationNameList, name);
}
