/*
 * Lets the player choose experience materials for the outfit now worn, previews the resulting
 * level and plays the gain after the server accepts it. Each change of a row runs UpdateParams,
 * which adds the chosen experience to Current, shows the result and asks StatusPreview for the
 * values. The decision starts UpdateRequest, which sends the request, empties the rows, plays
 * UpdateDemo and only then takes over the raised outfit. While this runs TapArea is active; that
 * is also the flag that blocks closing.
 */
using Tessary.UI.Calc;
using Vantrel.Skeletal;

namespace Tessary.UI.Unit;

/// <summary>A level, and the experience gathered in it.</summary>
public readonly record struct UnitLevel(int Lv, int Exp)
{
    /// <param name="expMap">From each level to the next.</param>
    public UnitLevel Gain(int gain, int[] expMap, int maxLevel)
    {
        var level = Lv;
        // Level 1 with 50, gaining 300 where the steps cost 100 and 200, starts from 350, pays 100
        // and then 200, and ends at level 3 with 50 left.
        var exp = Exp + gain;
        while (level < maxLevel && exp >= expMap[level - 1]) exp -= expMap[level++ - 1];
        // At the maximum level what is left over is dropped. The level test in the loop also comes
        // before the table lookup, so no step past the maximum is read.
        return new(level, level < maxLevel ? exp : 0);
    }
}

/// <summary>Feeds an outfit experience: shows what the chosen materials will bring, then plays the gain.</summary>
public sealed class UIUnitExpUpPage : UICommonWindow
{
    /// <param name="used">Some were fed while it was open.</param>
    public delegate void ModalCallback(bool used);

    const string SKELETAL_ANIMATION_NAME = "cmn_levelup";
    const uint LevelUpSe = 100680;

    /// <summary>Seconds for a whole level, the least for a part of one, and until a tap skips.</summary>
    const float LevelUpDuration = 0.75f, ShortestDuration = 0.5f, SkipDelay = 0.5f;

    /// <summary>Of the sign that tells a new level.</summary>
    const float JumpDelay = 0.1f, JumpTime = 0.2f, JumpHeight = 20, JumpLanding = 1;

    /// <summary>
    /// Paired with the rows by index, so there must be at least as many ids as rows.
    /// </summary>
    static readonly int[] MaterialItemIds = [400010, 400020, 400030];

    [Authored] Label UnitDressName, GetExpFigure;
    [Authored] UIUnitDressIcon DressIcon;
    [Authored] UIBitmapNumber LvFigure, LvMaxFigure, GetExpNextFigure;
    [Authored] UIRect lvUpArrow, LvUpAnimRoot, ButtonGroup;
    [Authored] UISliceBar GetExpBar;
    [Authored] UIUnitDetailStatusPane Params;
    [Authored] UIUnitExpUpMaterialFrame[] materialFrameList = [];
    [Authored] UIProxyButton DecideButton, CancelButton;
    [Authored("twinkles while there is something to use")] SceneObject DecideButtonAnime;
    [Authored("covers the screen from the decision on")] UIProxyButton TapArea;

    UIUnitData unitData;
    UnitDressInfo dress;
    StatusPreview? preview;
    int[] expMap = [];
    ModalCallback? modalCallback;
    Action? updateCallback;
    SkeletalAnimationController? levelUpAnim;
    bool itemUsed, tapped;

    /// <summary>Where the chosen materials lead; while the gain plays, how far it has come.</summary>
    public UnitLevel Shown { get; private set; }

    /// <summary>
    /// Taken from the stored outfit and not from Shown, so changing a choice starts again from the
    /// real level.
    /// </summary>
    UnitLevel Current => new(dress.Lv, dress.Exp);
    int TotalItemExp => materialFrameList.Sum(static row => row.Exp);
    bool IsFeeding => TapArea.Owner.Active;

    public static bool HasExpUpItem() =>
        Array.Exists(MaterialItemIds, static id => GrowthCosts.Owned(CmnItemType.CmnItemTypeItemMaterial, id) > 0);

    /// <param name="updateCallback">After each gain.</param>
    public void EnterModal(UIUnitData unitData, ModalCallback? modalCallback, Action? updateCallback)
    {
        this.unitData = unitData;
        this.modalCallback = modalCallback;
        this.updateCallback = updateCallback;
        dress = unitData.GetNowDressInfo();
        expMap = UnitUtil.GetUnitExpMap(unitData.nowDressID);
        preview = new();
        this.BindTexts();
        DecideButton.SetClickCallback(() => StartRoutine(UpdateRequest()));
        CancelButton.SetClickCallback(OnCloseCallback);
        TapArea.SetClickCallback(() => tapped = true);
        UnitDressName.Text = UnitLooks.FullName(dress.UnitDressID);
        DressIcon.Setup(new(dress.UnitDressID));
        DressIcon.SetSelectable(false);
        LvMaxFigure.SetText($"/{dress.MaxLv}");
        Params.ShowValues(false);
        // Each row only stores its amount here; the call of UpdateParams at the end draws them
        // all.
        foreach (var (i, row) in materialFrameList.Index()) row.Setup(MaterialItemIds[i], UpdateParams);
        StartModal(Wording.Of(UnitMsg.ExpUp), LayerTypes.High, true);
        UpdateParams();
    }

    public override void OnBackKey() => OnCloseCallback();

    protected override void OnCloseCallback()
    {
        // Closing in the middle of a feed would cut off the routine's steps after the answer, so
        // both ways out are refused until it ends.
        if (IsFeeding) return;
        ExitModal();
        modalCallback?.Invoke(itemUsed);
    }

    protected override void OnUpdate()
    {
        if (preview?.Update() is var (values, gains)) Params.ShowRaised(values, gains);
    }

    protected override void OnDestroyed()
    {
        preview?.Dispose();
        base.OnDestroyed();
    }

    void UpdateParams()
    {
        var gain = TotalItemExp;
        ApplyValues(Current.Gain(gain, expMap, dress.MaxLv), gain);
        // ApplyValues asks only when the level shown changes. After a feed that level is already
        // shown while the stored outfit is new, so without this call the old gains would stay.
        RequireStatus();
        DecideButton.SetDecidable(gain > 0);
        DecideButtonAnime.Active = gain > 0;
        // Once the choice reaches the maximum level, the plus buttons of all rows go off together.
        foreach (var row in materialFrameList) row.ApplyValue(Shown.Lv < dress.MaxLv);
    }

    /// <param name="gain">What is still to come.</param>
    void ApplyValues(UnitLevel level, int gain)
    {
        // Compared before Shown is overwritten; the values depend on the level alone, so
        // experience within one level asks for nothing.
        var isOtherLevel = level.Lv != Shown.Lv;
        Shown = level;
        // Zero stands for the maximum level, where the table is not read, the remaining figure is
        // 0 and the bar is full. Below it, 50 of 200 fills a quarter.
        var need = level.Lv < dress.MaxLv ? expMap[level.Lv - 1] : 0;
        GetExpFigure.ShowNumber(gain);
        GetExpFigure.Color = gain > 0 ? UIConst.UpColor : UIConst.NormalColor;
        LvFigure.SetNumber(level.Lv);
        lvUpArrow.SetShown(level.Lv != dress.Lv);
        GetExpNextFigure.SetNumber(Math.Max(need - level.Exp, 0));
        GetExpBar.fillAmount = need > 0 ? (float)level.Exp / need : 1;
        if (isOtherLevel) RequireStatus();
    }

    void RequireStatus() => preview!.Compare(dress, dress with { Lv = Shown.Lv });

    IEnumerator UpdateRequest()
    {
        // Comes before the request, so no second decision or closing can slip in while the answer
        // is awaited.
        SetFeeding(true);
        var chosen = Array.FindAll(materialFrameList, static row => row.Cnt > 0);
        foreach (var row in chosen) row.PlayIconAnim();
        var call = ServerCall.Send(new UnitTuneRequest(dress.UnitDressID,
            [.. chosen.Select(static row => new ItemParam { itemID = row.ItemId, amount = row.Cnt })]));
        yield return call;

        // Must be read before ConsumeItem, which sets the counts it is summed from back to zero.
        var gain = TotalItemExp;
        // Runs after a failure too: the choice is dropped and the owned amounts are read again.
        ConsumeItem();
        if (call.Succeeded)
        {
            itemUsed = true;
            // Plays from the stored outfit, which therefore still has to hold the old level and is
            // replaced only afterwards.
            yield return UpdateDemo(gain);
            var raised = unitData.GetDressInfo(dress.UnitDressID);
            if (raised.Lv > dress.Lv) GameSound.PlayVoiceTag(dress.UnitDressID, VoiceTag.lvup);
            dress = raised;
            updateCallback?.Invoke();
        }
        SetFeeding(false);
        UpdateParams();
    }

    void ConsumeItem()
    {
        foreach (var row in materialFrameList)
        {
            row.Restore();
            // Keeps the plus buttons off during the play; UpdateParams turns them on again.
            row.ApplyValue(false);
        }
    }

    void SetFeeding(bool isFeeding)
    {
        TapArea.SetShown(isFeeding);
        ButtonGroup.SetShown(!isFeeding);
        // The sign does not exist until the first level-up, so there may be nothing to switch.
        levelUpAnim.IfExists?.Owner.Active = isFeeding;
    }

    /// <summary>Level by level; after a tap the rest comes at once.</summary>
    IEnumerator UpdateDemo(int left)
    {
        var level = Current;
        var totalElapsed = 0f;
        tapped = false;
        while (left > 0 && level.Lv < dress.MaxLv)
        {
            var need = expMap[level.Lv - 1];
            // Cut at the next level, so that one pass of the loop gains one level at most.
            var levelDeltaExp = Math.Min(left, need - level.Exp);
            // With 200 needed, 180 plays for 0.675 seconds; 50 would take 0.1875 and is lengthened
            // to 0.5.
            var duration = Math.Max(LevelUpDuration * levelDeltaExp / need, ShortestDuration);
            for (var time = 0f; time < duration && !tapped; time += Time.Delta)
            {
                var played = (int)(levelDeltaExp * time / duration);
                // Built on the level from the start of the pass, not on the last frame, so
                // rounding down does not add up.
                ApplyValues(level with { Exp = level.Exp + played }, left - played);
                yield return null;
                // Time is counted whether or not there was a tap. A tap at 0.3 seconds is
                // forgotten; one at 0.6 holds, ends this pass and lets the later ones run without
                // waiting.
                tapped &= (totalElapsed += Time.Delta) >= SkipDelay;
            }
            var before = level.Lv;
            // Takes the whole share regardless of the last frame shown, which makes a skipped play
            // end at the same level.
            level = level.Gain(levelDeltaExp, expMap, dress.MaxLv);
            left -= levelDeltaExp;
            if (level.Lv > before) DoLevelUp(level.Lv);
        }
        // Shows the exact end, with nothing left to come even if the maximum level cut the gain
        // short.
        ApplyValues(level, 0);
        for (var time = 0f; time < ShortestDuration; time += Time.Delta) yield return null;
    }

    void DoLevelUp(int level)
    {
        var common = CommonUIManager.Instance;
        // Asked for one level at a time, also after a tap, so no unlock message is lost by
        // skipping.
        foreach (var message in UnitUtil.GetUnlockMessageByLevelUp(dress.UnitDressID, level - 1, level) ?? [])
            common.NotificationMessage!.RegisiterMessage(
                message, Wording.Of(UnitMsg.SeeItsPage), null, null, UINotificationMessage.Point.Center, null);
        if (!tapped) PlayLevelUpEffect();
    }

    void PlayLevelUpEffect()
    {
        GameSound.PlaySe(LevelUpSe);
        // Found at the first level-up and kept for later ones. If it cannot be found the sound has
        // still played, and only the sign is left out.
        if (levelUpAnim == null && CommonUIManager.Instance.GetLocalizeResolvers() is { } marks
            && marks.GetGraphicComponent<SkeletonGraphic>(SKELETAL_ANIMATION_NAME, LvUpAnimRoot) is { } sign)
            levelUpAnim = sign.Owner.GetOrAdd<SkeletalAnimationController>();
        if (levelUpAnim == null) return;
        levelUpAnim.Play(SKELETAL_ANIMATION_NAME, false);
        var mark = levelUpAnim.Transform;
        // The previous jump left the sign at its landing height, so it starts again from zero.
        mark.LocalPosition = default;
        // A pause of 0.1 seconds, 0.1 up to 20 and 0.1 down to 1 make 0.3 seconds in all.
        new Sequence().OwnedBy(mark).AppendPause(JumpDelay)
            .Append(mark.MoveYTo(JumpHeight, JumpTime / 2).With(Ease.OutQuad))
            .Append(mark.MoveYTo(JumpLanding, JumpTime / 2).With(Ease.InQuad));
    }
}
