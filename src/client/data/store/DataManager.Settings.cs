/*
 * Holds the settings objects, which InitializeSettings replaces with new ones at construction and
 * on a reboot, except DebugModeSetting, which it leaves alone.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    public SoundSetting SoundSetting;
    public BattleSetting BattleSetting;
    public GraphicSetting GraphicSetting;
    public ScenarioSetting ScenarioSetting;
    public MenuSetting MenuSetting;
    public DebugModeSetting DebugModeSetting;

    void InitializeSettings()
    {
        SoundSetting = new();
        BattleSetting = new();
        GraphicSetting = new();
        ScenarioSetting = new();
        MenuSetting = new();
    }
}
