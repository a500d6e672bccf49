/*
 * Builds the debug menu's tree of lines and holds the handlers they call. Check pairs a getter,
 * read again whenever the menu is drawn, with a setter that receives the flipped value, so the
 * tree holds no copy of the setting. Graphics settings are changed through Apply, and lines that
 * open another scene go through Push, which also closes the menu. Handlers needn't ask for a
 * redraw, since the tap handler does so after running one.
 */
using Tessary.Common.Debugging;
using Tessary.Tutorial;
using Vantrel.Effects;
using static Tessary.DebugMenuItem;

namespace Tessary;

/// <summary>What the menu offers.</summary>
public sealed partial class DebugMenu
{
    /// <summary>
    /// Resolutions is the number of steps that OnClickResolution cycles through and must equal the
    /// length of resolutionTexts.
    /// </summary>
    const int EffectProfile = 3, ArenaTips = 1180, Resolutions = 3;

    static readonly SceneTypes[] atHome = [SceneTypes.Home], atHomeOrArena = [SceneTypes.Home, SceneTypes.Arena];
    static readonly string[] resolutionTexts = ["[LOW -> MID]", "[MID -> HIGH]", "[HIGH -> LOW]"];

    /// <summary>
    /// Built once in OnStart and kept, because the items themselves remember which groups are
    /// expanded.
    /// </summary>
    DebugMenuItem Root;

    static GraphicSetting Graphic => DataManager.Instance.GraphicSetting;

    static DebugModeSetting Modes => DataManager.Instance.DebugModeSetting;

    public static bool IsAvailableErrorWindow() => false;

    /// <summary>
    /// The pattern also fails on null, so a scene without a layer shows the box unticked.
    /// </summary>
    public static bool IsShowPostProcess() => SceneObject.FindComponent<PostLayer>() is { Enabled: true };

    public static void ShowPostProcess(bool show)
    {
        foreach (var layer in SceneObject.FindComponents<PostLayer>()) layer.Enabled = show;
    }

    /// <summary>
    /// The text names the step that the next tap takes: value 0 shows "[LOW -&gt; MID]". Clamping
    /// keeps a stored value outside 0 to 2 from overrunning the array.
    /// </summary>
    static string GetResolutionText() =>
        resolutionTexts[Math.Clamp(Graphic.GetValue(ConfigGraphicType.Resolution), 0, Resolutions - 1)];

    /// <summary>A line without an action is grey: this engine has nothing behind it.</summary>
    DebugMenuItem BuildTree() => new("")
    {
        subMenu =
        [
            new("Close", OnClickClose),
            new("タイトルへ戻る|Back to the title", OnClickReboot),
            new("Viewer") { subMenu = ViewerMenu() },
            new("Display") { subMenu = DisplayMenu(), expanded = true },
            new("Performance") { subMenu = PerformanceMenu() },
            new("DebugMode") { subMenu = DebugModeMenu(), expanded = true },
        ],
    };

    DebugMenuItem[] ViewerMenu() =>
    [
        new("デバッグ通信|Server commands", OnClickDebugConnect) { sceneFilter = atHome },
        new("デバッグViewer|Debug viewer", OnClickDebugViewer) { sceneFilter = atHome },
        new("オーディオテスト|Audio test", OnClickAudioTest) { sceneFilter = atHome },
        new("アリーナ|Arena", OnClickArena) { sceneFilter = atHome },
        new("アリーナチュートリアル|Arena lesson", OnClickArenaTutorial) { sceneFilter = atHomeOrArena },
        new("アリーナTips|Arena tips", OnClickArenaTips) { sceneFilter = atHomeOrArena },
    ];

    /// <summary>
    /// The fields are read through lambdas rather than passed as values, so the ticks follow
    /// changes made elsewhere, such as by the three-finger gesture.
    /// </summary>
    DebugMenuItem[] DisplayMenu() =>
    [
        Check("HUD", () => showHUD, ShowHUD),
        Check("FPS", () => showFps, ShowFPS),
        Check("Memory", () => showMemory, OnClickMemory),
        Check("Sample Memory", () => sampleMemory, OnClickSampleMemory),
        Check("Effect Profile", static () => EffectSystem.DebugMode == EffectProfile, OnClickEffectProfile),
        Check("PostProcess", IsShowPostProcess, ShowPostProcess),
        new("HDR") { check = static () => false },
        Setting("BattleCameraLayer", ConfigGraphicType.LowBattleCameraLayer),
        new("ErrorReport") { check = IsAvailableErrorWindow },
    ];

    static DebugMenuItem[] PerformanceMenu() =>
    [
        Setting("LowSpeckSpark", ConfigGraphicType.LowSpecSparkEffect),
        Setting("LowFrameRate", ConfigGraphicType.LowFrameRate),
        new("Resolusion", OnClickResolution) { getStateText = GetResolutionText },
        Setting("PostEffect", ConfigGraphicType.EnablePostEffect),
    ];

    static DebugMenuItem[] DebugModeMenu() =>
        [Check("ADVスキップ|Skip stories", static () => Modes.GetBoolValue(DebugModeType.AdvSkip), OnClickAdvSkip)];

    /// <summary>
    /// The settings store numbers, so the box's state is written as 1 or 0 and read back through
    /// GetBoolValue.
    /// </summary>
    static DebugMenuItem Setting(string label, ConfigGraphicType type) =>
        Check(label, () => Graphic.GetBoolValue(type), on => Apply(type, on ? 1 : 0));

    /// <summary>For this run: nothing is saved.</summary>
    static void Apply(ConfigGraphicType type, int value)
    {
        // SetValue changes what the menu reads back, and ApplySetting hands the same value to the
        // game's configuration. Leaving out either would let the two disagree.
        Graphic.SetValue(type, value);
        GameConfig.ApplySetting(type, value);
    }

    void OnClickClose() => ShowMenu(false);

    static void OnClickReboot() => AppManager.Instance.SceneController.RebootGame();

    void OnClickDebugConnect() => Push(SceneTypes.DebugConnect);

    void OnClickDebugViewer() => Push(SceneTypes.DebugViewer);

    void OnClickAudioTest() => Push(SceneTypes.AudioTest);

    /// <summary>
    /// Switching this off stops the panel's updates without hiding it. ShowMemory(true) switches it
    /// on again, while hiding the panel leaves it running.
    /// </summary>
    void OnClickSampleMemory(bool on) => sampleMemory = on;

    static void OnClickEffectProfile(bool on) => EffectSystem.DebugMode = on ? EffectProfile : 0;

    static void OnClickAdvSkip(bool on) => Modes.SetValue(DebugModeType.AdvSkip, on);

    /// <summary>
    /// Wraps around: 0, 1, 2, then 0 again, in step with resolutionTexts.
    /// </summary>
    static void OnClickResolution() =>
        Apply(ConfigGraphicType.Resolution, (Graphic.GetValue(ConfigGraphicType.Resolution) + 1) % Resolutions);

    void OnClickMemory(bool show)
    {
        ShowMemory(show);
        // Only ticking the box writes the report, as it walks the whole scene.
        if (show) ObjectRefFinder.ReportScene();
    }

    void OnClickArena()
    {
        // While the arena is not yet unlocked, a tap does nothing and the menu stays open.
        if (FunctionManager.IsAchieved(FuncitonList.FunctionArena)) Push(SceneTypes.Arena, new ArenaSceneParameters());
    }

    void OnClickArenaTutorial()
    {
        TutorialManager.Instance.TryStartTutorial(TutorialType.Arena);
        // Closes the menu whether or not the lesson starts.
        ShowMenu(false);
    }

    void OnClickArenaTips()
    {
        TutorialManager.Instance.ShowTutorialDialog(ArenaTips, 0, null, pauseSe: true, shouldBeDestroy: true);
        ShowMenu(false);
    }

    void Push(SceneTypes type, SceneParameters? parameters = null)
    {
        // With no current scene there is nothing to push onto, and the menu just closes.
        if (AppManager.Instance.SceneController.GetCurrentScene() is { } scene) scene.ScenePush(type, parameters);
        ShowMenu(false);
    }
}
