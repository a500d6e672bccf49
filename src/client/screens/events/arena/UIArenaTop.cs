/*
 * Fills the arena's first page from DataManager and opens the pages above it. Setup runs once per
 * scene: it binds the buttons, draws the standing and ends in Show, which is also the way to
 * refresh points, price and parties later. Every button made with Bind is dead while isRequesting
 * is set or a page is in transition, and Request sets and clears that flag around each server
 * call. OnUpdate asks the server again when the day on show has ended. The chest is handled in the
 * other half of this class.
 */
using Tessary.Scene;
using Tessary.Tutorial;
using Tessary.UI.Shop;

namespace Tessary.UI.Arena;

/// <summary>
/// The arena's first page: the player's standing and parties, the day's wins, and the search for a rival.
/// </summary>
public sealed partial class UIArenaTop : Component
{
    const string HelpPage = "/info/arena/arena_help.html", LogAnchor = "Log", PageParameter = "page";

    [Authored] UIArenaLeagueCrest LeagueCrest;
    [Authored] UIArenaTrophyIndicator TrophyIndicator;
    [Authored] UIArenaPointsIndicator ArenaPointsIndicator;
    [Authored] UIArenaRankingEmblem RankingEmblem;
    [Authored] UIArenaSoulsIndicator requireSoulsIndicator;
    [Authored] Label RequireZelValueText;
    [Authored] UIProxyButton SearchButton, AttackButton, DefenseButton, DeckEditButton;
    [Authored] UIProxyButton RankingButton, RecordButton, BattleLogButton, HowToArenaButton, ExchangeButton;
    [Authored("the player was attacked")] SceneObject BattleLogNotice;
    /// <summary>
    /// Index 0 is the attack party and 1 the defence; the code relies on this order throughout.
    /// </summary>
    [Authored("attack, defence")] UIDeckParty[] DeckParties = [];
    [Authored("on the floor, by the places of the party")] UnitFigure[] figures = [];

    /// <summary>
    /// Null until Setup has run; Show and OnUpdate do nothing before that.
    /// </summary>
    ArenaScene basePage;
    bool isAttackDeck = true, isRequesting;
    /// <summary>
    /// Server time at which the day's wins were last drawn, from which OnUpdate tells whether that
    /// day is over.
    /// </summary>
    DateTime dayShown;
    StoreWatch store;

    static DataManager Store => DataManager.Instance;

    UIDeckData.DeckType ShownDeck => isAttackDeck ? UIDeckData.DeckType.ArenaAttack : UIDeckData.DeckType.ArenaDefence;

    public void Setup(ArenaScene scene)
    {
        basePage = scene;
        this.BindTexts();
        Bind(SearchButton, SearchOpponent);
        Bind(AttackButton, () => SwitchDeckButton(true));
        Bind(DefenseButton, () => SwitchDeckButton(false));
        Bind(DeckEditButton, () => UIArenaDeckAssemble.CreateInstance()!.EnterModal(OnDecksEdited, ShownDeck));
        Bind(RankingButton, static () => UIArenaRanking.CreateInstance()!.EnterModal(null));
        Bind(RecordButton, static () => UIArenaRecord.CreateInstance()!.EnterModal(null));
        Bind(BattleLogButton, () => EnterLog(0));
        Bind(HowToArenaButton, static () => CommonUIManager.Instance.GetWebViewDialog()
            .EnterModal(Wording.Of(ArenaMsg.Rules), HelpPage, false, 0, false));
        Bind(ExchangeButton, static () => UIShopExchangePage.Open(ExchangeShopCategory.ArenaPoint, 0));
        Bind(bonusButton, OnClickBonus);

        LeagueCrest.SetLeague(Store.UserArenaInfo.arena_league_id);
        TrophyIndicator.SetValue(Store.UserArenaInfo.trophy);
        // The rank is counted against the rivals in the master data, and equals stand ahead of the
        // player: with 100 trophies against rivals of 120, 100 and 80, the rank is 3.
        RankingEmblem.SetValue(1 + MasterUtil.GetArenaDummyUserMstAccessor()
            .Count(static rival => rival.TROPHY >= Store.UserArenaInfo.trophy));
        ShowDay();
        Show(true);
        TutorialManager.Instance.TryStartTutorial(TutorialType.Arena);
    }

    /// <summary>The pages above may have changed purse and parties.</summary>
    public void Show(bool show)
    {
        // Hiding needs no work here. League, trophies and rank are not drawn again either, only by
        // Setup.
        if (!show || basePage == null) return;
        ArenaPointsIndicator.SetValue(Store.UserArenaInfo.arena_point);
        ArenaCosts.ShowZel(RequireZelValueText);
        OnCycleUpdate();
        ApplyDeckInfo();
    }

    public void GotoAnchor(string anchor)
    {
        if (BaseScene.ParseAnchorString(anchor, out var parameters) != LogAnchor) return;
        // A missing or unreadable page number gives 0, the tab of the defences. A replay comes
        // back with "Log?page=1" when it was opened from the attacks.
        int.TryParse(parameters.GetValueOrDefault(PageParameter), CultureInfo.InvariantCulture, out var tab);
        EnterLog(tab);
    }

    public void OnCycleUpdate() => BattleLogNotice.Active = Store.OpeCycleHomeUpdate.ArenaAttackedFlag == 1;

    public void Finish() { }

    /// <summary>A new day has a chest of its own.</summary>
    protected override void OnUpdate()
    {
        // The request goes out only when the store has changed, nothing else is under way and the
        // shown day is over. ShowDay then notes the new time, without which the same day would
        // count as over again.
        if (basePage == null || !store.HasChanged() || isRequesting || !UIConst.IsPlayTimeRemaining(dayShown)) return;
        Request(new ArenaEnterRequest(), ShowDay);
    }

    void ShowDay()
    {
        dayShown = AppManager.Instance.TimeManager.GetNowJST();
        store.Look();
        SetupDailyBonus();
    }

    void Bind(UIProxyButton button, Action act) => button.SetClickCallback(() =>
    {
        // Tested at the click, not when binding, so one lock covers all these buttons without
        // greying them out.
        if (!isRequesting && !UIPageManager.Instance.IsSomePageTransitionBusy()) act();
    });

    void Request(BaseRequest request, Action succeeded)
    {
        isRequesting = true;
        ServerCall.Send(this, request, () =>
        {
            // Cleared before succeeded runs, so that the callback may take the lock again, as
            // OpenChest does.
            isRequesting = false;
            succeeded();
        }, () => isRequesting = false);
    }

    static void EnterLog(int tab) => UIArenaBattleLog.CreateInstance()!.EnterModal(tab, null);

    void SearchOpponent()
    {
        // The souls are checked first, and the second check is skipped when they are short, so
        // only one box appears. The cost is that of the attack party, whichever party is on show.
        if (ArenaCosts.CheckSouls(ArenaCosts.SoulsOf(DeckParties[0])) != null || ArenaCosts.CheckZel() != null) return;
        Request(new ArenaMatchingRequest(), static () => UIArenaMatching.CreateInstance()!.EnterModal(null));
    }

    void OnDecksEdited(bool isUpdated)
    {
        if (!isUpdated) return;
        ApplyDeckInfo();
        ServerCall.SendChanges();
    }

    void ApplyDeckInfo()
    {
        // The parties below are filled from DeckDataHolder, so it must be renewed first, or an
        // edit wouldn't show.
        DeckDataHolder.InitAllData();
        DeckParties[0].Show(UIDeckData.DeckType.ArenaAttack);
        DeckParties[1].Show(UIDeckData.DeckType.ArenaDefence);
        requireSoulsIndicator.SetValue(ArenaCosts.SoulsOf(DeckParties[0]));
        // Last, because it keeps the chosen party in view and places the figures from the slots
        // just filled.
        SwitchDeckButton(isAttackDeck);
    }

    void SwitchDeckButton(bool isAttack)
    {
        isAttackDeck = isAttack;
        AttackButton.SetIsOn(isAttack);
        DefenseButton.SetIsOn(!isAttack);
        DeckParties[0].Owner.Active = isAttack;
        DeckParties[1].Owner.Active = !isAttack;
        // On a hidden page no figures are placed; Show makes up for it, since it comes through
        // here again.
        if (Owner.ActiveInHierarchy) CreateDot();
    }

    void CreateDot()
    {
        foreach (var (place, figure) in figures.Index())
        {
            // The figure's index is also its slot in the party. An empty slot hides the figure,
            // and its unit data is not touched.
            var slot = DeckParties[isAttackDeck ? 0 : 1].SlotAt(place);
            figure.Owner.Active = !slot.IsEmptyUnit;
            if (!slot.IsEmptyUnit) figure.Show(slot.UnitData!.nowDressID);
        }
    }
}
