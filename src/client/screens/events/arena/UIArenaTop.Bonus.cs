/*
 * Runs the daily chest of the arena's first page. SetupDailyBonus draws stars, texts and effects
 * from today's entry in DataManager, and a click on the chest either lists its rewards or asks the
 * server for them. When the server agrees, OpenChest draws the new state, plays the opening and
 * then lists what was won. Requests and the isRequesting lock are shared with the rest of the
 * class, and the two static helpers for the bags and the reward list are open to other pages.
 */
using Tessary.UI.Unit;

namespace Tessary.UI.Arena;

// A star for each win of the day, and the chest that all of them open.
public sealed partial class UIArenaTop
{
    const string BonusTreasureAnimName = "anim", BonusTreasureFlashEffectName = "cmn_burst_1_rp";
    const string BonusTreasureBoxEffectName = "anim_treasure", BonusTreasureStarEffectName = "anim_star3";
    const string BonusTreasureEffectName = "cmn_treasurechest_eff", PointLimitKey = "DAILY_ATK_ARENA_POINT_LIMIT";
    const float OpeningTime = 1;

    /// <summary>
    /// The length of this array is the number of wins that the chest needs, so adding a star in the
    /// scene raises the price.
    /// </summary>
    [Authored("as many as the chest needs")] ChangeSpriteImage[] WinStars = [];
    [Authored] Label RequireNextBonusText, LimitBonusText, DailyArenaPointText;
    [Authored] UIProxyButton bonusButton;
    [Authored] SkeletalAnimationController bonusTreasureAnim, bonusEffectFlash, bonusEffectBox, bonusTreasureEffect;
    [Authored] SkeletalAnimationController[] bonusEffectStars = [];
    [Authored] SceneObject itemListDialogTemplate;

    static UserArenaDailyBonusInfo Today => Store.UserArenaDailyBonusInfoList.FirstOrDefault();

    /// <summary>0 in a league without a chest.</summary>
    static int DailyBonusId => Today.ArenaDailyBonusId != 0
        ? Today.ArenaDailyBonusId
        : MasterUtil.GetArenaDailyBonusMstList(Store.UserArenaInfo.arena_league_id).FirstOrDefault()
            .ARENA_DAILY_BONUS_ID;

    /// <summary>
    /// Wins beyond the number of stars still count, and a chest that was taken is never receivable.
    /// </summary>
    bool IsDailyBonusReceivable => Today.ArenaDailyBonusAchieved != 1 && Today.ArenaDailyWinPoint >= WinStars.Length;

    /// <summary>All of it fits into the bags.</summary>
    public static bool CheckItemReceivable(int dailyBonusId) =>
        !Array.Exists(RewardsOf(dailyBonusId), static reward => CommonUtil.CheckPossesionOverflow(reward, -1));

    public static UICmnItemListDialog CreateItemListDialog(
        int dailyBonusId, string title, string desc, SceneObject template, Action? callback)
    {
        var dialog = UICmnItemListDialog.CreateInstance(template)!;
        dialog.EnterModal(new()
        {
            titleMessage = title, descMessage = desc, itemParams = RewardsOf(dailyBonusId), closeCallback = callback,
        });
        return dialog;
    }

    /// <summary>
    /// A bonus without readable rewards gives an empty list, which CheckItemReceivable takes as
    /// fitting.
    /// </summary>
    static ItemParam[] RewardsOf(int dailyBonusId) =>
        ItemUtil.GetItemParams(MasterUtil.GetArenaDailyBonusMst(dailyBonusId).ARENA_DAILY_BONUS_REWARDValue()) ?? [];

    void SetupDailyBonus()
    {
        var wins = Today.ArenaDailyWinPoint;
        var isTaken = Today.ArenaDailyBonusAchieved == 1;
        var isWaiting = IsDailyBonusReceivable;
        // With 3 wins and 5 stars, the first three get sprite 1 and the other two sprite 0.
        foreach (var (i, star) in WinStars.Index()) star.SetImageSprite(i < wins ? 1 : 0);
        DailyArenaPointText.Text = Wording.Of(
            ArenaMsg.DailyPoints, Today.ArenaDailyAtkPoint, MasterUtil.GetArenaDefineMstValue(PointLimitKey));
        // The order decides: a taken chest comes first, then one that waits. Only in the last case
        // are wins missing, such as 5 - 3 = 2, so the number is always above zero.
        RequireNextBonusText.Text = isTaken ? Wording.Of(ArenaMsg.BonusTaken)
            : isWaiting ? Wording.Of(ArenaMsg.BonusWaits)
            : Wording.Of(ArenaMsg.WinsToBonus, WinStars.Length - wins);
        var dayEnd = MasterUtil.GetDefineMstValue(DefineMstConst.DEFINE_SWITCHING_TIME_OF_THE_DAY);
        LimitBonusText.ShowText(isWaiting ? Wording.Of(ArenaMsg.BonusLimit, dayEnd) : null);
        // It can be pressed before the wins are complete too, because a click then shows what the
        // chest holds.
        bonusButton.SetSelectable0(!isTaken && DailyBonusId != 0);
        if (isTaken) bonusTreasureAnim.Begin(BonusTreasureAnimName);
        Loop(bonusEffectFlash, BonusTreasureFlashEffectName);
        Loop(bonusEffectBox, BonusTreasureBoxEffectName);
        foreach (var star in bonusEffectStars) Loop(star, BonusTreasureStarEffectName);

        void Loop(SkeletalAnimationController effect, string animation)
        {
            // The effects run only while the chest waits, and are hidden again as soon as it is
            // taken.
            if (isWaiting) effect.Begin(animation, loop: true);
            else effect.Owner.Active = false;
        }
    }

    void OnClickBonus()
    {
        var id = DailyBonusId;
        // Only a chest that is earned and fits into the bags is requested. The other two cases
        // open the same list under different titles, and the chest stays as it is.
        if (!IsDailyBonusReceivable) ListRewards(id, ArenaMsg.RewardsTitle, ArenaMsg.RewardsText);
        else if (!CheckItemReceivable(id)) ListRewards(id, ArenaMsg.BagsFullTitle, ArenaMsg.BagsFull);
        else DailyBonusReceiveRequest(id);
    }

    void DailyBonusReceiveRequest(int id) => Request(new ArenaDailyBonusReceive(id), () => OpenChest(id));

    void OpenChest(int id)
    {
        // Reads today's entry again, so it must run after the server's answer.
        SetupDailyBonus();
        bonusTreasureEffect.Begin(BonusTreasureEffectName);
        ArenaCosts.ShowZel(RequireZelValueText);
        UISound.Play(SeId.Achieve);
        // Request has cleared the lock just before calling this. Setting it again holds back the
        // buttons and the day's refresh until the list opens a second later.
        isRequesting = true;
        Tweens.After(OpeningTime, () =>
        {
            isRequesting = false;
            ListRewards(id, ArenaMsg.BonusTitle, ArenaMsg.BonusText);
        }).OwnedBy(this);
    }

    void ListRewards(int id, int title, int text) => WindowOwner.Keep(this,
        CreateItemListDialog(id, Wording.Of(title), Wording.Of(text), itemListDialogTemplate, null));
}
