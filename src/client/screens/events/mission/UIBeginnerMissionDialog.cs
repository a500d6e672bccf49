/*
 * Shows the beginner's missions as a card of stamps and hands out both the single rewards and the
 * outfit for the whole card. ShowMissions rebuilds the card from the shared mission list on
 * opening and after each reward. A single reward goes through the server, the stamp animation and
 * the reward window before the card is rebuilt. The outfit closes this window, and static methods
 * lead on from there through callbacks, ending in ShowGainedExp, which plays the experience noted
 * when the reply came.
 */
using Tessary.Battle.UI;
using Tessary.UI.Unit;

namespace Tessary.UI.Mission;

/// <summary>A card with a field for each beginner's mission. When all are stamped, it earns an outfit.</summary>
public sealed class UIBeginnerMissionDialog : UICommonWindow
{
    const float DisplayFadeOutTime = 0.5f, WhiteFadeTime = 0.5f, ExpDelay = 0.25f;

    [Authored("in the order of the missions")] UIBeginnerMissionButton[] buttons = [];
    [Authored] SceneObject missionsRoot, completerRoot, inputMask, detailTemplate;
    [Authored] UIProxyButton clearRewardReceiveButton;
    [Authored("wears the reward")] UnitFigure figure;

    List<UIMissionData> missions = [];
    string? completeRewardString;
    int challengeIntId;
    Action? closeCallback;

    static CommonUIManager Common => CommonUIManager.Instance;

    /// <summary>
    /// Parsed anew at each reading, and of use only after SetMasterData has filled the string.
    /// </summary>
    int RewardDress => ItemUtil.getItemParam(completeRewardString).itemID;

    public void EnterModal(int challengeId, Action? closedCallback)
    {
        challengeIntId = challengeId;
        closeCallback = closedCallback;
        // Needs challengeIntId, and has to run before RewardDress is read for the figure.
        SetMasterData();
        clearRewardReceiveButton.SetClickCallback(ClearRewardReceive);
        StartModal(Wording.Of(EventMsg.Missions), LayerTypes.High, true);
        figure.Show(RewardDress);
        ShowMissions();
    }

    public override void OnBackKey()
    {
        // The mask is up from the request to the end of the stamp, and the back key must not close
        // the window in between.
        if (!inputMask.Active) Close();
    }

    protected override void OnHide()
    {
        base.OnHide();
        closeCallback?.Invoke();
    }

    void SetMasterData()
    {
        // If several rows share the challenge's id, the last one counts.
        completeRewardString = MasterUtil.GetChallengeMstsList().FindLast(row => row.CHALLENGE_ID == challengeIntId)
            .REWARDValue();
    }

    void ShowMissions()
    {
        // A copy, so that sorting leaves the shared list as it is. The sorted place ties
        // missions[i] to buttons[i].
        missions = [.. MissionDataHolder.beginnerMissionList];
        missions.Sort(UIMissionUtil.SortListOrderFunc);
        // True for an empty list as well.
        var isAllReceived = missions.TrueForAll(static mission => mission.isReceived);
        completerRoot.Active = isAllReceived;
        missionsRoot.Active = !isAllReceived;
        foreach (var (i, button) in buttons.Index())
        {
            // With 9 buttons and 7 missions, the last two buttons are hidden and not set up.
            button.Owner.Active = i < missions.Count;
            if (i < missions.Count) button.Setup(missions[i], ToDetail, ReceiveReward);
        }
    }

    void ToDetail(UIMissionData mission) => this.CopyWindow<UIMissionDetailDialog>(detailTemplate)
        .EnterModal(Wording.Of(EventMsg.BeginnerDetail), mission, "");

    void ReceiveReward(UIMissionData mission)
    {
        // Asked before sending, so that a reward without room is never requested.
        if (!UIMissionUtil.CheckRoom(mission.reward)) return;
        inputMask.Active = true;
        // Failure lifts the mask here; success leaves it up until the stamp is done.
        ServerCall.Send(this, new ChallengeReward(mission.id, isWhole: false), () => ReceivedMaster(mission),
            () => inputMask.Active = false);
    }

    void ReceivedMaster(UIMissionData mission)
    {
        UISound.Play(SeId.Achieve);
        // The index finds the right button because the list isn't replaced until ShowMissions
        // runs, after the reward window.
        buttons[missions.IndexOf(mission)].PlayClearAnimation(() =>
        {
            inputMask.Active = false;
            UISound.Play(SeId.Receipt);
            UIMissionUtil.OpenGetItemDialog(Wording.Of(EventMsg.BeginnerDone), mission, ShowMissions);
        });
    }

    void ClearRewardReceive()
    {
        if (!UIMissionUtil.CheckRoom(completeRewardString)) return;
        // Team, outfit and ownership are read before sending. Once the reply is in, the outfit may
        // already be among the player's own, and isNew would come out false.
        var before = DataManager.Instance.UserTeamInfo;
        var dress = RewardDress;
        var isNew = !DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList.ContainsKey(dress);
        ServerCall.Send(this, new ChallengeReward(challengeIntId, isWhole: true), () =>
        {
            var now = DataManager.Instance.UserTeamInfo;
            // Only a real gain is noted, with the ranks risen: from rank 4 to 5 gives 1. It is
            // played at the end of either path below.
            if (CommonUtil.GetDeltaExp(now, before) is > 0 and var gained)
                Common.SetExpParam(true, now.Lv - before.Lv, gained, 0);
            // What follows is static and uses only the outfit's id, so it doesn't depend on this
            // window.
            Close();
            if (isNew) PresentDress(dress);
            else TellSubstitute(dress);
        });
    }

    /// <summary>Who has the outfit already gets something else.</summary>
    static void TellSubstitute(int dressId)
    {
        var substitute = MasterUtil.GetUnitDressMst(dressId).DUPLICATE_GET_ITEMValue();
        Common.GetItem().EnterModalGetItem(
            new CmnItemParam { ItemInfo = substitute!, IsShort = true, IsNotHolder = true },
            Wording.Of(EventMsg.BeginnerDone), ShowGainedExp, showIconItemName: false);
    }

    /// <summary>The window is gone by the time that this goes on.</summary>
    static void PresentDress(int dressId)
    {
        Common.HideCommonUI(false, CommonUIManager.ShowMode.All);
        // The page is opened in the fade's callback, so the change happens behind white.
        Common.FadeInColor(WhiteFadeTime, Color.White, () =>
        {
            Common.FadeOut(DisplayFadeOutTime, null);
            UIFirstGetPage.CreateInstance()!.EnterModal(
                CmnItemType.CmnItemTypeUnitDress, dressId, () => ShowDetail(dressId),
                UIPageManager.Instance.PageCanvas!.Camera);
        });
    }

    static void ShowDetail(int dressId)
    {
        Common.FadeOut(WhiteFadeTime, null);
        var unit = UnitDataHolder.GetUnit(MasterUtil.GetUnitDressMst(dressId).UNIT_ID);
        UIPageManager.Instance.SetActivePage(UIPageManager.Page.Other);
        // The outfit is passed too, since the unit alone doesn't tell which one was won.
        UIUnitDetail.CreateInstance()!.EnterModal(unit, UIUnitDetail.ViewMode.Simple, ShowGainedExp, dressId: dressId);
    }

    static void ShowGainedExp()
    {
        if (!Common.IsPlayerExpChanged) return;
        Common.StartGetExpEffect(Common.PlayerRankDiff, Common.PlayerExpDiff, 0, false, ExpDelay);
        // Cleared once played, so that the same gain isn't shown again.
        Common.SetExpParam(false, 0, 0, 0);
    }
}

/// <summary>A field of the beginners' card.</summary>
public sealed class UIBeginnerMissionButton : Component
{
    const string stampAnim = "anim_stamp", flashAnim = "anim_eff";

    [Authored] UIProxyButton button;
    [Authored] Label title;
    [Authored] UIRewardRow reward;
    [Authored] SceneObject canReceiveRoot, receivedRoot;
    [Authored] SkeletalAnimationController anim;

    public void Setup(UIMissionData master, Action<UIMissionData> toDetail, Action<UIMissionData> receive)
    {
        title.SetFitted(master.name);
        reward.Show(ItemUtil.getItemParam(master.reward));
        // A received mission can't be pressed. Otherwise the click itself looks at isClear: a
        // cleared mission asks for its reward, an open one shows its details.
        button.SetSelectable0(!master.isReceived);
        button.SetClickCallback(() => (master.isClear ? receive : toDetail)(master));
        canReceiveRoot.Active = master is { isReceived: false, isClear: true };
        receivedRoot.Active = master.isReceived;
        anim.Owner.Active = false;
    }

    public void PlayClearAnimation(Action endAction) => StartRoutine(Stamp(endAction));

    /// <summary>
    /// Swaps the badge for the stamp. The lasting mark appears between the two animations, so it is
    /// in place when the stamp is hidden, and the callback comes last.
    /// </summary>
    IEnumerator Stamp(Action animEndCallback)
    {
        canReceiveRoot.Active = false;
        anim.Begin(stampAnim);
        while (anim.IsPlaying) yield return null;
        receivedRoot.Active = true;
        anim.Begin(flashAnim);
        while (anim.IsPlaying) yield return null;
        anim.Owner.Active = false;
        animEndCallback();
    }
}
