/*
 * Prepares the result scene, starts its show and leads the player on to the next scene.
 * OnSceneStart sets up the shared page manager, refreshes the friend list, starts the music, ties
 * the buttons to isTapped and builds the QuestOutcome that fills the first page. The first
 * OnUpdate then starts Tell, or leaves at once when there is no outcome. GoNextScene is static and
 * takes the scene as an argument, so it also works where there is no scene to leave.
 */
using Tessary.Tutorial;

namespace Tessary.Scene;

/// <summary>Shows what a quest has brought.</summary>
public sealed partial class BattleResultScene : BaseScene, IUIPage
{
    /// <summary>
    /// The first two are values of the quest's return columns: up to 1 leads home, 3 to the quest
    /// on the area map, any other to its dungeon.
    /// </summary>
    const int ReturnHome = 1, ReturnToQuest = 3, HardDifficulty = 1;

    [Authored] Canvas pageCanvas;
    [Authored("where pages are made")] UIRect pageLayer;
    [Authored("makes way for pages")] SceneObject front;
    [Authored] UIBattleResultTop top;
    [Authored] UIBattleResultUnit growth;
    [Authored("with portraits")] UINotificationMessage limitNotices;
    [Authored("with the skills' icons")] UINotificationMessage skillNotices;
    [Authored] UIProxyButton nextButton;
    [Authored] SceneObject friendOfferTemplate;

    /// <summary>
    /// Null until OnSceneStart has built it, and still null afterwards if a battle has no result.
    /// </summary>
    QuestOutcome? outcome;
    /// <summary>
    /// Keeps OnUpdate from starting the show again on later frames.
    /// </summary>
    bool isShown;

    static CommonUIManager Common => CommonUIManager.Instance;
    static UIPageManager Pages => UIPageManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.BattleResult;

    public override void OnBackKey()
    {
        // An open page takes the back key for itself; otherwise the key counts as a tap and moves
        // the show on.
        if (Pages.GetPageStackCount() > 0) Common.OnClickBackButton();
        else isTapped = true;
    }

    public void Show(bool show) => front.Active = show;

    public void ResumeByBackButton(PageContext context) => Show(true);

    public void Collapse(PageContext context) => Show(false);

    /// <summary>
    /// The result isn't a page to go back from; the way out is GoNextScene.
    /// </summary>
    bool IUIPage.CanHideByBackButton(PageContext context) => false;

    void IUIPage.HideByBackButton(PageContext context) { }

    bool IUIPage.IsTransitionBusy() => false;

    void IUIPage.OnTutorialEvent(TutorialEvent evt) { }

    void IUIPage.OnPageEvent(IUIPageEvent evt) { }

    /// <summary>Leaves for where the quest wants the player to go on.</summary>
    /// <param name="scene">The one to leave; null for none.</param>
    public static void GoNextScene(BaseScene? scene, int questID, bool isClear)
    {
        UIPageManager.Instance.ClearPageStack(false, true);
        var quest = MasterUtil.GetQuestMst(questID);
        // A cleared and a failed quest can lead to different places.
        var place = isClear ? quest.CLEAR_RETURN_SCENE : quest.FAIL_RETURN_SCENE;
        var controller = AppManager.Instance.SceneController;
        controller.ShrinkScene(SceneTypes.Home, null, null, false);
        if (controller.CurrentSceneType != SceneTypes.Home) controller.ClearSceneStack();
        // Takes in 0 as well, so a quest that names no place leads home.
        if (place <= ReturnHome)
        {
            if (scene != null) scene.SceneShrink(SceneTypes.Home);
            else controller.ShrinkScene(SceneTypes.Home, null, null, true);
            return;
        }
        // The number that goes along depends on the kind: the quest's ID with its hard flag, or
        // the dungeon's ID, for which the flag is false.
        AreaMapSceneParameters target = place == ReturnToQuest
            ? new(AreaMapSceneParameters.DispTypes.Quest, questID, quest.DIFFICULTY == HardDifficulty)
            : new(AreaMapSceneParameters.DispTypes.Dungeon, quest.DUNGEON_ID, false);
        if (scene != null) scene.ScenePush(SceneTypes.AreaMap, target);
        else controller.PushScene(SceneTypes.AreaMap, target, null);
    }

    protected override IEnumerator OnSceneStart()
    {
        AppManager.Instance.SetupResources();
        while (!AppManager.Instance.IsSetupResourcesFinished) yield return null;
        Common.ShowCommonUILayer(true);
        // The manager is a shared instance, so it is given this scene's layer and canvas and
        // emptied before the scene is set up as its base page.
        Pages.PageLayer = pageLayer;
        Pages.PageCanvas = pageCanvas;
        Pages.ClearPageStack(false, false);
        Pages.Setup(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
            showHeader = PageContext.ShowMode.Hide,
            showFooter = PageContext.ShowMode.Hide,
            showCommonImmediate = true,
        }, true);
        yield return Pages.LoadBattleResultScenePages();
        // The friends' units may have grown meanwhile.
        yield return ServerCall.SendAlone(new FriendListRequest(1));
        // The player may have left while the request ran; nothing after this may touch sound or
        // pages then.
        if (!Active) yield break;
        // Unloading takes time, and the music is started only when the sound system reports ready
        // again.
        GameSound.UnloadAudio(GameSound.BattleResultUnloadLoadTypes);
        while (!GameSound.IsReady) yield return null;
        if (MasterUtil.GetDefineNumber(DefineMstConst.DEFINE_BGM_RESULT) is { } music) GameSound.PlayBgm((uint)music);
        EnsureFade(GameConst.SceneFadeTime);
        Get<UIMsgTextBinder>()!.Reset();
        nextButton.SetClickCallback(() => isTapped = true);
        // The growth page is a button too, so a tap on it counts like one on the next button.
        growth.Get<UIProxyButton>()!.SetClickCallback(() => isTapped = true);
        // Missing parameters, or those of another type, count as a battle.
        outcome = SceneArgs.Parameters
            is BattleResultSceneParameters { Type: BattleResultSceneParameters.DispTypes.Adv }
            ? QuestOutcome.OfStory()
            : QuestOutcome.OfBattle();
        if (outcome is not null) top.Setup(outcome);
    }

    protected override void OnDispose() => RindleManager.Release();

    protected override void OnUpdate(float elapsedTime)
    {
        // The outcome must be there by the first update: if it is null then, the scene leaves
        // without a show.
        if (isShown) return;
        isShown = true;
        if (outcome is not null) StartRoutine(Tell(outcome));
        else GoNextScene(this, QuestRequest.QuestID, true);
    }
}
