/*
 * Loads, wires up and drops the downloaded part of the shared interface. CreateCommonUI queues the
 * assets as one group and starts SetupCommonUI, which waits for that group, then for the language
 * assets, and only then copies the main object, binds its parts to fields and takes the templates.
 * operationGroup ties these steps together: it marks a load under way and is the source that the
 * InstanceHelper methods copy from. DestroyCommonUI stops a running load and drops what was taken,
 * so that CreateCommonUI can run again.
 */
using Ovrane.Localization;
using Tessary.Resources;

namespace Tessary.UI;

/// <summary>What the shared interface takes from downloaded archives. It can be dropped and loaded anew.</summary>
public sealed partial class CommonUIManager
{
    const string assetGroupName = "commonUI";
    const string UIArchive = "ui";
    const string CommonUIName = "commonUI", ResultName = "cmnResult", GetName = "cmnGet", RankUpName = "RankUpEffect",
        StorySkipName = "StorySkipDialog";
    const string LocalizeResolverName = "CommonLocal";

    static readonly string[] loadAssetNames = [CommonUIName, ResultName, GetName, RankUpName, StorySkipName];
    static readonly string[] loadAssetNamesTutorial = [CommonUIName];
    static readonly string[] loadLangAssetNames = ["Header", "Footer", "BackButton"];

    readonly record struct AssetSet(string Archive, string Name);

    /// <summary>By <see cref="CommonEffectType"/>.</summary>
    static readonly AssetSet[] loadEffects =
    [
        new("areamap", "bg_wipe_feather_001_001_ver3"),
        new("effect", "cmn_debris_004_001"),
        new("effect", "cmn_particle_001_001"),
        new("effect", "cmn_gch_result_001_001"),
    ];

    /// <summary>
    /// Held from CreateCommonUI until SetupCommonUI has taken its copies, or until DestroyCommonUI.
    /// </summary>
    ILoadedGroup? operationGroup;
    Routine? setup;
    SceneObject? commonUI;
    LocalizeResolvers? commonLocal;
    /// <summary>
    /// Slots follow the order of loadLangAssetNames, so the footer is at 1; a slot stays null where
    /// no template came.
    /// </summary>
    SceneObject?[]? langAssets;
    SceneObject?[] commonEffects = [];
    bool isLoaded;

    public bool IsDone() => isLoaded && commonLocal != null;

    /// <summary>Loads the rest; <see cref="IsDone"/> tells when it is there.</summary>
    public void CreateCommonUI()
    {
        if (IsDone() || operationGroup is not null) return;
        var groups = UIHost.Current.LoadGroups;
        foreach (var name in UIHost.Current.IsTutorial ? loadAssetNamesTutorial : loadAssetNames)
            groups.Add(assetGroupName, UIArchive, name, typeof(SceneObject));
        // SetupCommonUI skips TakeTemplates under the same condition, so a tutorial neither queues
        // these nor asks for them.
        if (!UIHost.Current.IsTutorial)
            foreach (var (archive, name) in loadEffects) groups.Add(assetGroupName, archive, name, typeof(SceneObject));
        operationGroup = groups.LoadGroupAsync(assetGroupName);
        setup = StartRoutine(SetupCommonUI());
    }

    public void DestroyCommonUI()
    {
        isLoaded = false;
        // Stopped before the group goes, or the routine could resume and copy from a group that
        // was removed.
        StopRoutine(setup);
        if (operationGroup is not null) UIHost.Current.LoadGroups.RemoveGroup(assetGroupName);
        operationGroup = null;
        if (IsGetExpProcess) EndGetExpEffect(false);
        commonLocal = null;
        langAssets = null;
        commonEffects = [];
        footer = null;
        Destroy(commonUI);
        foreach (var template in new[] { commonResult, commonGet, rankUpEffect, storySkip }) Destroy(template);
        if (TransitEffect != null) Destroy(TransitEffect.Owner);
    }

    /// <summary>A switched-off copy of something of the running load.</summary>
    public SceneObject? InstanceHelper(string assetName, string assetBundle, Transform parent)
    {
        // Without a held group there is nothing to copy from, so this gives null before
        // CreateCommonUI and after the setup has ended.
        var template = operationGroup?.GetAsset<SceneObject>(assetBundle, assetName);
        if (template == null) return null;
        var copy = template.Copy(parent);
        copy.Active = false;
        return copy;
    }

    public SceneObject? InstanceHelperUI(string assetName, Transform parent) =>
        InstanceHelper(assetName, UIArchive, parent);

    public void ShowCommonUILayer(bool show) => commonUI.IfExists?.Active = show;

    public bool IsShowCommonUILayer() => commonUI != null && commonUI.Active;

    IEnumerator SetupCommonUI()
    {
        while (operationGroup is { IsDone: false }) yield return null;
        yield return LoadLanguageAssets();
        commonUI = InstanceHelperUI(CommonUIName, CoverLayer);
        if (commonUI == null)
            throw new InvalidOperationException($"Archive \"{UIArchive}\" has no \"{CommonUIName}\".");
        commonUI.Active = true;
        TakeCommonUI(commonUI);
        if (!UIHost.Current.IsTutorial) TakeTemplates();
        // The templates must be taken by now: once operationGroup is null, InstanceHelper finds
        // nothing.
        UIHost.Current.LoadGroups.RemoveGroup(assetGroupName);
        operationGroup = null;
        // Set last, so that IsDone can't be true while fields are still unbound.
        isLoaded = true;
    }

    /// <summary>What a language lacks comes from the default one; what both lack stays away.</summary>
    IEnumerator LoadLanguageAssets()
    {
        // Three names and the resolver make 4 answers to wait for. The count is full before the
        // first request, so a callback that comes at once can't bring it to 0 too early.
        var left = loadLangAssetNames.Length + 1;
        // The callbacks below fill this local array, so one that comes after DestroyCommonUI meets
        // neither a null field nor the slots of a later load.
        var assets = langAssets = new SceneObject?[loadLangAssetNames.Length];
        LanguageManager.Instance.LoadTemplate(LocalizeResolverName, template =>
        {
            // IsDone needs commonLocal, so a missing template is replaced by a new object instead
            // of being left null.
            if (template == null) template = new SceneObject(LocalizeResolverName, live: false);
            commonLocal = template.GetOrAdd<LocalizeResolvers>();
            left--;
        });
        foreach (var (index, name) in loadLangAssetNames.Index())
        {
            LanguageManager.Instance.LoadTemplate(name, template =>
            {
                assets[index] = template;
                left--;
            });
        }
        while (left > 0) yield return null;
    }

    void TakeCommonUI(SceneObject commonUI)
    {
        CommonCanvas = commonUI.Need<Canvas>("");
        CommonCanvas.Camera = GetCoverCamera();
        CommonCanvas.SortingLayerName = SortingLayer;
        NotificationMessage = commonUI.Need<UINotificationMessage>("");
        ExpGetEffect = commonUI.Need<ExpGetEffect>("");
        TextColorGradientManager = commonUI.Need<TextColorGradientManager>("");
        var panel = commonUI.Need("panel");
        panel.Active = true;
        upperLayer = panel.Need("UpperLayer").Transform;
        highLayer = panel.Need("../nonScalePanel/HighLayer").Transform;
        Blocker = panel.Need<UITouchArea>("Blocker");
        // Only after Blocker is assigned, since EnableBlocker passes over a null one.
        EnableBlocker(false);
        SetupBars(panel);
    }

    void TakeTemplates()
    {
        commonResult = InstanceHelperUI(ResultName, entityRoot);
        commonGet = InstanceHelperUI(GetName, entityRoot);
        rankUpEffect = InstanceHelperUI(RankUpName, entityRoot);
        storySkip = InstanceHelperUI(StorySkipName, entityRoot);
        // These are the loaded assets themselves, not copies, and keep the index of loadEffects; a
        // missing one leaves null in its place.
        commonEffects = Array.ConvertAll(loadEffects,
            effect => operationGroup?.GetAsset<SceneObject>(effect.Archive, effect.Name));
    }
}

/// <summary>Catches touches without being seen.</summary>
public class UITouchArea : Graphic
{
    /// <summary>
    /// Without a mesh nothing is drawn, while the graphic can still be a raycast target.
    /// </summary>
    protected override void BuildMesh(Mesh mesh) { }
}
