using Vantrel.Assets;

namespace Tessary.UI;

/// <summary>Each scene loads the templates of its pages once; the pages are made when they are first needed.</summary>
public sealed partial class UIPageManager
{
    const string PageGroup = "commonPages", PageArchive = "ui";

    /// <summary>By the page's class.</summary>
    readonly Dictionary<string, SceneObject?> CachedTemplates = [];
    readonly Dictionary<SceneTypes, Routine> scenePagesInitializes = [];
    Routine? lastLoad;
    bool isHomeScene;

    /// <summary>For the scene to wait for, as the others.</summary>
    public IEnumerator LoadHomeScenePages()
    {
        isHomeScene = true;
        var common = CommonUIManager.Instance;
        common.AddFooterButtonCallback(FooterButton.Deck, ShowDeckPage);
        common.AddFooterButtonCallback(FooterButton.Unit, ShowUnitListPage);
        common.AddFooterButtonCallback(FooterButton.Ark, ShowArkListPage);
        common.AddFooterButtonCallback(FooterButton.Gacha, ShowGachaListPage);
        common.AddFooterButtonCallback(FooterButton.Menu, ShowHomeMenu);
        common.SetDiaPurchaseBtn(() => ShowDiamond(null));
        common.SetFooterSelectAnim(FooterButton.Home);
        return LoadCommonPages(SceneTypes.Home, PageTemplates.cacheHomeTemplateList);
    }

    public IEnumerator LoadAreaMapScenePages() =>
        LoadOtherPages(SceneTypes.AreaMap, PageTemplates.cacheAreaMapTemplateList, () =>
        {
            if (!Doors.IsShown(Page.Diamond)) ShowPageInternal(Page.Diamond, true, null);
        });

    public IEnumerator LoadGachaScenePages() => LoadOtherPages(SceneTypes.Gacha, PageTemplates.cacheGachaTemplateList);

    public IEnumerator LoadBattleResultScenePages() =>
        LoadOtherPages(SceneTypes.BattleResult, PageTemplates.cacheBattleResultTemplateList);

    public IEnumerator LoadBattleScenePages() =>
        LoadOtherPages(SceneTypes.Battle, PageTemplates.cacheBattleTemplateList);

    public IEnumerator LoadArenaScenePages() =>
        LoadOtherPages(SceneTypes.Arena, PageTemplates.cacheArenaTemplateList, () => ShowDiamond(null));

    /// <param name="openShop">For the crystals in the header; null where the scene has no room for their shop.</param>
    IEnumerator LoadOtherPages(SceneTypes sceneType, string[] pages, Action? openShop = null)
    {
        isHomeScene = false;
        CommonUIManager.Instance.SetDiaPurchaseBtn(openShop);
        return LoadCommonPages(sceneType, pages);
    }

    /// <summary>
    /// Once for each kind of scene, until <see cref="UnloadAllPages"/>. A load that brought nothing may be tried again.
    /// </summary>
    public IEnumerator LoadCommonPages(SceneTypes sceneType, string[] pages)
    {
        // It ends even when the scene that waits for it goes.
        if (!scenePagesInitializes.TryGetValue(sceneType, out var load))
            load = scenePagesInitializes[sceneType] = lastLoad =
                StartRoutine(LoadTemplates(sceneType, pages, lastLoad));
        yield return load;
    }

    /// <summary>A new copy; null while the page's template isn't loaded.</summary>
    /// <param name="layer">The scene's page layer without one.</param>
    public T? CreatePage<T>(Transform? layer = null) where T : Component
    {
        var page = typeof(T).Name;
        if (GetTemplate(page) is { } template) return template.Copy(layer != null ? layer : PageLayer).Get<T>();
        Log.Error($"{page} can't open: this scene's list in {nameof(PageTemplates)} lacks it, "
            + $"or archive {PageArchive} has no template \"{PageTemplates.NameOf(page)}\".");
        return null;
    }

    /// <summary>For the battle, which needs the memory.</summary>
    public void UnloadAllPages()
    {
        CachedTemplates.Clear();
        scenePagesInitializes.Clear();
        pageStack.Clear();
        defaultEntry = default;
        PageLayer = null;
        PageCanvas = null;
        Archives.FreeUnused();
    }

    /// <param name="page">The name of its class.</param>
    public SceneObject? GetTemplate(string page) => CachedTemplates.GetValueOrDefault(page);

    IEnumerator LoadTemplates(SceneTypes sceneType, string[] pages, Routine? before)
    {
        // Never within the call that starts it, which notes it down.
        yield return before;
        var groups = UIHost.Current.LoadGroups;
        foreach (var page in pages) groups.Add(PageGroup, PageArchive, PageTemplates.NameOf(page), typeof(SceneObject));
        var operation = groups.LoadGroupAsync(PageGroup);
        while (operation is { IsDone: false }) yield return null;
        var isAny = false;
        foreach (var page in pages)
        {
            var template = operation?.GetAsset<SceneObject>(PageArchive, PageTemplates.NameOf(page));
            if (template == null) continue;
            CachedTemplates[page] = template;
            isAny = true;
        }
        groups.RemoveGroup(PageGroup);
        operation?.Dispose();
        if (!isAny) scenePagesInitializes.Remove(sceneType);
    }
}
