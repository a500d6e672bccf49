/*
 * Holds the battle's lookup tables, which tie enum values to script labels, sound ids and effects,
 * and the small functions that read them. BadStatusToIndex searches BadStatusKeys and
 * GetAuraTrigger reads AuraColorTable, while GetBadStatusFrames is a switch of its own. The arrays
 * are readonly only as references: an element that is overwritten stays so for the rest of the
 * process.
 */
using static Tessary.Battle.Constants.BulletMuzzleAim;
using static Tessary.Constants.Game.BadStatusType;

namespace Tessary.Battle.Constants;

public static partial class BattleConstants
{
    public readonly record struct TerrainItemInfo(CmnItemType type, int id, int param);

    /// <param name="label">What scripts and logs call it.</param>
    public readonly record struct StatPair(int key, string label = "", int index = 0, int seId = 0);

    /// <summary>The effect on a unit while it suffers from a bad status.</summary>
    public readonly record struct BadStatusEffInfo(
        BadStatusType type, BulletMuzzleAim muzzle, int effectID, int frames, int trig, bool behind, bool loop);

    /// <summary>Bit i of a mask of bad statuses stands for entry i.</summary>
    public static readonly StatPair[] BadStatusKeys =
    [
        new((int)Poison, "poison", 0, 200640),
        new((int)Paralysis, "paralysis", 1, 200680),
        new((int)Sick, "sick", 2, 200690),
        new((int)Darkness, "darkness", 3, 200650),
        new((int)Curse, "curse", 4, 200670),
        new((int)Silence, "silence", 5, 200660),
        new((int)Seal, "seal", 6, 200660),
        new((int)Freeze, "freeze", 7, 200590),
        new((int)Rage, "rage", 8, 200990),
        new((int)DeadlyPoison, "deadlyPoison", 9, 200640),
    ];

    /// <summary>
    /// Lists the statuses in the same order as BadStatusKeys, so entry i and bit i of a mask speak
    /// of the same status. Nothing checks this, so add or move entries in both tables together. No
    /// entry has both frames and trig set.
    /// </summary>
    public static readonly BadStatusEffInfo[] BadStatusEffInfos =
    [
        new(Poison, OwnerCenter, PoisonEffectID, 0, 8, behind: true, loop: true),
        new(Paralysis, OwnerCenter, ParalysisEffectID, 0, 8, behind: false, loop: true),
        new(Sick, OwnerCenter, SickEffectID, 50, 0, behind: false, loop: false),
        new(Darkness, OwnerCenter, DarknessEffectID, 50, 0, behind: false, loop: false),
        new(Curse, OwnerCenter, CurseEffectID, 50, 0, behind: false, loop: false),
        new(Silence, OwnerCenter, SilenceEffectID, 50, 0, behind: false, loop: false),
        new(Seal, OwnerCenter, SealEffectID, 50, 0, behind: false, loop: false),
        new(Freeze, OwnerGround, FreezeEffectID, 0, 20, behind: false, loop: false),
        new(Rage, OwnerBottom, RageEffectID, 0, 0, behind: true, loop: false),
        new(DeadlyPoison, OwnerCenter, DeadlyPoisonEffectID, 0, 8, behind: true, loop: true),
    ];

    /// <summary>
    /// Only the key is given, so index is 0 in every entry: a parameter's place is its position in
    /// the array.
    /// </summary>
    public static readonly StatPair[] StatusParamKeys =
    [
        new((int)StatusType.Hp), new((int)StatusType.Mp), new((int)StatusType.Atk), new((int)StatusType.Def),
        new((int)StatusType.Mag), new((int)StatusType.Mdef), new((int)StatusType.Spd), new((int)StatusType.Vit),
        new((int)StatusType.Critical), new((int)StatusType.Ether),
    ];

    /// <summary>
    /// As with the parameters, index stays 0 here; look an element up by key or label.
    /// </summary>
    public static readonly StatPair[] ElementKeys =
    [
        new((int)ElementType.Fire, "fire"),
        new((int)ElementType.Ice, "ice"),
        new((int)ElementType.Tree, "tree"),
        new((int)ElementType.Thunder, "thunder"),
        new((int)ElementType.Light, "light"),
        new((int)ElementType.Darkness, "darkness"),
    ];

    /// <summary>The aura effect's trigger for each colour number.</summary>
    public static readonly int[] AuraColorTable = [28, 21, 22, 23, 24, 25, 26, 27, 28];

    /// <summary>
    /// The cast turns a negative colour into a huge number, so one comparison catches both ends.
    /// Colour 3 gives 23, while −1 and 9 fall back to entry 0 and give 28.
    /// </summary>
    public static int GetAuraTrigger(int color) => AuraColorTable[(uint)color < AuraColorTable.Length ? color : 0];

    /// <summary>
    /// At 60 frames a second this makes 15 s for Paralysis, 20 s for Freeze and 30 s for everything
    /// else.
    /// </summary>
    public static int GetBadStatusFrames(BadStatusType type) => type switch
    {
        Paralysis => 900,
        Freeze => 1200,
        _ => 1800,
    };

    /// <summary>The status's place in <see cref="BadStatusKeys"/>; −1 for an unknown one.</summary>
    public static int BadStatusToIndex(BadStatusType type)
    {
        // The answer is the entry's index field, not its position; the two must agree for the
        // masks to hold.
        foreach (var status in BadStatusKeys)
            if (status.key == (int)type) return status.index;
        // Test for this before shifting: in C# 1 << −1 sets bit 31 rather than nothing.
        return -1;
    }
}
