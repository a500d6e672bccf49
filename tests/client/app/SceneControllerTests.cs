/*
 * Checks the stack and the loading of SceneController with probe scenes. A source registered in
 * the constructor builds their templates through Make, and Go performs one change and waits until
 * the target is enabled. The tests then compare the lines in ProbeScene.Told, the stack or the
 * loaded scenes. Told is static, so it is cleared before the application starts.
 */
using static Tessary.SceneTypes;

namespace Vantrel.Tests;

public sealed class SceneControllerTests : ApplicationTest
{
    public SceneControllerTests()
    {
        ProbeScene.Told.Clear();
        Scenes.Sources.Add(static name => name != nameof(Shared) && Enum.TryParse<SceneTypes>(name, out var kind)
            ? Make(kind)
            : null);
        Start();
    }

    static SceneController Controller => Application.SceneController;

    [Fact]
    public void ScenesFollowEachOtherAndComeBack()
    {
        Assert.Equal(Invalid, Controller.CurrentSceneType);
        Go(() => Controller.PushScene(Home, new SceneParameters { Anchor = "gacha" }, null), Home);
        Go(() => Controller.PushScene(AreaMap, null, null), AreaMap);
        Go(() => Controller.PopScene(null, Invalid), Home);
        // Arena replaces Home on the stack, so the next pop empties it and goes to the given
        // Gacha, which isn't on the stack itself: CurrentSceneType is Invalid. A pop from the
        // empty stack then brings Home, recorded as a Push.
        Go(() => Controller.PushSceneWithPop(Arena, null, null), Arena);
        Go(() => Controller.PopScene(null, Gacha), Gacha);
        Assert.Equal(Invalid, Controller.CurrentSceneType);
        Go(() => Controller.PopScene(null, Invalid), Home);
        Assert.Equal(
        [
            "Home by Push gacha", "Home ends", "AreaMap by Push", "AreaMap ends", "Home by Pop", "Home ends",
            "Arena by Push", "Arena ends", "Gacha by Pop", "Gacha ends", "Home by Push",
        ], ProbeScene.Told);
    }

    /// <summary>
    /// The stack starts as Home, AreaMap, Battle. A target on it cuts off what lies above; a target
    /// not on it is pushed when the scene changes and ignored otherwise.
    /// </summary>
    [Theory]
    [InlineData(AreaMap, true, "Home AreaMap")]
    [InlineData(AreaMap, false, "Home AreaMap")]
    [InlineData(Gacha, true, "Home AreaMap Battle Gacha")]
    [InlineData(Gacha, false, "Home AreaMap Battle")]
    public void ShrinkingCutsTheStackBack(SceneTypes to, bool sceneChange, string stack)
    {
        foreach (var kind in new[] { Home, AreaMap, Battle }) Go(() => Controller.PushScene(kind, null, null), kind);
        Controller.ShrinkScene(to, null, null, sceneChange);
        StepUntil(() => Scenes.Active.Name == (sceneChange ? to : Battle).ToString());
        // Reads the stack by taking off the top without a scene change until Invalid shows that it
        // is empty; inserting at 0 puts the bottom scene first.
        var left = new List<SceneTypes>();
        for (; Controller.CurrentSceneType != Invalid; Controller.ShrinkSceneWithPop(Invalid, null, null, false))
            left.Insert(0, Controller.CurrentSceneType);
        Assert.Equal(stack, string.Join(' ', left));
    }

    [Fact]
    public void OverlapsLieOnTheirScene()
    {
        Go(() => Controller.PushScene(Home, null, null), Home);
        var isThere = false;
        Controller.PushSceneByOverlap(Adv, Home, null, null).OnComplete(() => isThere = true);
        StepUntil(() => isThere && Controller.GetEntityScene(Adv) != null);
        // An overlap's name resolves to the scene it lies on, and that one remains the current
        // scene.
        Assert.Equal(Home, Controller.GetSceneTypeByName(nameof(Adv)));
        Assert.Equal(Home, Controller.GetCurrentScene()!.GetSceneType());
        // No step runs between these three calls, so Facility is pushed and taken back within one
        // frame.
        Controller.PushSceneByOverlap(Facility, Home, null, null);
        Controller.PopSceneByOverlapBundle(Home);
        Controller.PopSceneByOverlap();
        StepUntil(() => !Controller.IsLoading());
        Assert.Equal(nameof(Home), Scenes.Get(0).Name);
        Assert.Equal(1, Scenes.Count);
        Assert.Null(Controller.GetEntityScene(Adv));
    }

    [Fact]
    public void ALeavingSceneStandsStill()
    {
        Go(() => Controller.PushScene(Home, null, null), Home);
        var scene = (ProbeScene)Controller.GetCurrentScene()!;
        Step(2);
        // Makes sure the counter runs at all, or the comparison below would prove nothing.
        Assert.True(scene.Updates > 0);
        var updates = scene.Updates;
        // The fade of 0.2 seconds is still going after 10 steps and over by the 14th; until then
        // Home stays current.
        scene.ScenePush(Gacha, faderParam: new FaderParam(0.2f, 1));
        Step(10);
        Assert.Equal((updates, Home), (scene.Updates, Controller.CurrentSceneType));
        Step(4);
        Assert.Equal(Gacha, Controller.CurrentSceneType);
    }

    [Fact]
    public void TheBackKeyReachesASceneOnlyOnceItHasStarted()
    {
        Controller.PushScene(Home, null, null);
        // The scene exists before it is enabled, and the key must have no effect in that gap.
        StepUntil(() => Controller.GetEntityScene(Home) != null);
        UIHost.Current.OnBackKey();
        Assert.DoesNotContain("Home back", ProbeScene.Told);
        StepUntil(() => Controller.GetCurrentScene()!.Enabled);
        UIHost.Current.OnBackKey();
        Assert.Contains("Home back", ProbeScene.Told);
    }

    static void Go(Action change, SceneTypes target)
    {
        change();
        StepUntil(() => Controller.GetEntityScene(target) is { Enabled: true });
    }

    static SceneTemplate Make(SceneTypes kind)
    {
        var root = new SceneObject("Root", live: false);
        root.Add<ProbeScene>().Kind = kind;
        return new SceneTemplate(kind.ToString(), [root]);
    }
}
