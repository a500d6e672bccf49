/*
 * Builds the shared interface over the sample world for tests that touch it. The constructor
 * connects the host, archives, master tables and language before it creates CommonUIManager, then
 * steps frames until that is initialized and its common parts are done. Dispose destroys the
 * managers, which are reached statically and would otherwise outlive the test.
 */
using Ovrane.Localization;

namespace Vantrel.Tests;

/// <summary>The shared interface of the sample world, ready to be touched.</summary>
public abstract class SharedUITest : NetTest
{
    protected SharedUITest()
    {
        App = new UITestHost();
        SampleWorld.Open();
        foreach (var name in new[] { "effect", "ui", "lang_ja", "lang_en" })
            App.Archives[name] = SampleWorld.Open(name);
        Scenes.KeepAlive(App.Application);
        UIHost.Current = App;
        UIPageManager.Doors = App.MakeDoors();
        UIPageManager.Road = App;
        new MasterTables().Load();
        LanguageManager.CreateInstance(App.Application, App)
            .Setup(Language.ja, Language.ja, [Language.ja, Language.en]);
        UI = CommonUIManager.Create();
        StepUntil(() => UI.IsInitialized);
        // Called only after the manager reports itself initialized; IsDone is then awaited
        // separately for the parts created here.
        UI.CreateCommonUI();
        StepUntil(UI.IsDone);
        Play = new Player(() => Step());
    }

    private protected UITestHost App { get; }
    protected CommonUIManager UI { get; }
    protected Player Play { get; }

    /// <summary>A button of some scene behind everything, which counts its presses.</summary>
    protected Func<int> PutSceneButton()
    {
        var presses = 0;
        var place = new SceneObject("scene button", UI.GetLayer(LayerTypes.Upper).Owner, rect: true);
        place.Add<Image>();
        place.Add<Tessary.UI.Base.UIProxyButton>().SetClickCallback(() => presses++);
        Play.Step();
        // Returns a reader and not a number, so the caller sees presses made after this method has
        // ended.
        return () => presses;
    }

    public override void Dispose()
    {
        FunctionManager.Destroy();
        UIPageManager.Destroy();
        CommonUIManager.Destroy();
        LanguageManager.Destroy();
        base.Dispose();
    }
}
