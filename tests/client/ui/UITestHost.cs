/*
 * Stands in for the application behind the interface and notes requests as short strings in Calls,
 * which tests compare in order. One object plays the host, the road to quests and the loader of
 * asset groups. Questions to the player are not answered here: their callbacks are kept in fields
 * for the test to call. Pages are reached through doors that ask the host's Pages whether they may
 * open, and assets come from the archives a test has put in.
 */
using Tessary.Resources;

namespace Vantrel.Tests;

/// <summary>An application with archives, but without scenes: it notes what the interface asks of it.</summary>
sealed class UITestHost : IUIHost, IQuestRoad, ILoadGroups
{
    public readonly List<string> Calls = [];
    public readonly Dictionary<string, Archive> Archives = [];
    /// <summary>Archives that a load fails to reach.</summary>
    public bool IsOffline;
    /// <summary>
    /// Null until ChooseSupport is called; a later question replaces the callback of an earlier
    /// one.
    /// </summary>
    public Action<bool, FreindLeadUnitInfo>? SupportAnswer;
    public Action<Departure>? DepartureAnswer;
    public SceneParameters? Pushed;

    public SceneObject Application { get; } = new("application");
    public ILoadGroups LoadGroups => this;
    public bool IsTutorial { get; set; }
    public bool IsRunningTutorial { get; set; }
    public SceneTypes CurrentSceneType { get; set; } = SceneTypes.Home;
    public Component? CurrentScene { get; set; }
    public IUIPage? CurrentScenePage { get; set; }
    /// <summary>The kinds of pages that have a screen.</summary>
    public HashSet<UIPageManager.Page> Pages { get; } = [.. Enum.GetValues<UIPageManager.Page>()];

    public void OnBackKey() => Calls.Add("back");
    public void ShrinkScene(SceneTypes type) => Calls.Add($"scene {type}");
    public void PushScene(SceneTypes type, SceneParameters? parameters)
    {
        Calls.Add($"push {type}");
        Pushed = parameters;
    }

    public void StartQuest(int questId) => Calls.Add($"quest {questId}");
    public bool TryRegisterReleaseFunction(FuncitonList type) => false;
    /// <summary>
    /// Gives the number in place of a wording, so tests do not depend on texts.
    /// </summary>
    public string GetUiMsg(UiBuiltInMsg id) => $"#{(int)id}";
    public void ShowWebPage(string url, UIRect rect, Camera camera, UIRect canvasRect, Action closed) =>
        Calls.Add($"web {url}");
    public void CloseWebPage() => Calls.Add("web closed");

    /// <summary>
    /// There is a door for each page, even one missing from Pages; that is looked up when the door
    /// is opened, so a test may change the set later.
    /// </summary>
    public PageDoors MakeDoors() => new(Enum.GetValues<UIPageManager.Page>().Select(page => new Door(this, page)));

    public void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId) => SupportAnswer = answered;
    public void ConfirmDeparture(QuestMst quest, Action<Departure> answered, SupportUnitInfo[]? supports) =>
        DepartureAnswer = answered;
    public void HideDeparture() => Calls.Add("stay");

    sealed class Door(UITestHost host, UIPageManager.Page page) : PageDoor(page)
    {
        public override bool Open(PageCall call)
        {
            // A page without a screen is refused and leaves no note. Event dungeons note their
            // parameter instead of the page name, as in "dungeons 5" for a call with 5.
            if (!host.Pages.Contains(Page)) return false;
            host.Calls.Add(Page == UIPageManager.Page.EventDungeon ? $"dungeons {call.Param}" : $"open {Page}");
            return true;
        }

        public override void Close() => host.Calls.Add($"close {Page}");
    }

    bool ILoadGroups.Add(string groupName, string assetBundleName, string assetName, Type assetType) => true;
    ILoadedGroup ILoadGroups.LoadGroupAsync(string groupName) => new LoadedGroup(this);
    bool ILoadGroups.RemoveGroup(string groupName) => true;

    sealed class LoadedGroup(UITestHost host) : ILoadedGroup
    {
        public bool IsDone => true;
        public void Dispose() { }

        /// <summary>
        /// Null comes back when offline, for an unknown bundle and for an asset of another type.
        /// IsOffline is read here, so it also works on groups already loaded.
        /// </summary>
        public T? GetAsset<T>(string assetBundleName, string assetName) where T : class =>
            host.IsOffline ? null : host.Archives.GetValueOrDefault(assetBundleName)?.Get(assetName, typeof(T)) as T;
    }
}
