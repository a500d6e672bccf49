/*
 * Runs a facility's screen from entry to exit. OnSceneStart waits for resources and the
 * connection, sets up the page, then picks the room whose Kind equals the facility's type and
 * opens it before ShowEntries asks for its entries. A tap on a row's button leads to Receive,
 * which sends the claim and, on success, builds the list anew. Claiming and leaving share isBusy,
 * so that neither can begin while the other is under way.
 */
using Tessary.Tutorial;
using Tessary.UI.Facilities;

namespace Tessary.Scene;

/// <summary>A place of the map from within: its room, its keeper, and the list of what it collects.</summary>
public sealed class FacilityScene : BaseScene, IUIPage
{
    const string Thanks = "win";

    [Authored("one for each kind")] FacilityRoom[] rooms = [];
    [Authored] UnitFigure keeper;
    [Authored] Label greeting;
    [Authored] Label progress;
    [Authored] UIItemGrid list;

    FacilityRoom? room;
    int facilityId;
    bool isBusy;

    static CommonUIManager Common => CommonUIManager.Instance;

    public override SceneTypes GetSceneType() => SceneTypes.Facility;

    public override void OnBackKey() => Common.OnClickBackButton();

    /// <summary>
    /// Refuses the back button while a claim awaits its answer, since that answer still works on
    /// the list and the keeper.
    /// </summary>
    public bool CanHideByBackButton(PageContext context) => Active && !isBusy;

    public void HideByBackButton(PageContext context)
    {
        // Stays set from here on: the scene is shrinking away, and Receive must not send another
        // claim meanwhile.
        isBusy = true;
        SceneShrink(SceneTypes.AreaMap,
            new AreaMapSceneParameters(AreaMapSceneParameters.DispTypes.Facility, facilityId, false));
    }

    public bool IsTransitionBusy() => isBusy;

    void IUIPage.Show(bool show) { }

    void IUIPage.ResumeByBackButton(PageContext context) { }

    void IUIPage.Collapse(PageContext context) { }

    void IUIPage.OnTutorialEvent(TutorialEvent evt) { }

    void IUIPage.OnPageEvent(IUIPageEvent evt) { }

    protected override IEnumerator OnSceneStart()
    {
        while (!AppManager.Instance.IsSetupResourcesFinished || ConnectManager.IsAtWork) yield return null;
        facilityId = (SceneArgs.Parameters as FacilitySceneParameters)?.FacilityID ?? 0;
        var facility = MasterUtil.GetAreaFacilityMst(facilityId);
        this.BindTexts();
        Common.ShowCommonUILayer(true);
        UIPageManager.Instance.ClearPageStack(false, false);
        UIPageManager.Instance.Setup(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = facility.NAMEValue(),
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
            showCommonImmediate = true,
        }, true);
        // There is no room for the crystal shop here.
        Common.SetDiaPurchaseBtn(null);
        // Stays null when no room has this type. Then the next line switches off all rooms, Open
        // is skipped, and the list is empty with a progress of "0 / 0".
        room = Array.Find(rooms, other => (int)other.Kind == facility.FACILITY_TYPE);
        foreach (var other in rooms) other.Owner.Active = other == room;
        // Has to come before ShowEntries, because rooms read the stored facility in Survey.
        room.IfExists?.Open(facility);
        keeper.ShowCharacter(FacilityRoom.CharacterOf(facility.ADV_CHARACTER_ID));
        greeting.Text = MasterUtil.GetAreaFacilitytExplainMst(facilityId).EXPLAIN_SHORTValue() ?? "";
        ShowEntries();
        if (facility.SOUND_ID != 0) GameSound.PlayBgm((uint)facility.SOUND_ID);
        EnsureFade(GameConst.SceneFadeTime);
    }

    /// <summary>What can be received comes first, what is done last.</summary>
    void ShowEntries()
    {
        var entries = room != null ? room.Survey() : [];
        progress.Text = $"{entries.Count(static entry => entry.IsReached)} / {entries.Count}";
        // Ranks are 0 for claimable, 2 for received and 1 for the rest, which includes reached
        // entries that have no claim. OrderBy is stable, so entries of equal rank keep the order
        // the room gave them.
        list.CreateItems([.. entries.OrderBy(static entry => entry.CanReceive ? 0 : entry.IsReceived ? 2 : 1)],
            (row, index, entry) =>
            {
                row.Show(true);
                ((UIFacilityRow)row).Show((FacilityEntry)entry!, Receive);
            });
    }

    void Receive(FacilityEntry entry)
    {
        // Drops a second tap that comes before the server has answered the first.
        if (isBusy) return;
        isBusy = true;
        // The request is built only now, at the tap. Claim can't be null here, because the row
        // shows its button only if CanReceive holds. On failure just isBusy is cleared, so the
        // entry stays claimable and can be tapped again.
        ServerCall.Send(this, entry.Claim!(), () =>
        {
            isBusy = false;
            ShowEntries();
            keeper.Play(Thanks);
            Common.GetItem().EnterModalGetItem(new CmnItemParam { ItemInfo = entry.Reward!, IsNotHolder = true },
                Wording.Of(FacilityMsg.Thanks), () => Common.OpenItemOverflowInfoDialog(null), false);
        }, () => isBusy = false);
    }
}
