/*
 * Loads one story at a time and then steps it frame by frame. Initialize takes the parameter and
 * rewinds the loading steps; OnUpdate lets the resource manager work first, then runs one step of
 * LoadProgress per frame until IsReady, and from then on calls Play. The steps share loadState and
 * loadFinished: a step that loads assets clears loadFinished, and the resource manager's callback
 * sets it again. Terminate releases the story and has to run before the next Initialize, since
 * nothing else clears IsReady.
 */
using Vantrel.Assets;

namespace Ovrane.Pelam;

/// <summary>The story engine's root: holds its parts, loads what a story needs, and steps it.</summary>
public sealed class PelamHeadquarters : Component
{
    [Authored] public PelamScenarioPlayer ScenarioPlayer;
    [Authored] public PelamGraphicsController GraphicsController;
    [Authored] public PelamGraphics3dBgModelController Graphics3DController;
    [Authored] public PelamGraphicsDollController GraphicsDollController;
    [Authored] public PelamGraphicsEffectController GraphicsEffectController;
    [Authored] public PelamWideScreenWindow WideScreenWindow;
    [Authored] public PelamCinesco Cinesco;
    [Authored] public PelamDisplayGraphicsController DisplayGraphics;
    [Authored] public PelamCameraShakeParentController ShakeParentController;
    [Authored] public PelamScreenEffectController ScreenEffectController;
    [Authored] public UIMovieTexture MovieTexture;
    [Authored] public PelamUIInputController UIInputController;

    int loadState;
    /// <summary>
    /// False while a group loads, after a failed step 1 and after Terminate; LoadProgress isn't
    /// called in that time.
    /// </summary>
    bool loadFinished;

    public string CharacterAssetbundleName => PelamConstants.Archive;
    public PelamResourceManager ResourceManager { get; } = new();
    public PelamSoundLoader SoundLoader { get; } = new();
    public PelamBacklogContent BacklogContent { get; } = new();
    public PelamGraphicsCammeraController CameraController { get; } = new();
    public PelamDataAdministrator? DataAdmin { get; private set; }
    public PelamParameter AdvParameter { get; private set; }

    /// <summary>
    /// The scenario's accessor sets this one as it is built in load step 1; PlayScenario sets the
    /// next two.
    /// </summary>
    public Action? OnTouchCallback { get; set; }
    public Action? OnSkipCallback { get; set; }
    public Action<bool>? OnPauseCallback { get; set; }

    public bool IsReady { get; private set; }

    /// <summary>The scenario or the settings aren't there: it will never be ready.</summary>
    public bool HasFailed { get; private set; }

    public bool IsShowSenario { get; set; }

    /// <summary>The story counts as seen.</summary>
    public bool IsClear { get; set; }

    public bool IsPlayEncountEffect { get; set; }

    /// <summary>The player has seen it before.</summary>
    public bool SkipScene { get; set; }

    public bool SkipForbidden { get; set; }
    public bool IsSkipEnable => !SkipForbidden;
    public bool IsPlayMovie => MovieTexture.Controller is { IsPlaying: true };

    /// <summary>While a story is loaded.</summary>
    public PelamScenarioSettingController Settings => DataAdmin!.ScenarioSettingController;

    public void Initialize(PelamParameter input)
    {
        AdvParameter = input;
        loadState = 0;
        SkipScene = SkipForbidden = HasFailed = false;
        IsClear = loadFinished = true;
        CameraController.ResetFollow();
    }

    /// <summary>
    /// Also true after a skip, and it stays so until the next PlayScenario puts the state back to
    /// Begin.
    /// </summary>
    public bool FinishScenario() => ScenarioPlayer.NowScenarioState == ScenarioState.End;

    public void Terminate()
    {
        // A story can be skipped while it is halted, and the skip doesn't restore Time.Scale;
        // without this call it would stay at 0.
        ScenarioPlayer.ScenarioResume();
        GraphicsEffectController.Destroy();
        ScreenEffectController.Destroy();
        SoundLoader.Destroy();
        // Drops a callback that still waits as well, so no late load can set loadFinished again.
        ResourceManager.Clear();
        ScenarioPlayer.ClearScenarioResource();
        DataAdmin?.Destroy();
        DataAdmin = null;
        IsReady = false;
        loadFinished = false;
    }

    public void OnBackKey()
    {
        if (IsReady) UIInputController.OnBackKey();
    }

    protected override void OnUpdate()
    {
        // Comes before the load step, so that a group that is done lets the next step run in this
        // same frame.
        ResourceManager.OnUpdate();
        if (IsReady) Play();
        else if (loadFinished && GameSound.IsReady) LoadProgress();
    }

    void Play()
    {
        if (ScenarioPlayer.NowScenarioState == ScenarioState.Pause) return;
        // A story that has ended keeps IsShowSenario set, so it isn't started again, while figures
        // and effects still move.
        if (ScenarioPlayer.IsScenarioEnable && !FinishScenario()) ScenarioPlayer.OnExecute();
        else if (!IsShowSenario) StartScenerio();
        GraphicsDollController.Step(Time.Delta);
        GraphicsEffectController.Replay();
    }

    void StartScenerio()
    {
        // Until both are initialized Play tries again each frame, because IsShowSenario is still
        // false.
        if (AppManager.Instance.IsInitialized && AppManager.Instance.IsAssetBundleManagerInitialized)
            ScenarioPlayer.PlayScenario();
    }

    void LoadProgress()
    {
        switch (loadState++)
        {
            case 0:
                ResourceManager.Register(AdvParameter.AdvAssetBundleName, AdvParameter.AdvScenarioName,
                    typeof(TextAsset));
                ResourceManager.Register(PelamConstants.Archive, PelamConstants.MasterFile, typeof(TextAsset));
                ResourceManager.Register(PelamConstants.Archive, PelamConstants.EmotionFile, typeof(SceneObject));
                LoadRegistered();
                break;
            case 1:
                // Assigned before Init runs, because commands are made in there and Settings goes
                // through this property.
                DataAdmin = new();
                // On failure this stays false, so no further step runs and IsReady isn't set.
                loadFinished = DataAdmin.Init(this);
                HasFailed = !loadFinished;
                WideScreenWindow.Initialize(ScenarioPlayer.ScenarioProgress);
                break;
            // This leaves loadFinished true, so only GameSound.IsReady can hold step 3 back.
            case 2: SoundLoader.Load(); break;
            case 3:
                ScreenEffectController.AssetLoad();
                GraphicsEffectController.AssetLoad();
                LoadRegistered();
                break;
            default:
                ScreenEffectController.AssetSetup();
                IsReady = true;
                break;
        }
    }

    void LoadRegistered()
    {
        // Has to come first: with nothing new to load, LoadStart calls back at once, and clearing
        // the flag afterwards would halt loading for good.
        loadFinished = false;
        ResourceManager.LoadStart(() => loadFinished = true);
    }
}
