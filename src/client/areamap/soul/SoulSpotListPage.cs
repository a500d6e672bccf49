/*
 * Lists the player's soul spots under the two tank figures and passes taps on to the map scene or
 * the server. StartModal activates the page, registers it and builds the rows; EndModal undoes
 * this and runs its callback once the popup is hidden. A harvest goes through Harvest, and its
 * answer updates the map, starts the flights and lets the rows count down. OnUpdate compares the
 * tanks with those last shown, so the figures follow a change from any source.
 */
using Tessary.Scene;
using Tessary.UI.AreaMap;

namespace Tessary.AreaMap;

/// <summary>The player's soul spots, to harvest, raise or look for, below the two tanks.</summary>
public sealed class SoulSpotListPage : UISingletonPageBase<SoulSpotListPage>
{
    const float duration = 0.5f;
    const int RowsInSight = 2;

    [Authored("blue and red")] Label[] soulFigures = [];
    [Authored("blue and red")] UIRect[] possessionIcons = [];
    [Authored("to the tanks")] UIPlusButton ExpandButton;
    [Authored] UIItemGrid soulSpotPanelList;
    [Authored("all at once")] UIProxyButton harvestButton;
    [Authored] UIProxyButton CancelButton;
    [Authored] AreaMapScene areaMapScene;
    [Authored] UIPopupAnimation popup;
    [Authored("makes way for that of the tanks")] SceneObject Window;
    [Authored] SoulSpotGet spotGet;

    readonly int[] shownSouls = new int[2];
    readonly List<UISoulSpotPanel> rows = [];
    (SoulTank Blue, SoulTank Red) tanks;
    Action<int> callbackMoveSoulSpot;

    static HeaderRenderer? Header => CommonUIManager.Instance.HeaderRenderer;

    /// <param name="move">Called with a spot's id when the page has closed to look for it.</param>
    public void StartModal(Action<int> move)
    {
        // A second call while the page is open is ignored and leaves the first callback in place.
        if (Owner.Active) return;
        callbackMoveSoulSpot = move;
        Owner.Active = true;
        Init();
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            keepPreviousPage = true,
            showTitle = PageContext.ShowMode.Hide,
            showSubText = PageContext.ShowMode.Hide,
            showBackButton = PageContext.ShowMode.Hide,
        });
        SetSoulSpotPanelList();
        // The blocker is on while the popup moves and is lifted when it has been shown; EndModal
        // puts it on again for the way out.
        SetActiveLocalBlocker(true);
        popup.Show(() => SetActiveLocalBlocker(false));
    }

    public override bool CanHideByBackButton(PageContext context) => !popup.IsBusy;

    public override void HideByBackButton(PageContext context) => OnClickCancel();

    public override bool IsTransitionBusy() => popup.IsBusy;

    public void OnClickCancel() => EndModal(null);

    /// <summary>
    /// The move waits until the page is hidden, so the map's glide doesn't start beneath it.
    /// </summary>
    public void OnClickMove(int soulSpotId) => EndModal(() => callbackMoveSoulSpot(soulSpotId));

    /// <summary>
    /// The list is built anew once the player has the level, which brings in the row's new figures.
    /// </summary>
    public void OnClickEnhance(int soulSpotId) => areaMapScene.Reinforce(soulSpotId, SetSoulSpotPanelList);

    public void OnClickHarvest(UISoulSpotPanel row) =>
        Harvest(new SoulSpotHarvestRequest(SoulHarvestType.SoulHarvestTypeSingle, row.SoulSpotID), [row.SoulType],
            row.Icon);

    public void OnClickSoulTankEnhance() => Header.IfExists?.OnClickSoulTankEnhance();

    /// <summary>Harvesting all spots would fill a tank; the player is offered a larger one.</summary>
    public bool IsGetToMaxTank() => ((SoulType[])[SoulType.SoulTypeBlue, SoulType.SoulTypeRed]).Any(kind =>
        areaMapScene.IsGetToMaxTank(kind, rows.Sum(row => row.SoulType == kind ? row.CalcAccumrateSoul() : 0)));

    protected override void OnInit()
    {
        Get<UIMsgTextBinder>()!.Reset();
        CancelButton.SetClickCallback(OnClickCancel);
        harvestButton.SetClickCallback(OnClickHarvestMulti);
        ExpandButton.Setup(true, OnClickSoulTankEnhance, true);
        soulSpotPanelList.TouchEvent = TouchEvent;
        soulSpotPanelList.ListEmptyPlateMessageID = MapMsg.NoSpots;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Left alone while the popup is moving. After that the window is hidden for as long as the
        // header's tank upgrade is open, and comes back by itself.
        if (!popup.IsBusy) Window.Active = Header == null || !Header.IsUpgrading;
        var hasSouls = rows.Exists(static row => !row.IsNone);
        // Rows fill while the page is open, so the button can become selectable without any tap.
        // It is set only when the answer changes.
        if (hasSouls != harvestButton.IsSelectable()) harvestButton.SetSelectable(hasSouls, true);
        if (tanks != (SoulTank.Of(SoulType.SoulTypeBlue), SoulTank.Of(SoulType.SoulTypeRed))) SetSoulInfo(duration);
    }

    void EndModal(Action? closed)
    {
        UIPageManager.Instance.RemovePage(this);
        SetActiveLocalBlocker(true);
        popup.Hide(() =>
        {
            Owner.Active = false;
            closed?.Invoke();
        });
    }

    void SetSoulSpotPanelList()
    {
        SetSoulInfo(0);
        // Emptied before the grid is filled, because the callback below collects the rows of this
        // build.
        rows.Clear();
        // Ids are sorted as text, not as numbers: 10 comes before 9.
        var spots = DataManager.Instance.UserItem.SoulSpotInfoList.Keys
            .OrderBy(static id => id.ToString(CultureInfo.InvariantCulture), StringComparer.Ordinal);
        soulSpotPanelList.CreateItems([.. spots.Cast<object>()], (renderer, _, id) =>
        {
            var row = (UISoulSpotPanel)renderer;
            row.Setup((int)id!, this);
            // A renderer may be handed in more than once; a double entry would count its spot
            // twice in the sum for the tanks.
            if (!rows.Contains(row)) rows.Add(row);
        });
        soulSpotPanelList.LayoutItems();
        soulSpotPanelList.SetVerticalScrollBarActive(rows.Count > RowsInSight);
    }

    /// <summary>Counts to what the tanks hold now.</summary>
    void SetSoulInfo(float seconds)
    {
        // Stored first, so that OnUpdate finds no difference in the next frame and doesn't start
        // the count again.
        tanks = (SoulTank.Of(SoulType.SoulTypeBlue), SoulTank.Of(SoulType.SoulTypeRed));
        foreach (var tank in (ReadOnlySpan<SoulTank>)[tanks.Blue, tanks.Red])
        {
            var kind = tank.Type.Index();
            var figure = soulFigures[kind];
            // Ends a count still running on this figure, as two would write to it in turn. The new
            // one starts from shownSouls, the number on display: cut off at 40 on the way to 50,
            // it goes on from 40.
            Tweens.Kill(figure);
            if (seconds > 0) Tweens.To(() => shownSouls[kind], Show, tank.Amount, seconds).OwnedBy(figure);
            else Show(tank.Amount);

            void Show(int amount)
            {
                shownSouls[kind] = amount;
                var color = amount >= tank.Capacity ? UIConst.AlertColorStr : UIConst.NormalColorStr;
                figure.Text = Wording.Of(MapMsg.InTank, color, amount, tank.Capacity);
            }
        }
    }

    void OnClickHarvestMulti()
    {
        // What a full tank can't take would be lost.
        if (areaMapScene.IsMaxTank(SoulType.SoulTypeBlue) || areaMapScene.IsMaxTank(SoulType.SoulTypeRed)) return;
        // Distinct gives one flight per colour, not per spot: three blue rows and one red with
        // souls make two flights. Only this harvest closes the page when refused.
        Harvest(new SoulSpotHarvestRequest(SoulHarvestType.SoulHarvestTypeMulti),
            [.. rows.Where(static row => !row.IsNone).Select(static row => row.SoulType).Distinct()],
            harvestButton.Transform, refused: OnClickCancel);
    }

    void Harvest(SoulSpotHarvestRequest request, SoulType[] kinds, Transform from, Action? refused = null)
    {
        // Stops at the first full tank, whose check has then already opened the offer, so no
        // second one appears.
        if (kinds.Any(areaMapScene.IsMaxTank)) return;
        ServerCall.Send(this, request, () => UpdateFinishSoulSpotHarvest(kinds, from), refused);
    }

    void UpdateFinishSoulSpotHarvest(SoulType[] kinds, Transform from)
    {
        // The map's spots are brought up to date along with the list, since the harvest has
        // changed records that both show.
        areaMapScene.UpdateSoulSpots();
        foreach (var kind in kinds) spotGet.PlayListGetEffect(kind, from, possessionIcons[kind.Index()], duration);
        foreach (var row in rows) row.OnUpdateHarvest(duration);
    }
}
