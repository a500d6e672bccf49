/*
 * Shows the result page after an arena battle and leads back to the arena. OnSceneStart finds the
 * page under its layer, makes this scene the root of the page stack and waits for connections and
 * sound; only then is the page stepped each frame. The back button and ReturnToArena take the same
 * way out, through LeaveBy of the base class.
 */
using Tessary.UI.Arena;

namespace Tessary.Scene;

/// <summary>After a battle of the arena.</summary>
public sealed class ArenaResultScene : ArenaPageScene
{
    [Authored("the page")] SceneObject ArenaResultLayer;
    [Authored("stands in the title bar")] UIRect title;

    UIArenaResultTop arenaResultTop;
    /// <summary>
    /// Set at the end of OnSceneStart. Updates may come earlier, when the page is not found yet or
    /// its data is still on the way.
    /// </summary>
    bool isStarted;

    protected override SceneObject Layer => ArenaResultLayer;

    public override SceneTypes GetSceneType() => SceneTypes.ArenaResult;

    public override void HideByBackButton(PageContext context) => ReturnToArena();

    /// <summary>Not while the screen is changing or something is being sent.</summary>
    public void ReturnToArena()
    {
        if (Common.IsFadeActive() || ConnectManager.IsAwaited) return;
        // The callback runs when the screen is covered, the pending changes are sent and the page
        // stack is cleared, so the scenes change out of sight.
        LeaveBy(() =>
        {
            Controller.ShrinkScene(SceneTypes.Home, null, null, false);
            ScenePush(SceneTypes.Arena, null, new(1.5f, 0));
        });
    }

    protected override IEnumerator OnSceneStart()
    {
        // Inactive objects are searched too, as the layer may still be hidden at this point.
        arenaResultTop = Layer.GetBelow<UIArenaResultTop>(includeInactive: true)!;
        if (arenaResultTop == null) throw new InvalidOperationException("The arena's result has no page.");
        Common.BgScreen.Enable = true;
        Common.ShowCommonUILayer(true);
        Common.HideCommonUI(true, CommonUIManager.ShowMode.All);
        Common.ShowBackButton(false, true);
        BecomeRoot(new()
        {
            showTitle = PageContext.ShowMode.Show,
            titleImg = title,
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Hide,
            showFooter = PageContext.ShowMode.Hide,
        });
        arenaResultTop.Setup(this);
        while (ConnectManager.IsAtWork || !GameSound.IsReady) yield return null;
        // Only a win starts the result music here, and PlayMusic stays silent if the define holds
        // no number.
        if (arenaResultTop.IsWin) PlayMusic(DefineMstConst.DEFINE_BGM_RESULT);
        isStarted = true;
        EnsureFade(GameConst.SceneFadeTime);
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        RindleManager.Release();
        // The title bar has taken it over, and would keep it.
        Destroy(title.Owner);
    }

    protected override void OnUpdate(float elapsedTime)
    {
        base.OnUpdate(elapsedTime);
        if (isStarted) arenaResultTop.UpdateLogic();
    }
}
