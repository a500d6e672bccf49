using Tessary.Master;
using LoadedScene = Vantrel.Scene;

namespace Tessary.Battle;

/// <summary>The stage: a scene of its own beside the battle's.</summary>
public sealed partial class BackGroundManager
{
    /// <summary>A row of the stages' table.</summary>
    /// <param name="BgId">Its key.</param>
    /// <param name="Limit">
    /// Where units may walk, across and in depth, in thousandths; none when the row doesn't say.
    /// </param>
    /// <param name="BgName">The scene.</param>
    /// <param name="BgBundleName">Its archive.</param>
    /// <param name="CameraResource">The clip of the opening; empty for the usual one.</param>
    /// <param name="ShadowType">0 for no shadows.</param>
    /// <param name="TerrainType">What the ground is made of.</param>
    public sealed record BackGroundMst(int BgId, Rect? Limit, string BgName, string? BgBundleName,
        string CameraResource, int ShadowType, int TerrainType);

    enum ChangePhase { Leaving, Left, Loading, Arriving }

    /// <summary>Holds a load back, while units are loaded.</summary>
    public bool pauseLoad;

    readonly Dictionary<string, BackGroundMst> mstList = [];
    readonly MiniStateMachine changeSM = new();
    Component manager;
    SceneTypes sceneType;
    string? sceneBundleName, prevSceneName;
    Color bgFadeColor;
    float bgFadeOutTime, bgFadeInTime;
    int runningLoads;

    public string? sceneName { get; set; }

    public int battleBgID { get; set; }

    /// <summary>None for a stage without a row.</summary>
    public BackGroundMst? ActiveBg { get; private set; }

    public FxEnvironmentManager? FxEnvironmentMng { get; private set; }

    /// <summary>None where a battle is fought without the application around it.</summary>
    static SceneController? Controller => AppManager.Instance is { Exists: true } app ? app.SceneController : null;

    LoadedScene? Stage => sceneName is null ? null : Scenes.Find(sceneName);

    /// <param name="manager">Runs the loads.</param>
    /// <param name="breakBgEffectId">Stands in for the stage during a break; 0 for none.</param>
    public void Init(Component manager, int breakBgEffectId)
    {
        this.manager = manager;
        BreakBgEffID = breakBgEffectId;
    }

    public static void SetAmbientLight(Color color) => Graphics.AmbientLight = color;

    /// <summary>The stage's row and limits hold from this call on.</summary>
    public IEnumerator LoadBgScene(int bgId, SceneTypes type) => Replace(GetMst(bgId), null, type);

    public IEnumerator LoadBgScene(string name, SceneTypes type) => Replace(GetMst(name), name, type);

    /// <summary>Fades the stage into a colour, and another one out of it.</summary>
    public void ChangeBg(int bgId, Color fadeColor, float fadeOutTime, float fadeInTime)
    {
        if (GetMst(bgId) is not { } next) return;
        if (!changeSM.active || changeSM.phase > (int)ChangePhase.Left) prevSceneName = sceneName;
        bgFadeColor = fadeColor;
        bgFadeOutTime = fadeOutTime;
        bgFadeInTime = fadeInTime;
        SetAmbientLight(fadeColor);
        GetNewSceneInfo(next, null);
        changeSM.Start(UpdateChange);
    }

    public void ActivateStage() => ShowBg();

    public void ShowBg()
    {
        if (Stage is { } stage) BgUtils.ShowBg(stage);
    }

    public void HideBg()
    {
        if (Stage is { } stage) BgUtils.HideBg(stage);
    }

    /// <summary>Each battle step.</summary>
    public void UpdateMe(float elapsed)
    {
        FxEnvironmentMng?.UpdateMe(elapsed);
        UpdateBreak();
    }

    public void LateUpdate()
    {
        if (changeSM.active) changeSM.Update();
    }

    BackGroundMst? GetMst(int bgId) => ParseFromMst(MasterUtil.GetBattleBgMst(bgId));

    BackGroundMst? GetMst(string name) => mstList.GetValueOrDefault(name)
        ?? MasterUtil.GetBattleBgMstAccessor().Select(ParseFromMst).FirstOrDefault(row => row?.BgName == name);

    BackGroundMst? ParseFromMst(BattleBgMst row)
    {
        if (!MasterUtil.GetResourceFile(row.RESOURCE_ID, out var name, out var bundle)) return null;
        if (mstList.TryGetValue(name, out var known) && known.BgId == row.BATTLE_BG_ID) return known;
        MasterUtil.GetResourceFile(row.START_CAMERA_RESOURCE_ID, out var camera, out _);
        var parsed = new BackGroundMst(row.BATTLE_BG_ID,
            ParseRange(row.MOVEABLE_RANGEValue()),
            name, bundle, camera ?? "", row.SHADOW_TYPE, row.TERRAIN_TYPE);
        mstList.TryAdd(name, parsed);
        return parsed;
    }

    /// <summary>"left:front:right:back", each a distance from the middle.</summary>
    static Rect? ParseRange(string? text)
    {
        var range = new PackedText(text);
        return range.TryNumber(0, out var left) && range.TryNumber(1, out var front)
            && range.TryNumber(2, out var right) && range.TryNumber(3, out var back)
            && left + right > 0 && front + back > 0
            ? new Rect(-left, -front, left + right, front + back)
            : null;
    }

    IEnumerator Replace(BackGroundMst? next, string? name, SceneTypes type)
    {
        var former = sceneName;
        sceneType = type;
        GetNewSceneInfo(next, name);
        ApplyLimits();
        return Load(former, static () => SetAmbientLight(Color.Black));
    }

    /// <param name="name">For a stage without a row.</param>
    void GetNewSceneInfo(BackGroundMst? row, string? name)
    {
        ActiveBg = row;
        sceneName = row?.BgName ?? name;
        sceneBundleName = row?.BgBundleName;
    }

    void ApplyLimits()
    {
        battleBgID = ActiveBg?.BgId ?? 0;
        if (ActiveBg?.Limit is { } limit) BattleConstants.SetLimitArea(limit);
    }

    IEnumerator Load(string? former, Action onLoaded)
    {
        var name = sceneName;
        var bundle = sceneBundleName;
        runningLoads++;
        if (former is not null)
        {
            Pop(former);
            yield return null;
        }
        while (pauseLoad) yield return null;
        if (ActiveBg is null) Vantrel.Log.Once($"The stage \"{name}\" has no row.");
        else if (name is not null && name == sceneName && Controller is { } controller)
            yield return controller.PushSceneByOverlap(name, bundle, sceneType, null, null);
        runningLoads--;
        if (name != sceneName) yield break;
        if (Stage is { } stage) TakeOver(stage);
        onLoaded();
    }

    void Pop(string name)
    {
        Controller?.PopSceneByOverlap(name);
        groundGroup = [];
        skyGroup = [];
        effectGroup = [];
    }

    void TakeOver(LoadedScene stage)
    {
        Scenes.Active = stage;
        BgUtils.HideBgObjects(stage);
        noGroup = BgUtils.PickupBgGroup(stage, out groundGroup, out skyGroup, out effectGroup);
        FxEnvironmentMng = new();
        FxEnvironmentMng.Setup(stage);
        // Materials outlive their scene, as dim as it left them.
        foreach (var renderer in stage.Roots.SelectMany(static root => root.GetAllBelow<Renderer>()))
            if (renderer.SharedMaterial != null && renderer.SharedMaterial.Has(BgUtils.keyAmbientRatio))
                renderer.SharedMaterial.Set(BgUtils.keyAmbientRatio, 0);
        if (showBgInfos.Count > 0) ApplyShow();
    }

    void UpdateChange(MiniStateMachine sm)
    {
        switch ((ChangePhase)sm.phase)
        {
            case ChangePhase.Leaving:
                var gone = sm.GetProgress(bgFadeOutTime);
                ApplyDissolve(gone);
                if (gone < 1) return;
                sm.phase = (int)ChangePhase.Left;
                if (prevSceneName is not null) Pop(prevSceneName);
                prevSceneName = null;
                break;
            case ChangePhase.Left:
                sm.phase = (int)ChangePhase.Loading;
                ApplyLimits();
                manager.StartRoutine(Load(null, OnLoadedChangeBg));
                break;
            case ChangePhase.Arriving:
                var come = sm.GetProgress(bgFadeInTime);
                ApplyDissolve(1 - come);
                if (come < 1) return;
                sm.Stop();
                SetAmbientLight(Color.Black);
                break;
        }
    }

    void OnLoadedChangeBg()
    {
        changeSM.phase = (int)ChangePhase.Arriving;
        SetAmbientLight(bgFadeColor);
        ApplyDissolve(1);
        FxEnvironmentMng?.UpdateMe(0);
    }
}
