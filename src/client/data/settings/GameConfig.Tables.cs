namespace Tessary.Data;

public static partial class GameConfig
{
    /// <summary>One row of the battle settings dialog.</summary>
    /// <param name="list">The labels of the choices, joined by ";".</param>
    /// <param name="typeList">The setting behind each choice of a <see cref="UIType.MultiToggle"/>.</param>
    public sealed record BattleInfo(
        ConfigBattleType type, string label, UIType uiType, string? list = null, ConfigBattleType[]? typeList = null);

    public sealed record SoundInfo(ConfigSoundType type, string label);

    public static readonly BattleInfo[] SettingInfos =
    [
        new(ConfigBattleType.AutoNormalAttack, "自動で通常攻撃を行う", UIType.Toggle),
        new(ConfigBattleType.UseSpecialByAI, "非操作キャラが自動で超必殺技を使用", UIType.Toggle),
        new(0, "魔法使用時の確認画面", UIType.MultiToggle, "敵全体;敵単体;味方全体;自分自身",
        [
            ConfigBattleType.SelectMagicEnemyToAll, ConfigBattleType.SelectMagicEnemy,
            ConfigBattleType.SelectMagicPlayerToAll, ConfigBattleType.SelectMagicPlayer,
        ]),
        new(ConfigBattleType.ShowCutIn, "超必殺技カットイン表示", UIType.Toggle),
        new(ConfigBattleType.ShowSummonMovie, "召喚ムービー表示", UIType.Toggle),
        new(ConfigBattleType.CameraVibration, "カメラの揺れ", UIType.Choice, "強い;弱い;無し"),
        new(ConfigBattleType.MoveControl, "マニュアルドライブ", UIType.Toggle),
        new(ConfigBattleType.AutoControl, "オートドライブ", UIType.Choice, "フルオート;セミオート;オフ"),
    ];

    public static readonly SoundInfo[] SoundInfos =
    [
        new(ConfigSoundType.Bgm, "BGM"),
        new(ConfigSoundType.Se, "SE"),
        new(ConfigSoundType.Voice, "ボイス"),
    ];
}

/// <summary>The controls that the option dialogs are built from.</summary>
public enum UIType
{
    Toggle = 0,
    Slider = 1,
    Choice = 2,
    MultiToggle = 3,
    Separator = 4,
}
