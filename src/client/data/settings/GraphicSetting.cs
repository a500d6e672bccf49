/*
 * Keeps the graphics choices as numbers by key, starting from defaults that depend on the device's
 * tiers. ParseString lays the stored text over those defaults, and GetString writes them back. The
 * values sit in one shared object, which is why the setters can be readonly and a change made
 * through a copy shows in the others. Init replaces that object, which ends the sharing.
 */
namespace Tessary.Data;

/// <summary>Graphics quality. Copies share the values.</summary>
public struct GraphicSetting
{
    SettingValues values;

    /// <summary>
    /// A default struct skips this constructor and has no values object, so its getters and setters
    /// would throw.
    /// </summary>
    public GraphicSetting() => Init();

    /// <summary>What suits the device.</summary>
    public void Init()
    {
        var tier = ScreenDpiController.GraphicsDeviceTier;
        values = new();
        SetValue(ConfigGraphicType.Resolution, ScreenDpiController.DpiTier);
        SetValue(ConfigGraphicType.LowSpecSparkEffect, tier == 0);
        SetValue(ConfigGraphicType.EnablePostEffect, ScreenDpiController.PostEffectTier != 0);
        // On tier 1, for instance, the frame rate and the battle camera layer are low, but spark
        // effects are not.
        SetValue(ConfigGraphicType.LowFrameRate, tier < 2);
        SetValue(ConfigGraphicType.LowBattleCameraLayer, tier < 3);
    }

    public readonly int GetValue(ConfigGraphicType key) => values[(int)key];

    public readonly int GetValue(int key) => values[key];

    public readonly bool GetBoolValue(ConfigGraphicType key) => values[(int)key] > 0;

    public readonly void SetValue(ConfigGraphicType key, int value) => values[(int)key] = value;

    public readonly void SetValue(ConfigGraphicType key, bool value) => values[(int)key] = value ? 1 : 0;

    public readonly void SetValue(int key, int value) => values[key] = value;

    public void ParseString(string? text)
    {
        // Starting from the defaults means a key absent from the text keeps the device's choice.
        Init();
        values.Parse(text);
    }

    public readonly string GetString() => values.ToString();
}
