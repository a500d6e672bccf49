/*
 * Keeps the story switches as numbers by key, both off at first. ParseString resets them and then
 * takes the pairs of the stored text; GetString writes them back. Copies share one values object
 * until Init or ParseString gives one of them a new object.
 */
namespace Tessary.Data;

/// <summary>How stories play. Copies share the values.</summary>
public struct ScenarioSetting
{
    SettingValues values;

    public ScenarioSetting() => Init();

    public void Init()
    {
        values = new();
        // An absent key would read as 0 anyway; storing both puts them into the text, "0:0-1:0",
        // in this order.
        SetValue(ConfigScenarioType.StorySkip, false);
        SetValue(ConfigScenarioType.StorySkipNotShow, false);
    }

    public readonly int GetValue(ConfigScenarioType key) => values[(int)key];

    public readonly int GetValue(int key) => values[key];

    /// <summary>
    /// Any positive number counts as on, not just 1.
    /// </summary>
    public readonly bool GetBoolValue(ConfigScenarioType key) => values[(int)key] > 0;

    public readonly void SetValue(ConfigScenarioType key, int value) => values[(int)key] = value;

    public readonly void SetValue(ConfigScenarioType key, bool value) => values[(int)key] = value ? 1 : 0;

    public readonly void SetValue(int key, int value) => values[key] = value;

    public void ParseString(string? text)
    {
        Init();
        values.Parse(text);
    }

    public readonly string GetString() => values.ToString();
}

public enum ConfigScenarioType
{
    StorySkip = 0,
    StorySkipNotShow = 1,
}
