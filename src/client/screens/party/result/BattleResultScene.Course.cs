/*
 * Runs the result's show as one coroutine, Tell, whose steps are coroutines that it waits for in
 * turn. The steps share isTapped: buttons and the back key set it, AwaitTap spends it, and a step
 * may leave it set so that the next wait ends at once. A battle goes through rank, growth page,
 * opened limits, newcomer and pure arks, then the friend offer; a story leaves out rank, growth
 * and offer. The order matters, since later steps hide the page that earlier ones have opened. At
 * the end Tell leaves the scene through GoNextScene.
 */
using Tessary.UI.Friend;
using Tessary.UI.Unit;

namespace Tessary.Scene;

/// <summary>What the result tells, one thing after another.</summary>
public sealed partial class BattleResultScene
{
    /// <summary>
    /// Seconds. RankDelay outlasts the 0.9 that the first page's sums take to count up, so the rank
    /// comes after them; NoticeTime is the least time for which notices stay.
    /// </summary>
    const float RankDelay = 1.2f, UncoverTime = 0.4f, NoticeTime = 1.2f;

    /// <summary>The player has asked to go on since the last step began.</summary>
    bool isTapped;

    IEnumerator Tell(QuestOutcome outcome)
    {
        top.Play(outcome);
        if (!outcome.IsStory) yield return ShowRank();
        // No reward's window opens under the new rank.
        top.Get<CanvasGroup>()!.Interactable = true;
        yield return AwaitTap();
        if (!outcome.IsStory) yield return ShowGrowth(outcome);
        yield return ShowOpenedLimits();
        // A tap that ended the last notices is still set and passes straight through here. With no
        // notices, or when they ran out by themselves, the growth page stays until a new tap.
        if (!outcome.IsStory) yield return AwaitTap();
        if (outcome.Newcomer != 0) yield return Welcome(outcome.Newcomer);
        foreach (var arkId in outcome.PureArks) yield return CelebratePurity(arkId);
        nextButton.SetSelectable(false, false);
        if (!outcome.IsStory)
            yield return UIFriendOfferDialog.Offer(friendOfferTemplate, QuestRequest.RainforceFriendID);
        // The steps before this take many frames, so a scene that is no longer active must not
        // move the player on once more.
        if (Active) GoNextScene(this, outcome.Result.QuestId, true);
    }

    IEnumerator AwaitTap(Func<bool>? or = null)
    {
        while (!isTapped && or?.Invoke() != true) yield return null;
        // Spent here, so that one tap ends one wait and doesn't run through the steps after it.
        isTapped = false;
    }

    /// <summary>Who is quicker than the experience misses nothing but the show; a new rank is always told.</summary>
    IEnumerator ShowRank()
    {
        // A tap cuts the delay short but stays set, so without a new rank Tell's next AwaitTap
        // ends at once too.
        for (var waited = 0f; waited < RankDelay && !isTapped; waited += Time.Delta) yield return null;
        var before = DataManager.Instance.BattleSaveInfo.UserTeamInfo;
        var after = DataManager.Instance.UserTeamInfo;
        if (isTapped && before.Lv == after.Lv) yield break;
        var wasTapped = isTapped;
        // The new rank is waited for, so it doesn't queue behind older messages.
        Common.NotificationMessage.IfExists?.Clear();
        CommonUtil.TryLaunchPlayerRankExpSequence(before, after);
        // With a new rank the button is off and the loop below runs until the sequence ends;
        // without one, a tap leaves the loop early.
        nextButton.SetSelectable(before.Lv == after.Lv, true);
        while (Common.IsGetExpProcess && (before.Lv < after.Lv || !isTapped)) yield return null;
        nextButton.SetSelectable(true, true);
        isTapped |= wasTapped;
    }

    /// <summary>A tap skips.</summary>
    IEnumerator ShowGrowth(QuestOutcome outcome)
    {
        top.Owner.Active = false;
        growth.Play(outcome);
        yield return AwaitTap(() => growth.IsFinished);
        // The wait ended by a tap and not by the panels, so they are brought to their final state
        // before skills are announced.
        if (!growth.IsFinished) growth.Skip();
        foreach (var skill in outcome.MasteredSkills())
        {
            skillNotices.RegisiterMessage("",
                item => item.Get<UIUnitSkillNoticeItem>()!.Setup(skill, skill.ListName, true),
                null, UINotificationMessage.Point.Top, null);
        }
        if (skillNotices.IsBusy) yield return AwaitNotices(skillNotices);
    }

    IEnumerator Welcome(int dressId)
    {
        if (UIFirstGetPage.CreateInstance() is not { } page) yield break;
        page.EnterModal(CmnItemType.CmnItemTypeUnitDress, dressId, () =>
        {
            growth.Owner.Active = false;
            var unit = UnitDataHolder.GetUnit(MasterUtil.GetUnitDressMst(dressId).UNIT_ID);
            if (UIUnitDetail.CreateInstance() is { } details)
                details.EnterModal(unit, UIUnitDetail.ViewMode.Simple, dressId: dressId);
            Common.FadeOut(UncoverTime, null);
        }, pageCanvas.Camera);
        while (Pages.GetPageStackCount() > 0) yield return null;
        isTapped = false;
    }

    /// <summary>The ark's page opens and closes under the cover.</summary>
    IEnumerator CelebratePurity(int arkId)
    {
        if (ArkDataHolder.GetData(arkId) is not { } ark) yield break;
        if (UIArkDetail.CreateInstance() is not { } page) yield break;
        // Turned false by the page's own callback. The fade alone can't tell when the page is
        // done, so the loop below waits for both.
        var isAway = true;
        Common.FadeIn(UncoverTime,
            () =>
            {
                growth.Owner.Active = false;
                page.EnterModal(ark, UIArkDetail.ViewMode.Simple, true, () => isAway = false);
            }, null, false);
        while (isAway || Common.IsFadeActive()) yield return null;
        Common.FadeOut(UncoverTime, null);
        isTapped = false;
    }

    /// <summary>Of the outfits that the player has.</summary>
    IEnumerator ShowOpenedLimits()
    {
        if (!UIUnitLimitbreakChecker.CheckStorySwitchUpdate(out var changes)) yield break;
        var owned = DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList;
        // A dress may be listed more than once or not be owned; each owned one gets one notice,
        // and only if its limit is open after the change.
        foreach (var dressId in changes.Where(static change => change.after)
            .Select(static change => change.unitDressId).Distinct().Where(owned.ContainsKey))
        {
            var name = MasterUtil.GetUnitDressMst(dressId).NAME_FULLValue();
            limitNotices.RegisiterMessage("",
                item => item.Get<UIUnitDressNoticeItem>()!.Setup(dressId, Wording.Of(QuestMsg.LimitOpened, name)),
                null, UINotificationMessage.Point.Top, null);
        }
        yield return AwaitNotices(limitNotices);
    }

    /// <summary>
    /// The first one is always seen, however quickly the player taps. A tap that ends them also goes on.
    /// </summary>
    IEnumerator AwaitNotices(UINotificationMessage notices)
    {
        // Taps don't end this loop, but an empty queue does, so calling without notices costs no
        // time.
        for (var shown = 0f; shown < NoticeTime && notices.IsBusy; shown += Time.Delta) yield return null;
        // Taps from the first moments are dropped. One that ends the next loop is kept on purpose,
        // for the caller's next AwaitTap.
        isTapped = false;
        while (!isTapped && notices.IsBusy) yield return null;
        notices.Stop();
    }
}
