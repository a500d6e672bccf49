using Ovrane.Localization;

namespace Tessary.UI;

/// <summary>
/// The part of the interface that all scenes share and that outlives them: layers, fader, indicators, dialogs, header
/// and footer. It starts with what the program was delivered with; <see cref="CreateCommonUI"/> adds what was
/// downloaded.
/// </summary>
public sealed partial class CommonUIManager : SingletonComponentFast<CommonUIManager>
{
    /// <summary>
    /// The alert, its code in rich texts, and a loss: too dark for the dark plates without a light rim.
    /// </summary>
    static readonly Color32[] DeepReds = [UIConst.AlertColor, new(0xEA, 0x11, 0x11), Color.Red];
    static readonly Color32 RedRim = new(255, 244, 228);

    readonly MiniStateMachines msm = new();
    SceneObject uiRoot;
    Transform entityRoot, topLayer;
    Transform? headerLayer, upperLayer, highLayer, backButtonLayer;
    Canvas? coverCanvas;

    /// <summary>The start is over: dialogs and fades work.</summary>
    public bool IsInitialized { get; private set; }

    public InputAdapter InputAdapter { get; private set; }
    public UIWindowManager WindowManager { get; private set; }

    /// <summary>Of the header, the footer and most windows; null until they are loaded.</summary>
    public Canvas CommonCanvas { get; private set; }
    public Canvas DialogCanvas { get; private set; }

    /// <summary>The dark veil behind dialogs.</summary>
    public Image DialogBackDrop { get; private set; }

    public BackgroundScreen BgScreen { get; private set; }
    public CameraCapture BgCapture { get; private set; }
    public TiledBg TiledBg { get; private set; }

    /// <summary>For names that players choose: it has all characters.</summary>
    public FontAsset ResourceFont { get; private set; }

    /// <summary>Below the application's object, so that it lives as long.</summary>
    public static CommonUIManager Create()
    {
        if (IsValid) return Instance;
        foreach (var red in DeepReds) TextGraphic.Rims[red] = RedRim;
        var owner = new SceneObject(nameof(CommonUIManager), UIHost.Current.Application) { Tag = "GameController" };
        return owner.Add<CommonUIManager>();
    }

    /// <summary>Null until they are loaded.</summary>
    public TextColorGradientManager TextColorGradientManager { get; private set; }

    /// <summary>The digits that all screens share; null until they are loaded.</summary>
    public UIBitmapNumberData? GetUIBitmapNumberData() => Owner.GetBelow<UIBitmapNumberData>(includeInactive: true);

    public static bool IsInstance() => IsValid;

    public SceneObject? FindRoot(string name) => uiRoot.FindBelow(name);

    public T? FindRootComponent<T>(string name) where T : class => FindRoot(name) is { } found ? found.Get<T>() : null;

    /// <summary>
    /// The topmost layer stands in for those that aren't loaded, and for those that a battle hides: nobody could answer
    /// a window there.
    /// </summary>
    public Transform GetLayer(LayerTypes type)
    {
        var layer = type switch
        {
            LayerTypes.Upper => upperLayer,
            LayerTypes.High => highLayer,
            LayerTypes.BackButton => backButtonLayer,
            _ => topLayer,
        };
        return layer != null && layer.Owner.ActiveInHierarchy ? layer : topLayer;
    }

    public Transform CoverLayer => coverCanvas!.Transform.Parent!;

    public Camera? GetCoverCamera() => coverCanvas != null ? coverCanvas.Camera : null;

    public Vector3 GetHeaderPosition() => headerLayer != null ? headerLayer.Position : Vector3.Zero;

    public Vector3 GetPos() => Transform.Position;

    public LocalizeResolvers? GetLocalizeResolvers() => commonLocal;

    public void CheckNotice() { }

    public void OpenStoreReview() { }

    protected override void OnStart() => StartRoutine(Start());

    protected override void OnUpdate()
    {
        if (!IsInitialized) return;
        Screen.IsCovered = Fader.HidesAll;
        ShowLateLoading();
        LiftOrphanedBlocks();
        InputAdapter.OnUpdate();
        tapEffects!.OnUpdate(InputAdapter.GetTapPoints());
        msm.Update();
        WindowManager.FollowStore();
        CheckBackKey();
    }

    protected override void OnDestroyed()
    {
        msm.Dispose();
        Screen.IsCovered = false;
        base.OnDestroyed();
    }
}

/// <summary>The places of the shared interface that windows open on, from back to front.</summary>
public enum LayerTypes
{
    /// <summary>Where the window is already.</summary>
    Custom = -1,
    Upper = 0,
    High = 1,
    LargeHigh = 2,
    BackButton = 3,
    Top = 4,
}
