/*
 * Runs the start as one routine: saved settings first, then the interface and sound, then the
 * server configuration, and last the connection and the scenes. OnUpdate steps nothing until the
 * routine sets IsInitialized at its end. The configuration is fetched in a loop without a limit,
 * so the start gets past it only with a readable ConstConfig. TryReadConfig judges each answer,
 * and FetchConfig shows the message and waits between tries.
 */
using System.Security.Cryptography;
using System.Text.Json;
using Ovrane.Localization;
using Ovrane.Sound;
using Vantrel.Platform;

namespace Tessary;

/// <summary>The start, from the player's saved settings to the first scene that may run.</summary>
public sealed partial class AppManager
{
    /// <summary>
    /// Seconds that the server of the configuration may take, and between a closed message and the next try.
    /// </summary>
    const int ConfigTimeout = 30;
    const float ConfigRetryTime = 0.5f;

    /// <summary>The interface's sounds until the sound archive is there, by sound id.</summary>
    static readonly (int Id, string Path)[] earlySounds =
    [
        (100010, "Sound/SE/se1_001"),
        (100020, "Sound/SE/se1_007"),
        (100140, "Sound/SE/se1_001"),
        (100400, "Sound/SE/se1_004"),
        (100450, "Sound/SE/se1_020"),
    ];

    IEnumerator StartUp()
    {
        Scenes.KeepAlive(Owner);
        DataManager.Instance.Initialize();
        // Needs the ResourceGroupManager, which OnCreated has made before this routine is started.
        LanguageManager.CreateInstance(Owner, ResourceGroupManager)
            .Setup(Language.ja, Language.ja, [Language.ja, Language.en]);
        SaveUtil.LoadUser();
        SaveUtil.LoadInfo();
        SaveUtil.LoadConfig();
        CommonUIManager.Create();
        while (!CommonUIManager.Instance.IsInitialized) yield return null;
        if (Vantrel.Platform.SystemFacts.IsDebugBuild) DebugMenu.CreateInstance();
        SoundManager.Create(Owner);
        GameConfig.ApplyAll();
        // Needs SoundManager from above. These sounds serve until LoadResources releases them at
        // its end, when the sound archive is in use.
        foreach (var (id, path) in earlySounds) SoundManager.Instance.LoadResoucesSound(id, path);
        UiBuiltInMsgManager = new UiBuiltInMsgManager();
        UiBuiltInMsgManager.Init();
        // Failures are shown in a message box with built-in texts, so CommonUIManager and
        // UiBuiltInMsgManager must be ready before this.
        yield return FetchConfig(EnvConst.GetConfUrl());
        yield return null;
        ConnectManager.Create();
        yield return SceneController.Initialize();
        RindleManager.Create();
        while (!RindleManager.Instance.IsDone) yield return null;
        HomeCycleConnectElapsedTime = 0;
        EventDungeonCycleElapsedTime = 0;
        IsInitialized = true;
    }

    /// <summary>
    /// OnCreated hands this to SceneController as its SceneLoadAction. The setting is read on each
    /// call, so a changed option counts from the next call on; 0 or less means no effect.
    /// </summary>
    void SceneLoadActions(Vantrel.Scene scene) =>
        PostProcessController.SwitchPostEffect(scene,
            DataManager.Instance.GraphicSetting.GetValue(ConfigGraphicType.EnablePostEffect) > 0);

    /// <summary>Tries until it succeeds; each failure is told to the player.</summary>
    IEnumerator FetchConfig(string url)
    {
        while (true)
        {
            using (var request = new HttpRequest(url) { Timeout = ConfigTimeout }.Send())
            {
                yield return request;
                if (TryReadConfig(request)) yield break;
            }
            // A new flag for each failure. The box's callback starts the tween, which raises the
            // flag half a second later; until then the routine idles below, with the failed
            // request already disposed.
            var isRetrying = false;
            CommonUIManager.Instance.GetMessageBox().EnterModal(
                () => Tweens.After(ConfigRetryTime, () => isRetrying = true),
                new()
                {
                    title = UiBuiltInMsgManager.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_001),
                    content = UiBuiltInMsgManager.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_005),
                    cbutton = UiBuiltInMsgManager.GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_ERROR_004),
                    layer = LayerTypes.Top,
                });
            while (!isRetrying) yield return null;
        }
    }

    /// <summary>A refusal or a text that can't be read counts like a missing answer.</summary>
    bool TryReadConfig(HttpRequest reply)
    {
        if (reply.Error.Length > 0)
        {
            Log.Warn($"The configuration didn't come: {reply.Error}");
            return false;
        }
        try
        {
            // The request's own address decides, and case counts: with "conf.bin" the text is
            // decoded first, with "conf.json" or "conf.BIN" it is read as it came. If decoding or
            // parsing throws, ConstConfig keeps its former value.
            ConstConfig = new ConstConfig(reply.Url.Contains(".bin", StringComparison.Ordinal)
                ? EnvConst.DecodeData(reply.Text)
                : reply.Text);
            return true;
        }
        catch (Exception fault)
            when (fault is JsonException or FormatException or CryptographicException or ArgumentException)
        {
            Log.Warn($"The configuration can't be read: {fault.Message}");
            return false;
        }
    }
}
