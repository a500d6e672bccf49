namespace Tessary.Data;

/// <summary>A setting: how it is called, what there is to choose, and where its value is stored.</summary>
/// <param name="Key">A battle's, a picture's, a story's or a volume's; none for a row of switches.</param>
/// <param name="Name">Its text's number. So are the choices; a switch has none.</param>
public sealed record SettingInfo(Enum? Key, int Name, params int[] Choices)
{
    /// <summary>They stand in one row, each a setting of its own.</summary>
    public SettingInfo[] Switches { get; init; } = [];

    /// <summary>What the player must have opened for it.</summary>
    public FuncitonList? Feature { get; init; }

    /// <summary>The first of its two choices is stored as 1.</summary>
    public bool IsLowOn { get; init; }

    public string Label => Wording.Of(Name);

    public string[] ChoiceLabels => Array.ConvertAll(Choices, static id => Wording.Of(id));

    public bool IsOpen => Feature is not { } feature || CommonUtil.CheckFunctionAchived(feature);

    /// <summary>The place of the choice, 1 or 0 for a switch, percent for a volume. A change acts at once.</summary>
    public int Value
    {
        get => Shown(Key switch
        {
            ConfigBattleType key => Store.BattleSetting.GetValue(key),
            ConfigGraphicType key => Store.GraphicSetting.GetValue(key),
            ConfigScenarioType key => Store.ScenarioSetting.GetValue(key),
            ConfigSoundType key => Store.SoundSetting.VolumeOf(key),
            _ => 0,
        });
        set
        {
            var stored = IsLowOn ? 1 - value : value;
            switch (Key)
            {
                case ConfigBattleType key:
                    Store.BattleSetting.SetValue(key, stored);
                    break;
                case ConfigGraphicType key:
                    Store.GraphicSetting.SetValue(key, stored);
                    GameConfig.ApplySetting(key, stored);
                    break;
                case ConfigScenarioType key:
                    Store.ScenarioSetting.SetValue(key, stored);
                    break;
                case ConfigSoundType key:
                    Store.SoundSetting.VolumeOf(key) = stored;
                    GameConfig.ApplySetting(key, stored * 0.01f, noClamp: false, fadeTime: 0);
                    break;
            }
        }
    }

    static DataManager Store => DataManager.Instance;

    public void Reset()
    {
        foreach (var each in Switches) each.Reset();
        Value = Shown(Key switch
        {
            ConfigBattleType key => BattleDefaults().GetValue(key),
            ConfigGraphicType key => new GraphicSetting().GetValue(key),
            ConfigSoundType => 10 * (int)MathF.Round(Define(DefineMstConst.DEFINE_OPTION_SOUND_DEFAULT),
                MidpointRounding.AwayFromZero),
            _ => 0,
        });
    }

    int Shown(int stored) => IsLowOn ? stored > 0 ? 0 : 1
        : Choices.Length > 0 ? Math.Clamp(stored, 0, Choices.Length - 1)
        : stored;

    static BattleSetting BattleDefaults()
    {
        var setting = new BattleSetting();
        setting.SetDefineMstValue((int)Define(DefineMstConst.DEFINE_OPTION_BATTLE_DEFAULT));
        return setting;
    }

    static float Define(string key) =>
        float.TryParse(MasterUtil.GetDefineMstValue(key), CultureInfo.InvariantCulture, out var value) ? value : 0;
}
