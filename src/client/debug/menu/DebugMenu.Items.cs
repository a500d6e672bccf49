using Tessary.Common.Debugging;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.Tutorial;
using Tessary.UI;
using Vantrel;
using Vantrel.Effects;
using Vantrel.Rendering;
using static Tessary.DebugMenuItem;

namespace Tessary;

/// <summary>What the menu offers.</summary>
public sealed partial class DebugMenu
{
    const int EffectProfile = 3, ArenaTips = 1180, Resolutions = 3;

    static readonly SceneTypes[] atHome = [SceneTypes.Home], atHomeOrArena = [SceneTypes.Home, SceneTypes.Arena];
    static readonly string[] resolutionTexts = ["[LOW -> MID]", "[MID -> HIGH]", "[HIGH -> LOW]"];

    DebugMenuItem Root;

    static GraphicSetting Graphic => DataManager.Instance.GraphicSetting;

    public static bool IsShowPostProcess() => SceneObject.FindComponent<PostLayer>() is { Enabled: true };

    public static void ShowPostProcess(bool show)
    {
        foreach (var layer in SceneObject.FindComponents<PostLayer>()) layer.Enabled = show;
    }

    static string GetResolutionText() =>
        resolutionTexts[Math.Clamp(Graphic.GetValue(ConfigGraphicType.Resolution), 0, Resolutions - 1)];

    /// <summary>A line without an action is grey: this engine has nothing behind it.</summary>
    DebugMenuItem BuildTree() => new("")
    {
        subMenu =
        [
            new("Close", () => ShowMenu(false)),
            new("タイトルへ戻る", static () => AppManager.Instance.SceneController.RebootGame()),
            new("Viewer") { subMenu = ViewerMenu() },
            new("Display") { subMenu = DisplayMenu(), expanded = true },
            new("Performance") { subMenu = PerformanceMenu() },
            new("DebugMode") { subMenu = [new("ADVスキップ") { check = static () => false }], expanded = true },
        ],
    };

    DebugMenuItem[] ViewerMenu() =>
    [
        new("デバッグ通信", () => Push(SceneTypes.DebugConnect)) { sceneFilter = atHome },
        new("デバッグViewer", () => Push(SceneTypes.DebugViewer)) { sceneFilter = atHome },
        new("オーディオテスト", () => Push(SceneTypes.AudioTest)) { sceneFilter = atHome },
        new("アリーナ", OnClickArena) { sceneFilter = atHome },
        new("アリーナチュートリアル", OnClickArenaTutorial) { sceneFilter = atHomeOrArena },
        new("アリーナTips", OnClickArenaTips) { sceneFilter = atHomeOrArena },
    ];

    DebugMenuItem[] DisplayMenu() =>
    [
        Check("HUD", () => showHUD, ShowHUD),
        Check("FPS", () => showFps, ShowFPS),
        Check("Memory", () => showMemory, OnClickMemory),
        Check("Sample Memory", () => sampleMemory, on => sampleMemory = on),
        Check("Effect Profile", static () => EffectSystem.DebugMode == EffectProfile,
            static on => EffectSystem.DebugMode = on ? EffectProfile : 0),
        Check("PostProcess", IsShowPostProcess, ShowPostProcess),
        new("HDR") { check = static () => false },
        Setting("BattleCameraLayer", ConfigGraphicType.LowBattleCameraLayer),
        new("ErrorReport") { check = static () => false },
    ];

    static DebugMenuItem[] PerformanceMenu() =>
    [
        Setting("LowSpeckSpark", ConfigGraphicType.LowSpecSparkEffect),
        Setting("LowFrameRate", ConfigGraphicType.LowFrameRate),
        new("Resolusion", OnClickResolution) { getStateText = GetResolutionText },
        Setting("PostEffect", ConfigGraphicType.EnablePostEffect),
    ];

    static DebugMenuItem Setting(string label, ConfigGraphicType type) =>
        Check(label, () => Graphic.GetBoolValue(type), on => Apply(type, on ? 1 : 0));

    /// <summary>For this run: nothing is saved.</summary>
    static void Apply(ConfigGraphicType type, int value)
    {
        Graphic.SetValue(type, value);
        GameConfig.ApplySetting(type, value);
    }

    static void OnClickResolution() =>
        Apply(ConfigGraphicType.Resolution, (Graphic.GetValue(ConfigGraphicType.Resolution) + 1) % Resolutions);

    void OnClickMemory(bool show)
    {
        ShowMemory(show);
        if (show) ObjectRefFinder.ReportScene();
    }

    void OnClickArena()
    {
        if (FunctionManager.IsAchieved(FuncitonList.FunctionArena)) Push(SceneTypes.Arena, new ArenaSceneParameters());
    }

    void OnClickArenaTutorial()
    {
        TutorialManager.Instance.TryStartTutorial(TutorialType.Arena);
        ShowMenu(false);
    }

    void OnClickArenaTips()
    {
        TutorialManager.Instance.ShowTutorialDialog(ArenaTips, 0, null, pauseSe: true, shouldBeDestroy: true);
        ShowMenu(false);
    }

    void Push(SceneTypes type, SceneParameters? parameters = null)
    {
        if (AppManager.Instance.SceneController.GetCurrentScene() is { } scene) scene.ScenePush(type, parameters);
        ShowMenu(false);
    }
}
