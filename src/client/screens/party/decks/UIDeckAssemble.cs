using Tessary.UI.Arena;

namespace Tessary.UI;

/// <summary>
/// The editor of decks, for their own page, the departure and the arena. Each edit goes into the player's data at once,
/// so that the next batch of requests takes it along whichever way the page is left.
/// </summary>
public sealed partial class UIDeckAssemble : Component
{
    /// <summary>Told what the shown deck costs, whenever that may have changed.</summary>
    public delegate void SoulCalcCallback(int blue, int red);

    const float TabsWidth = 676, TabGap = 6;

    [Authored] CanvasGroup group;
    [Authored] UIProxyButton[] tabs = [];
    [Authored] UIDeckParty party;
    [Authored] Label blueSouls;
    [Authored] Label redSouls;
    [Authored] UIProxyButton beastButton;
    [Authored] Label beastName;
    [Authored("what friends may borrow")] SceneObject lent;
    [Authored] Image lentUnit;
    [Authored] Image lentArk;

    List<UIDeckData> decks = [];
    List<DeckSlot> guests = [];
    List<(int Key, int UnitDressID)> required = [];
    SoulCalcCallback? onSoulCalc;
    int selected;
    bool isBound, isAtHome;

    public bool IsApiRequestBusy { get; private set; }

    /// <summary>The limited event that the party leaves for; 0 for none.</summary>
    public int EventId { get; set; }

    /// <summary>An outfit that the quest needs and the player hasn't; 0 for none.</summary>
    public int LackingDress { get; private set; }

    static DataManager Store => DataManager.Instance;
    UIDeckData Deck => decks[selected];
    List<DeckSlot> Slots => Deck.slots!;

    public void SetupForHome()
    {
        Begin(null, [], [], isAtHome: true);
        SelectQuestDecks();
    }

    /// <param name="guests">They take their places for this quest.</param>
    /// <param name="required">The outfits that must go, by their places.</param>
    public void SetupForQuestDeparture(
        SoulCalcCallback onSoulCalc, List<DeckSlot> guests, List<(int Key, int UnitDressID)> required)
    {
        Begin(onSoulCalc, guests, required, isAtHome: false);
        SelectQuestDecks();
    }

    public void SetupForArenaScene(SoulCalcCallback? onSoulCalc, UIDeckData.DeckType selectDeckType)
    {
        Begin(onSoulCalc, [], [], isAtHome: false);
        UIDeckData.DeckType[] types = [UIDeckData.DeckType.ArenaAttack, UIDeckData.DeckType.ArenaDefence];
        ShowTabs(types.Select(static type => DeckDataHolder.GetData(type, 0)), Array.IndexOf(types, selectDeckType));
    }

    /// <summary>Writes the shown deck back; true when the server doesn't know all yet.</summary>
    public bool ApplyDeckInfoList()
    {
        var stored = Store.UserUnit.DeckInfoList;
        var index = decks.Count == 0
            ? -1
            : stored.FindIndex(deck => UIDeckData.MakeID(deck.DeckType, deck.DeckNo) == Deck.id);
        var edited = default(DeckInfo);
        // The same deck can be spelled in several ways.
        if (index >= 0 && UIDeckData.ConvertToDeckInfo(ref edited, Deck, true, true) && !IsSame(edited, stored[index]))
            stored[index] = edited;
        return Store.CheckDeckChanged();
    }

    /// <returns>Whether a request went out; only then the callback is told how it ended.</returns>
    public bool DeckEditRequest(Action<bool>? requestEndCallback)
    {
        if (IsApiRequestBusy || !Store.CheckDeckChanged()) return false;
        IsApiRequestBusy = true;
        SetSelectable(false);
        ServerCall.SendChanges()!.Then(this, () => End(true), () => End(false));
        return true;

        void End(bool isSent)
        {
            IsApiRequestBusy = false;
            SetSelectable(true);
            if (!isSent) Reload();
            requestEndCallback?.Invoke(isSent);
        }
    }

    public void SetSelectable(bool enable) => group.Interactable = group.BlocksRaycasts = enable;

    public void Show(bool show) => Owner.Active = show;

    /// <summary>Its page begins to leave.</summary>
    public void Finish() => onSoulCalc = null;

    /// <summary>Its page has left.</summary>
    public void FinishLater()
    {
        guests = [];
        required = [];
    }

    /// <summary>Arks may have grown on the pages above.</summary>
    protected override void OnEnabled()
    {
        if (decks.Count > 0) CallLater(0, ShowDeck);
    }

    void Begin(SoulCalcCallback? onSoulCalc, List<DeckSlot> guests, List<(int, int)> required, bool isAtHome)
    {
        this.onSoulCalc = onSoulCalc;
        this.guests = guests;
        this.required = required;
        this.isAtHome = isAtHome;
        if (!isBound) Bind();
        isBound = true;
        SetSelectable(true);
        DeckDataHolder.InitAllData();
        lent.Active = isAtHome;
        beastButton.Owner.Active = Store.UserItem.BeastInfoList.Count > 0;
    }

    void Bind()
    {
        Get<UIMsgTextBinder>()!.Reset();
        foreach (var (index, tab) in tabs.Index()) tab.SetClickCallback(() => Select(index));
        party.Tapped += OnTap;
        party.Held += OnHold;
        party.Dragged += OnDrag;
        beastButton.SetClickCallback(ChooseBeast);
        lentUnit.Owner.GetAbove<UIProxyButton>()!.SetClickCallback(ChooseLentUnit);
        lentArk.Owner.GetAbove<UIProxyButton>()!.SetClickCallback(ChooseLentArk);
    }

    void SelectQuestDecks() => ShowTabs(
        Enumerable.Range(0, UIDeckData.GetMaxDeckNum())
            .Select(static number => DeckDataHolder.GetData(UIDeckData.DeckType.Quest, number)),
        Store.UserActualInfo.DeckNo);

    void ShowTabs(IEnumerable<UIDeckData?> offered, int first)
    {
        decks = [.. offered.OfType<UIDeckData>().Where(static deck => deck.slots is not null).Take(tabs.Length)];
        foreach (var (index, tab) in tabs.Index())
        {
            tab.Owner.Active = index < decks.Count;
            if (index >= decks.Count) continue;
            tab.Owner.Rect.SetSize(0, (TabsWidth + TabGap) / decks.Count - TabGap);
            tab.SetText(decks[index].deckType switch
            {
                UIDeckData.DeckType.ArenaAttack => Wording.Of(QuestMsg.AttackDeck),
                UIDeckData.DeckType.ArenaDefence => Wording.Of(QuestMsg.DefenceDeck),
                _ => Wording.Of(QuestMsg.DeckName, index + 1),
            });
        }
        if (decks.Count > 0) Select(Math.Clamp(first, 0, decks.Count - 1));
    }

    void Select(int index)
    {
        selected = index;
        foreach (var (place, tab) in tabs.Index()) tab.SetIsOn(place == index);
        if (Deck.deckType == UIDeckData.DeckType.Quest) Store.UserActualInfo.DeckNo = Deck.deckNo;
        ForceMembers();
        ShowDeck();
    }

    /// <summary>Only looking at a deck changes nothing: it is written with an edit, or at the departure.</summary>
    void ForceMembers()
    {
        LackingDress = 0;
        foreach (var (place, dressId) in required)
        {
            if (!UnitDataHolder.TryGetUnitDataByDressID(out var unit, dressId, true)) LackingDress = dressId;
            else if (place >= 0 && place < Slots.Count) Slots.Force(place, unit!);
        }
    }

    void Reload()
    {
        decks.ForEach(DeckDataHolder.UpdateData);
        Select(Deck.deckType == UIDeckData.DeckType.Quest ? Store.UserActualInfo.DeckNo : selected);
    }

    void Edited(bool isChanged = true)
    {
        if (!isChanged) return;
        ApplyDeckInfoList();
        ShowDeck();
    }

    void ShowDeck()
    {
        MarkMembers();
        party.Setup(new() { deckType = Deck.deckType, deckNo = Deck.deckNo, deckData = Deck, guests = guests },
            EventId);
        party.CalcRequireSoulCost(out var blue, out var red);
        // The league has its own price, and nobody pays to defend.
        if (Deck.deckType == UIDeckData.DeckType.ArenaAttack) (blue, red) = ArenaCosts.SoulsOf(party);
        else if (Deck.deckType == UIDeckData.DeckType.ArenaDefence) blue = red = 0;
        blueSouls.Text = $"{blue}";
        redSouls.Text = $"{red}";
        beastName.Text = BeastDataHolder.GetData(Deck.beastId)?.name ?? Wording.Of(ConquestMsg.Choose);
        if (isAtHome) ShowLent(Store.UserActualInfo);
        onSoulCalc?.Invoke(blue, red);
    }

    void ShowLent(UserActualInfo choice)
    {
        var pages = UIPageManager.Instance;
        var dress = UnitDataHolder.GetUnit(choice.LeadUnitID).nowDressID;
        pages.LoadIcon(CmnItemType.CmnItemTypeUnitDress, dress, lentUnit.Expect());
        lentArk.Owner.Active = choice.LeadArkID != 0;
        if (choice.LeadArkID != 0) pages.LoadIcon(CmnItemType.CmnItemTypeArk, choice.LeadArkID, lentArk.Expect());
    }

    /// <summary>For the lists, which show who is in a deck already.</summary>
    static void MarkMembers()
    {
        UnitDataHolder.ClearAllUnitPartyFlag();
        foreach (var ark in ArkDataHolder.All) Array.Clear(ark.ownerPartyUnits);
        foreach (var deck in DeckDataHolder.datas.Values)
        {
            foreach (var (place, slot) in (deck.slots ?? []).Index())
            {
                if (!slot.IsEmptyUnit) slot.UnitData!.SetUnitPartyFlag(deck.deckType, deck.deckNo);
                if (!slot.IsEmptyArk) slot.ArkData!.SetOwnerUnit((int)deck.deckType, deck.deckNo, place, true);
            }
        }
    }

    static bool IsSame(DeckInfo a, DeckInfo b) => a.BeastID == b.BeastID
        && DeckSlots.Read(a.UnitInfo).SequenceEqual(DeckSlots.Read(b.UnitInfo))
        && DeckSlots.Read(a.ArkInfo).SequenceEqual(DeckSlots.Read(b.ArkInfo));
}
