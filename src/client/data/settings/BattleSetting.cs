namespace Tessary.Data;

/// <summary>How battles play: toggles as 1 or 0, choices as their index. Copies share the values.</summary>
public struct BattleSetting
{
    SettingValues values;

    public BattleSetting() => Init();

    /// <summary>The values came from the stored text or from the define master.</summary>
    public bool IsLoaded { get; set; }

    public void Init()
    {
        values = new();
        // Every switch begins on.
        foreach (var info in GameConfig.SettingInfos.SelectMany(static info => (SettingInfo[])[info, .. info.Switches]))
            if (info is { Key: ConfigBattleType key, Choices: [] }) SetValue(key, true);
        IsLoaded = false;
    }

    public readonly int GetValue(ConfigBattleType key) => values[(int)key];

    public readonly int GetValue(int key) => values[key];

    public readonly void SetValue(ConfigBattleType key, int value) => values[(int)key] = value;

    public readonly void SetValue(ConfigBattleType key, bool value) => values[(int)key] = value ? 1 : 0;

    public readonly void SetValue(int key, int value) => values[key] = value;

    public void SetDefineMstValue(int value)
    {
        IsLoaded = true;
        values.SetAll(value);
    }

    public void ParseString(string? text)
    {
        Init();
        IsLoaded = !string.IsNullOrEmpty(text);
        values.Parse(text);
    }

    public readonly string GetString() => values.ToString();
}
