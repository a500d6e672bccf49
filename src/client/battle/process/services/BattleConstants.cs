namespace Tessary.Battle.Constants;

/// <summary>
/// The battle's tuning values. Times are frames of 1/60 s, places thousandths of a scene unit and integer ratios
/// ten-thousandths. What can be set here comes from the define tables: see <see cref="LoadDefineMst"/>.
/// </summary>
public static partial class BattleConstants
{
    /// <summary>The length of a step, in seconds.</summary>
    public const float Fps = 1f / 60;
    public const string LogFileName = "btllog.bin";

    public const int DetourDistance = 5000;
    public const int MpDamageLimit = 999;
    public const int SkillTypeCounter = 15;
    public const int MaxActionHistory = 10;
    public const int UnitAuraLimitbreakLv = 4;
    public const int SummonPointMax = 10000;
    /// <summary>For so many seconds after a death a skill still counts as the one that killed.</summary>
    public const float LastAttackDiedElapsed = 0.3f;

    const int ArenaTimeoutMinutes = 10;
    static readonly Rect defaultArea = new(-11000, -3000, 22000, 8000);

    public static readonly Vector3 DefeatedEffScale = new(1.6f);
    public static readonly Vector3 DropItemScale = new(0.15f, 0.8f, 1);

    public static int LimitMinX { get; private set; } = (int)defaultArea.XMin;
    public static int LimitMaxX { get; private set; } = (int)defaultArea.XMax;
    public static int LimitMinZ { get; private set; } = (int)defaultArea.YMin;
    public static int LimitMaxZ { get; private set; } = (int)defaultArea.YMax;

    public static int SummonPointRecoveryTime = 60;
    public static int SummonPointRecoveryValue = 100;
    public static int SummonPointByDamage = 10;
    public static int ComboFrames = 60;
    public static int GuardFrames = 60;
    /// <summary>The guard shield as a share of the maximum HP.</summary>
    public static float GuardShieldRatio = 0.5f;
    public static float KillerDamageRatio = 1.5f;
    public static float HealCriticalRatio = 1.5f;
    public static float DefRatioInBreak = 0.5f;
    public static int DamageLimit = 9999;
    public static int PoisonDotInterval = 360;
    public static int PoisonDamageRatio = 500;
    public static int DeadlyPoisonDotInterval = 360;
    public static int DeadlyPoisonDamageRatio = 1500;
    public static int PlayerBreakTime = 1200;
    public static int RageAtkEditRatio = 2000;
    public static int RageDefEditRatio = -2000;
    public static int RestrictedForcedGravity = 3000;
    public static int NormalForcedGravity = 1000;
    public static int TerrainWaterLimitTime = 180;
    /// <summary>Who holds one of these withstands the water.</summary>
    public static TerrainItemInfo[] terrainEffItemInfos = [];
    /// <summary>In seconds.</summary>
    public static float PassiveLineDuration = 1.5f;
    public static int HitEffectLimit = 4;
    public static int ContinueCost;
    public static int CanCaptureSpirit;

    public static int ArenaLimitTime = 90;
    public static int ArenaBgID = 11000;
    public static int ArenaBgmID = 10203;
    public static int ArenaInitialMp;
    public static int ArenaInitialMpPct;
    public static int ArenaMpRecoverFrame = 60;
    public static int ArenaMpRecoverValue = 1;
    public static int ArenaMpRecoverValuePct;

    /// <summary>Where units may go; the rectangle's y is the stage's depth.</summary>
    public static void SetLimitArea(Rect area)
    {
        LimitMinX = (int)area.XMin;
        LimitMaxX = (int)area.XMax;
        LimitMinZ = (int)area.YMin;
        LimitMaxZ = (int)area.YMax;
    }

    public static void ResetLimitArea() => SetLimitArea(defaultArea);

    public static float GetUnderWaterLimitTime() => TerrainWaterLimitTime;

    public static float GetArenaLimitTime() => ArenaLimitTime;

    public static int GetArenaTimeoutMinutes() => ArenaTimeoutMinutes;

    public static int GetHitEffectLimits() => HitEffectLimit;
}
