/*
 * Names, as compile-time constants, the effect ids and asset names that battle code refers to
 * directly. Unlike the values that LoadDefineMst fills in, none of them can be changed by a define
 * table. A new value reaches other assemblies only when they are built again, since the compiler
 * copies constants into the code that uses them.
 */
namespace Tessary.Battle.Constants;

// The effects and timelines that every battle asks for by itself.
public static partial class BattleConstants
{
    /// <summary>
    /// Same id as NpcAppearEffectID, so monsters and NPCs share one effect until one of the two
    /// constants is changed.
    /// </summary>
    public const int MonsterAppearEffectID = 600000;
    public const int MonsterDeadEffectID = 600300;
    public const int NpcAppearEffectID = 600000;
    public const int DashEffectID = 600800;
    public const int HealEffectID = 400400;
    public const int NormalHitEffectID = 200030;
    public const int ResurrectForContinueEffectID = 600500;
    public const int DefeatedEffectID = 600600;
    public const int NormalBreakEffectID = 800100;
    public const int BreakBGEffectID = 502500;
    public const int UnitAuraEffectID = 100020;
    public const int UnitAuraParticleEffectID = 101400;
    public const int SpiritEffectID = 107000;

    public const int TreasureDropEffectID = 600100;
    public const int CoinDropEffectID = 600110;
    public const int SummonDropEffectID = 600120;
    public const int BlueSoulDropEffectID = 700010;
    public const int RedSoulDropEffectID = 700020;
    public const int UnitSoulDropEffectID = 700030;

    public const int PoisonEffectID = 101600;
    public const int ParalysisEffectID = 101300;
    public const int SickEffectID = 101900;
    public const int DarknessEffectID = 100100;
    public const int CurseEffectID = 100300;
    public const int SilenceEffectID = 102000;
    public const int SealEffectID = 101700;
    public const int FreezeEffectID = 100800;
    public const int RageEffectID = 103000;
    public const int DeadlyPoisonEffectID = 101610;

    /// <summary>
    /// The ids do not follow the number in the name: 1 and 2 are one apart, 3 to 6 are ten apart,
    /// and 7 jumps to 600700. Name the constant that is needed instead of adding to the first.
    /// </summary>
    public const int SandSmokeEffectID1 = 600200;
    public const int SandSmokeEffectID2 = 600201;
    public const int SandSmokeEffectID3 = 600210;
    public const int SandSmokeEffectID4 = 600220;
    public const int SandSmokeEffectID5 = 600230;
    public const int SandSmokeEffectID6 = 600240;
    public const int SandSmokeEffectID7 = 600700;

    public const string LastAttackCamera1 = "LastAttack_0001.asset";
    public const string LastAttackCamera2 = "LastAttack_0002.asset";
    public const string LastAttackCamera3 = "LastAttack_0003.asset";
    public const string WaveInCamera = "WaveIn_0001.asset";
    public const string WinCamera1 = "WinCamera_0001.asset";
    public const string WinCamera2 = "WinCamera_0002.asset";
    public const string LoseCamera1 = "LoseCamera_0001.asset";
    public const string ArenaOpUnitCamera = "ArenaOpUnitCamera.asset";
    public const string ArenaOpCenterCamera = "ArenaOpCenterCamera.asset";
    public const string UnitMoveCurveTimeline = "UnitMoveCurves.asset";
    public const string MonsterMoveCurveTimeline = "MonsterMoveCurves.asset";
    /// <summary>
    /// Has no .asset ending, unlike the camera and curve names above, so code that compares or
    /// joins these names must not expect one here.
    /// </summary>
    public const string TerrainLimitTimeAssetName = "TerrainFx_LimitTime";
}
