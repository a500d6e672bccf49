/*
 * Runs the battle's display from loading to disposal. LoadTemplates asks for the panels, SetUp
 * initialises those that have come and asks for the skill icons, and OnUpdate keeps it all
 * invisible until UpdateLoad finds nothing outstanding. So SetUp belongs after IsLoadingTemplates
 * has turned false: a panel that came later would miss its Init. From then on the battle's steps
 * go through UpdateMe, while the engine calls OnUpdate and OnLateUpdate.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>
/// The root of the battle's display. What it does in <see cref="UpdateMe"/> counts battle steps and stands still in a
/// pause; fades, clips and the order of what floats over the units go on with the frames.
/// </summary>
public sealed partial class BattleUIManager : CustomComponent, IBattleHud
{
    public readonly record struct IconData(int id, bool loaded, int abID, Material? material, Sprite? sprite);

    const string LocalizeResolverName = "BattleLocal", MainPanelName = "MainPanel", CommonGroupName = "Common";
    const string UITimeupName = "UITimeup";

    [Authored("its camera is that of the interface")] Canvas uiCanvas;
    [Authored("says whether the display takes touches")] CanvasGroup baseCanvasGroup;
    [Authored("what the panel lies on")] SceneObject tray;
    [Authored("holds the panels")] UIRect uiLayer;
    [Authored] UIRect bannerLayer;
    [Authored("takes the tap that skips an entrance or a film")] Button touchFullscreen;
    [Authored("takes the swipes of a choice")] public UIProxyButton touchTarget;
    [Authored("draws the panel of a choice")] public Camera targetCamera;
    [Authored] ProxyComponentBase[] proxySkeletals = [];
    [Authored] Material skillIconMaterial;
    [Authored("the digits of the units' panels")] public UIBitmapNumberData battleNumberData;
    [Authored] public BuffIconManager BuffIconMng;

    /// <summary>
    /// Keyed by the skill's serial number. An entry is made when the skill is registered and
    /// replaced once its icon has been answered.
    /// </summary>
    readonly Dictionary<int, IconData> SkillIconList = [];
    readonly MaterialManager skillIconMaterials = new();
    readonly ProxyComponentHelper proxyCompHelper = new();
    BattleManager manager;
    /// <summary>
    /// Requests still unanswered. Both are raised before asking, so an answer that comes at once is
    /// counted rightly too.
    /// </summary>
    int loadCount, loadIconCount;
    bool pauseFlg;

    [Authored] public BtlSpirit? spiritPanel { get; private set; }

    /// <summary>None until its template has come, and for good if that is missing; so the next two.</summary>
    public BattleUiPanelMain? MainPanel { get; private set; }

    public BattleUiCommon? commonGroup { get; private set; }
    public LocalizeResolvers? battleLocal { get; private set; }

    /// <summary>
    /// Also false before LoadTemplates has been called.
    /// </summary>
    public bool IsLoadingTemplates => loadCount > 0;
    public bool IsLoading { get; private set; }

    /// <summary>The beast of the player's side; 0 for none.</summary>
    public int BeastID => manager.BattleInfo.UserInfo is [var player, ..] ? player.BeastID : 0;

    public void Init(BattleManager manager)
    {
        this.manager = manager;
        BuffIconMng.Initialize();
        HideFade();
        touchFullscreen.SetShown(false);
        baseCanvasGroup.Interactable = false;
    }

    public IUnitHud CreateUnitHud(BattleUnit unit) => new UnitHud(this, unit);

    public Canvas GetCanvas() => uiCanvas;

    public UIRect GetBannerLayer() => bannerLayer;

    public void LoadTemplates()
    {
        LoadTemplate(LocalizeResolverName, template => battleLocal = template.Get<LocalizeResolvers>());
        LoadTemplate(MainPanelName, template =>
        {
            MainPanel = template.Copy(uiLayer).Get<BattleUiPanelMain>()!;
            // Directly after the spirit panel, or first without one.
            MainPanel.Transform.SiblingIndex = spiritPanel != null ? spiritPanel.Transform.SiblingIndex + 1 : 0;
            // It appears once the fight has begun to move.
            foreach (var graphic in MainPanel.Owner.GetAllBelow<Graphic>(includeInactive: true))
                Graphics.Prepare(graphic.MainTexture);
        });
        LoadTemplate(CommonGroupName, template =>
        {
            commonGroup = template.Copy(uiLayer).Get<BattleUiCommon>()!;
            // The copy is already counted: with 6 children it gets index 4, and one child stays
            // after it.
            commonGroup.Transform.SiblingIndex = uiLayer.ChildCount - 2;
        });
        LoadMenus();
        if (!QuestPhaseDirector.IsTutorialQuest)
            LoadTemplate(UITimeupName, template => finishOrTimeUp = template.Copy(bannerLayer).Get<UITimeup>());
    }

    /// <summary>The battle waits for the answer, and goes on without a template that is missing.</summary>
    public void LoadTemplate(string name, Action<SceneObject> use)
    {
        loadCount++;
        LanguageManager.Instance.LoadTemplate(name, template =>
        {
            // The answer can come after the display was destroyed. Otherwise a missing template
            // counts as answered too, so that the waiting ends.
            if (this == null) return;
            loadCount--;
            if (template != null) use(template);
            else Vantrel.Log.Warn($"The battle has no template \"{name}\".");
        });
    }

    public void SetUp()
    {
        // isSetUp is raised before the icons are asked for: those registered so far are loaded by
        // the loop below, later ones by RegisterSkillIcon.
        uiCanvas.Owner.Active = IsLoading = isSetUp = true;
        // Until they are loaded, the banners lie on each other.
        baseCanvasGroup.Alpha = 0;
        MainPanel.IfExists?.Init(manager, this);
        commonGroup.IfExists?.Init(BeastID);
        InitMenus();
        InitMarkers();
        InitPopups();
        // Comes after the panels' Init. The popups have already been given the resolvers by
        // InitPopups.
        if (battleLocal != null) OnLoaded(battleLocal);
        // A copy is walked, as an icon that is answered at once writes to the dictionary.
        foreach (var icon in SkillIconList.Values.ToArray()) LoadSkillIcon(icon);
    }

    void OnLoaded(LocalizeResolvers resolvers)
    {
        ProxyComponentHelper.OnLoadedComps(proxySkeletals, resolvers);
        MainPanel.IfExists?.OnLoaded(resolvers);
        commonGroup.IfExists?.OnLoaded(resolvers);
        OnLoadedBanners();
    }

    /// <summary>
    /// Asked once a frame until it is true. The main panel's turn comes when the proxies are done,
    /// and a missing panel doesn't hold up the rest.
    /// </summary>
    bool UpdateLoad() => proxyCompHelper.UpdateLoad(proxySkeletals) && (MainPanel == null || MainPanel.UpdateLoad())
        && loadIconCount == 0 && !IsLoadingTemplates;

    /// <summary>
    /// A serial number of 0 is passed over, and units that share a skill load its icon once. Before
    /// the set-up the icon is just noted.
    /// </summary>
    public void RegisterSkillIcon(BattleSkill skill)
    {
        var icon = new IconData(skill.Mst.SerialNo, false, skill.Mst.BundleId, null, null);
        // Units that join later bring their icons after the set-up.
        if (icon.id != 0 && SkillIconList.TryAdd(icon.id, icon) && isSetUp) LoadSkillIcon(icon);
    }

    /// <summary>
    /// An unknown id gives the default: id 0, not loaded, no sprite.
    /// </summary>
    public IconData GetSkillIcon(int iconId) => SkillIconList.GetValueOrDefault(iconId);

    void LoadSkillIcon(IconData icon)
    {
        loadIconCount++;
        UIPageManager.Instance.LoadIcon(IconCollectionType.ability, icon.id, icon.abID, OnLoadedSkillIcon);
    }

    void OnLoadedSkillIcon(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        if (this == null || !SkillIconList.TryGetValue(id, out var icon)) return;
        // An answer without a sprite counts too: loaded says that the answer came, not that there
        // is a picture.
        loadIconCount--;
        SkillIconList[id] = icon with
        {
            loaded = true, sprite = sprite, material = skillIconMaterials.GetMaterial(material, skillIconMaterial),
        };
    }

    public void UpdateMe()
    {
        if (pauseFlg) return;
        MainPanel.IfExists?.UpdateMe();
        // Without an operated unit the combo, the film and the popups' delays stand still, while
        // the main panel goes on.
        if (manager.OperationUnit == null) return;
        UpdateMinimum();
        movieController?.Update();
        UpdatePopDelay();
    }

    public void UpdateMinimum() => commonGroup.IfExists?.UpdateMe();

    public void Pause() => pauseFlg = true;

    public void Resume() => pauseFlg = false;

    public void Dispose()
    {
        BuffIconMng.Clear();
        skillIconMaterials.Dispose();
        // Instance isn't touched once the page manager is no longer valid.
        if (UIPageManager.IsValid) UIPageManager.Instance.UnloadIcon(IconCollectionType.ability);
    }

    protected override void OnUpdate()
    {
        if (IsLoading && UpdateLoad())
        {
            // An icon that is registered later raises loadIconCount but not IsLoading, so the
            // display isn't hidden again.
            IsLoading = false;
            baseCanvasGroup.Alpha = 1;
        }
        if (IsFaderBusy()) UpdateFade(Time.Delta);
        SortWorldCanvas();
    }

    /// <summary>By then the camera stands as it will be seen.</summary>
    protected override void OnLateUpdate() => ArrangeColumns();
}
