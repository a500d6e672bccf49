/*
 * Prepares a terrain display and forwards the battle's calls to the terrainFx of its kind. Setup
 * picks the items to show, creates their figures from a template when first needed, and starts
 * loading pictures and sounds. The caller polls IsLoaded, which deactivates the object and resets
 * the terrain once the pictures have come, and only then should ShowEffect or ShowFinally be
 * called. UseTimer sets the time limit for both this panel and terrainFx. The sequence itself
 * lives in the other half of the class.
 */
using static Tessary.Battle.UI.UITerrainFxResist;

namespace Tessary.Battle.UI;

/// <summary>Announces a terrain with what the party brought against it, and stays as a panel with the clock.</summary>
public partial class UITerrainFx : Component, ITerrainDisplay
{
    const int MaxEffectItems = 2;

    static readonly Color summaryColor = Color.Red, summaryInvalidColor = HudUtil.Grey(0.5f);

    [Authored] ClipPlayer anim;
    [Authored("draws this kind of terrain")] TerrainFxBase terrainFx;
    [Authored("holds the items' figures")] UIRect effLayer;
    [Authored("all that goes when the announcement is over")] CanvasGroup effGroup;
    [Authored("moves down on tall screens", Optional = true)] UIRect? panelBaseGroup;
    [Authored("what stays")] UIRect panelGroup;
    [Authored("its children show only with a summary")] UIRect summaryGroup;
    [Authored("its children show only with a time limit")] UIRect timeGroup;
    [Authored] Label summaryText;
    [Authored] PopupTime popupTime;
    [Authored] UIMsgTextBinder uiMsg;
    [Authored("where the main clip goes on without a summary; 0 to play all of it")] float noSummarySkipTime = 1;
    [Authored] bool hasSummary = true;
    [Authored("plays the hiding clip even if the main one has not told its pause")] bool forceStartHide;

    /// <summary>
    /// Created once and reused by later setups. The first serves both the cancelling and the
    /// softening item, the second the items that add time.
    /// </summary>
    UITerrainFxResist? resistSkeletal, effSkeletal;
    int[] effParams = [];
    bool hasLimitTime, hasInvalid, hasReduction, hasEffect, isLoading, shouldBeLoadSe;

    public ITimerDisplay? Timer => terrainFx.TimerUI;

    public void Setup(TerrainItems items, SceneObject? mark)
    {
        // A cancelling item wins: the softening item and those that add time are then not shown at
        // all.
        if (items.Cancelling is { } invalidItem) Setup(invalidItem, mark);
        else Setup(items.Softening, items.ForTime, items.Seconds, mark);
    }

    public void SetSummaryText(string? text)
    {
        summaryText.Text = text ?? "";
        summaryText.SetShown(!string.IsNullOrEmpty(text));
    }

    /// <summary>For a party that has the item which makes the terrain harmless.</summary>
    public void Setup(UIItemData? invalidItem, SceneObject? template)
    {
        hasReduction = hasEffect = false;
        hasInvalid = ShowsItem(invalidItem, ResistType.Invalid, template);
        SetupCommon();
    }

    /// <param name="effParams">What each of the effect items brings.</param>
    public void Setup(UIItemData? reductionItem, UIItemData[]? effItems, int[]? effParams, SceneObject? template)
    {
        hasInvalid = hasEffect = false;
        // Null becomes empty, so popups raised by the figure are ignored.
        this.effParams = effParams ?? [];
        hasReduction = ShowsItem(reductionItem, ResistType.Resist, template);
        if (effItems is { Length: > 0 } && template != null)
        {
            if (effSkeletal == null) effSkeletal = Create(template);
            // Drops the items of an earlier setup, so it must come before AddItem.
            effSkeletal.Init(ResistType.Effect, OnFinishEffectAnim);
            foreach (var item in effItems.Take(MaxEffectItems)) effSkeletal.AddItem(item);
            hasEffect = isLoading = true;
        }
        SetupCommon();
    }

    public bool IsLoaded()
    {
        if (isLoading)
        {
            // A figure that was never created holds nothing up.
            if ((resistSkeletal != null && !resistSkeletal.IsLoaded())
                || (effSkeletal != null && !effSkeletal.IsLoaded()))
                return false;
            // The object was active for loading; it now stays off until it is shown. The flag
            // falls too, so this happens once per loading.
            isLoading = Owner.Active = false;
            terrainFx.Reset();
        }
        // Can only clear the flag. Once the sounds are ready it stays false until RequestSounds
        // raises it again.
        shouldBeLoadSe &= !GameSound.IsReady;
        return !shouldBeLoadSe;
    }

    public void UseTimer(bool useTimer)
    {
        terrainFx.UseTimer = hasLimitTime = useTimer;
        ShowChildren(timeGroup, useTimer);
    }

    public bool ShouldBeKeepShow() => terrainFx.ShouldBeKeepShow();

    public void ChangeOperationUnit(BattleUnit unit) => terrainFx.ChangeOperationUnit(unit);

    public void Hide() => Owner.Active = false;

    protected override void OnCreated()
    {
        uiMsg.Reset();
        terrainFx.Setup();
        RequestSounds(terrainFx.seIds);
        if (panelBaseGroup == null) return;
        // Screen height in reference units, taken from the safe area when that starts above 0.
        // With a reference of 1000 by 2000, a screen 500 wide and 1100 high gives 2200, and the
        // panel moves by (2000 - 2200) / 2 = -100.
        var height =
            (Screen.SafeArea.YMin > 0 ? Screen.SafeArea.Height : Screen.Height) * Screen.ReferenceWidth / Screen.Width;
        if (height > Screen.ReferenceHeight)
            panelBaseGroup.AnchoredPosition = new Vector2(0, (Screen.ReferenceHeight - height) / 2);
    }

    bool ShowsItem(UIItemData? item, ResistType type, SceneObject? template)
    {
        // An id of 0 counts as no item. Without a template there is no figure to show it in, so
        // the terrain is treated as if the party had brought nothing.
        if (item is null || item.id == 0 || template == null) return false;
        if (resistSkeletal == null) resistSkeletal = Create(template);
        resistSkeletal.Init(type, OnFinishResistAnim);
        resistSkeletal.AddItem(item);
        return isLoading = true;
    }

    UITerrainFxResist Create(SceneObject template)
    {
        // The template must carry a UITerrainFxResist, as the result is used without a check.
        var made = template.Copy(effLayer).Get<UITerrainFxResist>()!;
        made.SetShown(false);
        RequestSounds(made.seIds);
        return made;
    }

    void RequestSounds(int[] seIds)
    {
        foreach (var id in seIds) GameSound.RequestLoadAudio((uint)id);
        // Adds to requests still pending, so an empty list never cancels the wait for another's
        // sounds.
        shouldBeLoadSe |= seIds.Length > 0;
    }

    void SetupCommon()
    {
        effGroup.SetShown(true);
        panelGroup.SetShown(true);
        summaryText.Color = summaryColor;
        terrainFx.hasInvalid = hasInvalid;
        // Lets the terrain's own clip trigger the hiding here through EventStartHide.
        terrainFx.hideCallback = EventHide;
        // While pictures load, IsLoaded does this reset when they have arrived.
        if (!isLoading) terrainFx.Reset();
        ShowChildren(summaryGroup, hasSummary);
        ShowChildren(timeGroup, hasLimitTime);
    }

    static void ShowChildren(Transform group, bool shown)
    {
        foreach (var child in group.Children) child.SetShown(shown);
    }
}
