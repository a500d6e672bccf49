namespace Tessary.Data;

/// <summary>The debug switches of released programs: always off.</summary>
public readonly struct DebugModeSetting
{
    public void Init() { }

    public int GetValue(DebugModeType key) => 0;

    public bool GetBoolValue(DebugModeType key) => false;

    public void SetValue(DebugModeType key, int value) { }

    public void SetValue(DebugModeType key, bool value) { }
}

/// <summary>Released programs have no debug settings for battles.</summary>
public sealed class DebugBattleSettings;

public enum DebugModeType
{
    AdvSkip = 0,
    EnableArena = 1,
}
