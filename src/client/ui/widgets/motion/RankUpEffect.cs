/*
 * Runs the rank-up window from opening to close. EnterModal fills the texts from the team's
 * present level and the one before the rise, then StartEffect hides the parts and queues the timed
 * steps: PlayTitle, the unfolding panel and AskForTap. The screen button stays inactive until
 * AskForTap, and both a tap and the back key end in OnCloseCallback, which reports to the caller
 * and stops the figures.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Common;

/// <summary>
/// Celebrates the player's new rank: the title and the number jump in, then a panel tells what it brings.
/// </summary>
public class RankUpEffect : UICommonWindow
{
    const uint FanfareSe = 100490;
    const float BeforeTitle = 0.25f, BeforePanel = 0.5f, PanelTime = 0.2f, AfterPanel = 0.5f, HintTime = 1;

    [Authored("fills the screen")] UIProxyButton screenBtn;
    [Authored] Label bodyText;
    [Authored("how many friends the player may have")] Label valueText;
    [Authored("how many more that is")] Label valueTextUp;
    [Authored("with the animation \"anim\"")] SkeletonGraphic textSkeletal;
    [Authored("ones and tens, with a skin for each digit and the animation \"rankup\"")]
    SkeletonGraphic[] numberSkeletals = [];
    [Authored] Transform panelRect;
    [Authored("asks for a tap")] SceneObject touchScreenObj;
    [Authored] CanvasGroup tapCanvas;
    [Authored("shown when there is room for more friends")] SceneObject friendUpRoot;

    /// <summary>
    /// Filled by Play and emptied on close, so that closing can stop each figure that was started.
    /// </summary>
    readonly List<SkeletalAnimationController> playing = [];
    Action? closeCallback;

    public static RankUpEffect CreateInstance(SceneObject template) => template.Copy().Get<RankUpEffect>()!;

    /// <param name="upRank">By how many ranks the player has risen.</param>
    public void EnterModal(int upRank, LayerTypes dispLayer, Action? closeCallback)
    {
        this.closeCallback = closeCallback;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        StartModal("", dispLayer, false);
        var team = DataManager.Instance.UserTeamInfo;
        var limit = MasterUtil.GetTeamLvMst(team.Lv).FRIEND_CNT;
        // The level has risen already, so the old limit is found by going back: level 12 after a
        // rise of 2 is compared with level 10.
        var oldLimit = MasterUtil.GetTeamLvMst(team.Lv - upRank).FRIEND_CNT;
        bodyText.Text = Wording.Of(UiMsg.MSG_UI_RANKUP_35000000,
            Wording.Typed(DataManager.Instance.UserInfo.HandleName));
        // The player's own extra places count toward the total but not toward the gain, since they
        // are the same before and after.
        valueText.Text = (limit + team.FriendCntAdd).ToString(CultureInfo.InvariantCulture);
        valueTextUp.Text = Wording.Of(UiMsg.MSG_UI_RANKUP_35000002, limit - oldLimit);
        friendUpRoot.Active = oldLimit < limit;
        StartEffect(team.Lv);
    }

    void StartEffect(int level)
    {
        screenBtn.SetClickCallback(OnCloseCallback);
        // Besides hiding the hint, this switches the screen button off, which is what holds back
        // closing until the sequence is over.
        ShowHint(false);
        // A height of 0 folds the panel flat; the sequence later scales it back to full height.
        panelRect.LocalScale = new Vector3(1, 0, 1);
        textSkeletal.Owner.Active = false;
        foreach (var digit in numberSkeletals) digit.Owner.Active = false;
        new Sequence().OwnedBy(this)
            .AppendPause(BeforeTitle)
            .Append(() => PlayTitle(level))
            .AppendPause(BeforePanel)
            .Append(panelRect.ScaleTo(Vector3.One, PanelTime))
            .AppendPause(AfterPanel)
            .OnComplete(AskForTap);
    }

    void PlayTitle(int level)
    {
        Play(textSkeletal, "anim");
        // Digits come out from the right: 42 gives the skin "2" to the first figure and "4" to the
        // second. Level 7 leaves the tens hidden, and the test for i == 0 still shows a "0" at
        // level 0.
        for (var i = 0; i < numberSkeletals.Length && (i == 0 || level > 0); i++, level /= 10)
        {
            numberSkeletals[i].Skin = (level % 10).ToString(CultureInfo.InvariantCulture);
            Play(numberSkeletals[i], "rankup");
        }
        GameSound.PlaySe(FanfareSe);
    }

    void Play(SkeletonGraphic figure, string animation)
    {
        // StartEffect switched the figure off, so it is switched on before its animation starts.
        figure.Owner.Active = true;
        var controller = figure.Owner.GetOrAdd<SkeletalAnimationController>();
        controller.Play(animation, loop: false);
        playing.Add(controller);
    }

    void AskForTap()
    {
        ShowHint(true);
        // The fade runs back and forth between this starting value and 1, which makes the hint
        // pulse.
        tapCanvas.Alpha = 0;
        tapCanvas.FadeTo(1, HintTime).Looped(mode: LoopMode.BackAndForth);
        CommonUIManager.Instance.SetTouchEnable(true, TouchFlags.GetExp);
    }

    void ShowHint(bool show)
    {
        screenBtn.Owner.Active = show;
        touchScreenObj.Active = show;
    }

    protected override void OnCloseCallback()
    {
        base.OnCloseCallback();
        Callbacks.CallOnce(ref closeCallback);
        foreach (var controller in playing) controller.ForceStop(0);
        playing.Clear();
    }

    /// <summary>Like a tap, so that whoever waits goes on; and as a tap, not before the end.</summary>
    public override void OnBackKey()
    {
        // The button's active state doubles as the mark that the sequence has ended, so no
        // separate flag is kept.
        if (screenBtn.Owner.Active) OnCloseCallback();
    }
}
