/*
 * Lists the settings as rows, each tying a storage key to the number of its label and of its
 * choices' labels. SettingInfo reads and writes a row's value through the key's type, which
 * decides the store it goes to. BattleSetting.Init also walks the battle rows, switches within
 * rows included, to turn on each one that has no choices. Adding or changing a row there therefore
 * changes the starting values too.
 */
namespace Tessary.Data;

// All that the player can set. A line here makes a row of the options, and for battles one of their menu.
public static partial class GameConfig
{
    /// <summary>
    /// Text numbers for the choices' labels, not values: what is stored is the choice's place, or
    /// its reverse with IsLowOn.
    /// </summary>
    const int High = 30601011, Middle = 30601012, Low = 30601013;

    /// <summary>
    /// The row with a null key stores nothing itself; its four switches each have their own key.
    /// CameraVibration and AutoControl have choices, so Init leaves them absent and they read as 0,
    /// the first choice.
    /// </summary>
    public static readonly SettingInfo[] SettingInfos =
    [
        new(ConfigBattleType.AutoNormalAttack, 30601101),
        new(ConfigBattleType.UseSpecialByAI, 30601102),
        new(null, 30601104)
        {
            Switches =
            [
                new(ConfigBattleType.SelectMagicEnemyToAll, 30601001),
                new(ConfigBattleType.SelectMagicEnemy, 30601002),
                new(ConfigBattleType.SelectMagicPlayerToAll, 30601003),
                new(ConfigBattleType.SelectMagicPlayer, 30601004),
            ],
        },
        new(ConfigBattleType.ShowCutIn, 30601103),
        new(ConfigBattleType.ShowSummonMovie, 30601105),
        new(ConfigBattleType.CameraVibration, 30601106, 30601005, 30601006, 30601007),
        new(ConfigBattleType.MoveControl, 30601107) { Feature = FuncitonList.FunctionVirtualpad },
        new(ConfigBattleType.AutoControl, 30601108, 30601008, 30601009, 30601010)
        {
            Feature = FuncitonList.FunctionAutoDrive,
        },
    ];

    /// <summary>
    /// With IsLowOn the stored value answers "is it low?": choosing Low, place 0, stores 1, and
    /// High, place 1, stores 0. Resolution stores the place itself, so Low is 0 and High is 2.
    /// </summary>
    public static readonly SettingInfo[] GraphicInfos =
    [
        new(ConfigGraphicType.Resolution, 30601201, Low, Middle, High),
        new(ConfigGraphicType.LowSpecSparkEffect, 30601202, Low, High) { IsLowOn = true },
        new(ConfigGraphicType.EnablePostEffect, 30601203),
        new(ConfigGraphicType.LowFrameRate, 30601204, Low, High) { IsLowOn = true },
        new(ConfigGraphicType.LowBattleCameraLayer, 30601205, Low, High) { IsLowOn = true },
    ];

    /// <summary>
    /// StorySkipNotShow is stored as well but has no row here.
    /// </summary>
    public static readonly SettingInfo[] ScenarioInfos = [new(ConfigScenarioType.StorySkip, 30601601)];

    public static readonly SettingInfo[] SoundInfos =
    [
        new(ConfigSoundType.Bgm, 30601301),
        new(ConfigSoundType.Se, 30601302),
        new(ConfigSoundType.Voice, 30601303),
    ];
}

/// <summary>What each is stored as.</summary>
public enum ConfigBattleType
{
    AutoNormalAttack = 2,
    UseSpecialByAI = 3,
    SelectMagicEnemyToAll = 8,
    SelectMagicEnemy = 9,
    SelectMagicPlayerToAll = 10,
    SelectMagicPlayer = 11,
    ShowCutIn = 16,
    ShowSummonMovie = 17,
    CameraVibration = 20,
    MoveControl = 21,
    AutoControl = 22,
}

public enum CameraVibrationType { Strong = 0, Weak = 1, Off = 2 }

public enum ConfigGraphicType
{
    Resolution = 0,
    LowSpecSparkEffect = 1,
    EnablePostEffect = 2,
    LowFrameRate = 3,
    LowBattleCameraLayer = 4,
}
