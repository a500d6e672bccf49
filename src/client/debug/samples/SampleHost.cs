/*
 * Serves as host of the shared interface when samples run without the game. The constructor makes
 * it UIHost.Current and the loader of master data, then sets up the master tables and the
 * language, all before the interface is created. Groups are a mere form: the host is its own
 * loader and loaded group and is done from the start, while GetAsset searches the open archives.
 * Requests to change scenes or start a quest do nothing.
 */
using Ovrane.Localization;
using Tessary.Master;
using Tessary.Resources;
using Vantrel.Assets;

namespace Tessary.UI.Sample;

/// <summary>Stands in for the application where samples run alone: the open archives are all there is.</summary>
sealed class SampleHost : IUIHost, ILoadGroups, ILoadedGroup
{
    readonly UiBuiltInMsgManager messages = new();
    readonly Action backKey;

    /// <summary>Readies what the shared interface needs before it is created.</summary>
    /// <param name="backKey">Gets the back key when no window took it.</param>
    public SampleHost(Action backKey, Language language)
    {
        this.backKey = backKey;
        Scenes.KeepAlive(Application);
        messages.Init();
        UIHost.Current = this;
        // Named as loader before the master set is made and updated, so that groups asked for from
        // then on come from this host.
        MasterSet.LoadGroups = this;
        MasterManager.Instance.Attach(new MasterSet(MasterConst.masterInfos));
        MasterManager.Instance.Update();
        LanguageManager.CreateInstance(Application, this).Setup(Language.ja, language, [Language.ja, Language.en]);
    }

    public SceneObject Application { get; } = new(nameof(SampleHost));
    public ILoadGroups LoadGroups => this;
    public bool IsTutorial => false;
    public bool IsRunningTutorial => false;
    public SceneTypes CurrentSceneType => SceneTypes.Test;
    public Component? CurrentScene => null;
    public IUIPage? CurrentScenePage => null;
    public bool IsDone => true;

    public void OnBackKey() => backKey();
    public string GetUiMsg(UiBuiltInMsg id) => messages.GetUiMsg(id) ?? "";
    public bool TryRegisterReleaseFunction(FuncitonList type) => false;

    public void ShrinkScene(SceneTypes type) { }
    public void PushScene(SceneTypes type, SceneParameters? parameters) { }
    public void StartQuest(int questId) { }

    public void ShowWebPage(string url, UIRect rect, Camera camera, UIRect canvasRect, Action closed) =>
        WebViewManager.Instance.Show(url, rect, camera, canvasRect, closed);

    public void CloseWebPage()
    {
        if (WebViewManager.IsValid) WebViewManager.Instance.Close();
    }

    public bool Add(string groupName, string assetBundleName, string assetName, Type assetType) => true;
    public ILoadedGroup LoadGroupAsync(string groupName) => this;
    public bool RemoveGroup(string groupName) => true;
    /// <summary>
    /// The same object stands for each group, so disposing of one must leave the others usable.
    /// </summary>
    public void Dispose() { }

    /// <summary>Samples lie in an archive of their own, wherever the game would look.</summary>
    public T? GetAsset<T>(string assetBundleName, string assetName) where T : class
    {
        // An archive of the asked name goes first. If it has nothing of that name and type, the
        // asset is looked for by its name alone, and null means that this failed too.
        foreach (var archive in Archives.Open)
            if (archive.Name == assetBundleName && archive.Get(assetName, typeof(T)) is T found) return found;
        return Archives.Get(assetName, typeof(T)) as T;
    }
}
