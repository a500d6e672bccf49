/*
 * Runs the log-in bonus show as one coroutine that starts in CheckLoginBonusReceive. It notes how
 * far each bonus has come, asks the server to update them, and takes those whose progress changed
 * as the ones to present. Each goes through StartLoginBonus on one of two cards used in turn, and
 * the next begins while the last still slides out. Moves are tweens of anchors, measured in whole
 * screens. Init has to come first, because it records the mask's opacity before the show changes
 * it.
 */
using Ovrane.Localization;
using Tessary.UI.Shop;
using Tessary.UI.Unit;

namespace Tessary.UI.LoginBonus;

/// <summary>
/// Fetches the day's log-in bonuses and presents each: its card slides in, a courier runs up and strikes the day open,
/// the present is named and the day stamped.
/// </summary>
public sealed class UILoginBonusManager : Component
{
    /// <summary>
    /// The values are the sound ids themselves; Play casts them for GameSound.
    /// </summary>
    enum LBSE { Ran = 100960, Slash = 100970, Break = 100030, GetItem = 100040, Stamp = 100020 }

    /// <summary>How far a bonus has come.</summary>
    readonly record struct CheckLoginBonusData(int ScheduleId, int LastIndex, int ResetCnt)
    {
        /// <summary>
        /// The record compares by value, so a change in any of the three numbers makes a bonus
        /// count as moved. ResetCnt tells a new round apart even if it stands at the same index as
        /// before.
        /// </summary>
        public static CheckLoginBonusData Of(UserLoginBonusInfo bonus) =>
            new(bonus.LoginBonusScheduleId, bonus.LastIndex, bonus.ResetCnt);
    }

    const string LocalizeResolverBannerName = "LoginBonusBannerImages";
    const string UnitDotAnimeATK = "atk", UnitDotAnimeMoveLeft = "move_left", HitAnime = "hit";
    const int UnitDotAnimeATKStartTime = 30, UnitDressID = 100010;
    const float MoveDuration = 0.6f, AnimeMoveDuration = 1, AttackAnimeDelay = 1, FootstepsFade = 1;

    /// <summary>In screens.</summary>
    static readonly Vector2 Top = Vector2.UnitY, Right = Vector2.UnitX, Center = Vector2.Zero;

    [Authored] Image blackMask;
    [Authored("on the struck day")] SkeletalAnimationController iconFrameAnimeCtrl;
    [Authored] UIRect dialogRoot;
    [Authored("fills the screen, and carries the figure across it")] UIRect animeRoot;
    [Authored("goes to the struck day")] UIRect targetRoot;
    [Authored] UIUnitDot unitDot;
    [Authored] SceneObject DialogTemplate, GetItemDialogTemplate;

    /// <summary>One slides out while the other slides in.</summary>
    readonly UILoginBonusDialog?[] loginBonusDialogs = new UILoginBonusDialog[2];

    Routine? presentation;
    LocalizeResolvers? lrBanner;
    float maskAlpha;

    static DataManager Store => DataManager.Instance;

    public void Init()
    {
        maskAlpha = blackMask.Color.A;
        // Until the template has come, or if there is none, lrBanner is null and SetBanner gives
        // null.
        LanguageManager.Instance.LoadTemplate(LocalizeResolverBannerName,
            template => lrBanner = template == null ? null : template.Get<LocalizeResolvers>());
    }

    /// <summary>Places the language's own picture of that number, if it has one.</summary>
    public Image? SetBanner(int id, Transform parent) =>
        lrBanner == null ? null : lrBanner.GetGraphicComponent<Image>($"{id}", parent);

    /// <param name="callback">When all is over, also when there was nothing to show.</param>
    public void CheckLoginBonusReceive(Action? callback)
    {
        // While a show runs, a further call is ignored and its callback isn't kept.
        if (presentation is { IsDone: false }) return;
        if (Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag < 1) callback?.Invoke();
        else presentation = StartRoutine(OnUpdateLoginBonusRequest(callback));
    }

    /// <summary>Only to look at.</summary>
    public void OpenLoginBonusDialog(int LoginBonusScheduleId, Action? closed = null)
    {
        // Opens a window of its own and leaves the two cards of the show untouched. Without data
        // for the schedule, closed is called at once, so the caller can go on either way.
        if (LoginBonusDataHolder.GetTargetScheduleIdData(LoginBonusScheduleId) is { } bonus)
            this.CopyWindow<UILoginBonusDialog>(DialogTemplate).EnterModal(bonus, closed);
        else closed?.Invoke();
    }

    IEnumerator OnUpdateLoginBonusRequest(Action? endCallback)
    {
        Transform.SetAsLastSibling();
        // On but transparent while the server is asked; StartLoginBonus makes it visible, so the
        // screen doesn't darken when there is nothing to present.
        SetBlackMaskActive(true, visible: false);
        // ToHashSet reads the progress now. Left as a lazy query, it would be read after the
        // reply, and nothing would seem to have moved.
        var checkDatas = Store.UserLoginBonusInfoList.Values.Select(CheckLoginBonusData.Of).ToHashSet();
        unitDot.Create(UnitUtil.GetCharacterId(UnitDressID, 0), null);
        var call = ServerCall.SendAlone(new UpdateLoginBonus());
        // The figure loads while the request is under way, and the show waits for both.
        for (; !call.IsDone || !unitDot.IsReady(); unitDot.UpdateLogic()) yield return null;

        // If schedule 7 was (7, 3, 0) and is now (7, 4, 0), Except keeps it and its id is
        // presented. A schedule that wasn't there before is kept too.
        var loginBonusIds = Store.UserLoginBonusInfoList.Values.Select(CheckLoginBonusData.Of).Except(checkDatas)
            .Select(static moved => moved.ScheduleId).ToList();
        // After a failure the flag stays up, so the next check asks again.
        if (call.Succeeded) Store.OpeCycleHomeUpdate.LoginBonusReceiveFlag = 0;
        // Each is a present by mail.
        Store.OpeCycleHomeUpdate.NoReadMailCnt += loginBonusIds.Count;
        // Ids without data to show are left out here, though they were counted as mail above.
        var bonuses = loginBonusIds.Select(LoginBonusDataHolder.GetTargetScheduleIdData).OfType<UILoginBonusData>();
        Tween? slideOut = null;
        foreach (var (progressIndex, bonus) in bonuses.Index())
        {
            // Bonuses 0, 1, 2 use cards 0, 1, 0. With a single card, setting up the next bonus
            // would change the one still sliding out.
            var dialog = GetDialog(progressIndex % loginBonusDialogs.Length);
            yield return StartLoginBonus(dialog, bonus);
            // Not waited for inside the loop, so the next card comes in meanwhile. Only the last
            // slide is awaited, before EndEvent takes the mask away.
            slideOut = SetAnchorMove(dialog.Owner.Rect, Center, -Top, MoveDuration).OnComplete(dialog.Hide);
        }
        while (slideOut is { IsOver: false }) yield return null;

        EndEvent(endCallback);
    }

    void EndEvent(Action? endCallback)
    {
        // Also gives the mask its own opacity back.
        SetBlackMaskActive(false, visible: true);
        unitDot.Destroy();
        endCallback?.Invoke();
    }

    UILoginBonusDialog GetDialog(int index)
    {
        // A card is made on first need and kept for later shows; one destroyed in the meantime is
        // made anew.
        if (loginBonusDialogs[index] is { Exists: true } made) return made;
        var dialog = DialogTemplate.Copy(dialogRoot).Get<UILoginBonusDialog>()!;
        dialog.BindTexts();
        return loginBonusDialogs[index] = dialog;
    }

    /// <summary>Until the player closes the card.</summary>
    IEnumerator StartLoginBonus(UILoginBonusDialog dialog, UILoginBonusData bonus)
    {
        var isClosed = false;
        SetBlackMaskActive(true, visible: true);
        dialog.Setup(bonus, () => isClosed = true);
        dialog.OnEventStart();
        yield return Await(SetAnchorMove(dialog.Owner.Rect, Top, Center, MoveDuration));
        // The scroll must be over before the strike, since GetItemAnimation reads the day's
        // position once.
        yield return dialog.ScrollTo(bonus.LastIndex);
        // Without such a day the strike, present and stamp are skipped, and the card just waits to
        // be closed.
        if (dialog.GetTargetItem(bonus.LastIndex) is { } day)
        {
            yield return GetItemAnimation(day);
            yield return UnitAttack(day);
            // Not waited for: the courier runs off while the present's window opens.
            UnitAttackEnd();
            yield return ShowGetItemDialog(day.ItemData);
            day.StartStampAnime();
            Play(LBSE.Stamp);
        }
        dialog.OnEventEnd();
        while (!isClosed) yield return null;
        dialog.OnEventStart();
    }

    /// <summary>The courier runs up to the day.</summary>
    IEnumerator GetItemAnimation(UILoginBonusItem day)
    {
        // Ends a run-off from the bonus before, so that its completion can't hide the figure
        // during this run.
        Tweens.Complete(animeRoot);
        // The root is put where Run will end before targetRoot takes the day's position, so that
        // the figure arrives at the day and not beside it.
        SetFixedAnchorMove(animeRoot, Center);
        targetRoot.Position = day.Transform.Position;
        unitDot.Show(true);
        yield return Await(Run(Right, Center));
    }

    IEnumerator UnitAttack(UILoginBonusItem day)
    {
        unitDot.PlayAnime(UnitDotAnimeATK, false, UnitDotAnimeATKStartTime);
        Play(LBSE.Slash);
        day.SetCrystalFrameActive(false);
        iconFrameAnimeCtrl.Begin(HitAnime);
        Play(LBSE.Break);
        yield return Wait.Seconds(AttackAnimeDelay);
    }

    void UnitAttackEnd()
    {
        iconFrameAnimeCtrl.Owner.Active = false;
        // Comes on top of the completion set in Run, which fades the footsteps.
        Run(Center, -Right).OnComplete(() => unitDot.Show(false));
    }

    /// <summary>
    /// Both runs go left: from 1 to 0 on the way in, from 0 to -1 on the way out. Each keeps the
    /// handle of its own footsteps, so that ending one run doesn't silence another.
    /// </summary>
    Tween Run(Vector2 from, Vector2 to)
    {
        unitDot.PlayAnime(UnitDotAnimeMoveLeft, true, 0);
        var ranSeHandle = Play(LBSE.Ran);
        return SetAnchorMove(animeRoot, from, to, AnimeMoveDuration)
            .OnComplete(() => GameSound.StopSe(ranSeHandle, FootstepsFade));
    }

    Operation ShowGetItemDialog(UILoginBonusItemData day)
    {
        Play(LBSE.GetItem);
        var dialog = this.CopyWindow<UILoginBonusGetItemDialog>(GetItemDialogTemplate);
        // Done when the window calls closed from its OnHide, which is what holds back the stamp.
        return Flows.Await(closed => dialog.EnterModal(day, closed));
    }

    void SetBlackMaskActive(bool isActive, bool visible)
    {
        blackMask.Owner.Active = isActive;
        blackMask.Color = blackMask.Color with { A = visible ? maskAlpha : 0 };
    }

    static uint Play(LBSE sound) => GameSound.PlaySe((uint)sound);

    static Tween SetAnchorMove(UIRect target, Vector2 from, Vector2 to, float duration)
    {
        // Set at once, because the tween starts from the anchor that it reads.
        SetFixedAnchorMove(target, from);
        return Tweens.To(() => target.AnchorMin, place => SetFixedAnchorMove(target, place), to, duration)
            .OwnedBy(target);
    }

    /// <summary>
    /// Keeps the rect one parent's size large: (1, 0) spans 1 to 2 across, just off the right edge,
    /// and (0, 0) fills the parent.
    /// </summary>
    static void SetFixedAnchorMove(UIRect target, Vector2 screens)
    {
        target.AnchorMin = screens;
        target.AnchorMax = screens + Vector2.One;
    }

    static IEnumerator Await(Tween tween)
    {
        while (!tween.IsOver) yield return null;
    }
}
