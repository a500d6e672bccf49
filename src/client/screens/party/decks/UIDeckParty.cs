using Tessary.UI.Calc;

namespace Tessary.UI;

/// <summary>A deck as a row of cards, with the values that a battle would begin with.</summary>
public sealed partial class UIDeckParty : Component
{
    public enum LayoutType { Layout_3UP = 0, Layout_4UP = 1 }

    public sealed class Parameter
    {
        public UIDeckData.DeckType deckType;
        public int deckNo;
        public UIDeckData? deckData;
        public LayoutType layoutType = LayoutType.Layout_4UP;
        /// <summary>Of the first card, and in the next one from card to card.</summary>
        public Vector2 startOffsetPosition = new(-246, 0);
        public Vector2 strideSize = new(164, 0);
        public bool isReadOnly;
        /// <summary>Supports and characters who take places of the deck for one quest.</summary>
        public List<DeckSlot> guests = [];
    }

    public const int SupportPlace = 3;

    [Authored] UIDeckUnitGroup[] groups = [];

    readonly List<(UIDeckUnitGroup Card, UIPassiveUnit Unit)> pending = [];
    Parameter? data;
    UIPassiveManager? passives;
    int eventId;
    bool isStale;

    int PlaceCount => data?.layoutType == LayoutType.Layout_3UP ? SupportPlace : groups.Length;

    /// <param name="limitedEventId">Whose bonuses the cards show; 0 for none.</param>
    public void Setup(Parameter data, int limitedEventId)
    {
        this.data = data;
        eventId = limitedEventId;
        isStale = true;
    }

    /// <summary>Who goes in that place.</summary>
    public DeckSlot SlotAt(int place) => data?.guests.Find(guest => guest.SlotNo == place)
        ?? data?.deckData?.slots?.ElementAtOrDefault(place) ?? new(place, null, null);

    /// <summary>Who stays behind for a guest costs nothing.</summary>
    public void CalcRequireSoulCost(out int blue, out int red) =>
        new UIDeckData { slots = [.. Enumerable.Range(0, PlaceCount).Select(SlotAt)] }.CalcSoulCost(out blue, out red);

    /// <summary>The pages above may have changed units and arks.</summary>
    protected override void OnEnabled() => isStale = true;

    protected override void OnLateUpdate()
    {
        if (isStale && data is not null) Refresh(data);
        if (pending.Count == 0 || !passives!.UpdateMe()) return;
        foreach (var (card, unit) in pending) card.ShowStatus(unit.GetFinalStatus());
        pending.Clear();
    }

    protected override void OnDestroyed() => passives?.Dispose();

    void Refresh(Parameter deck)
    {
        isStale = false;
        pending.Clear();
        (passives ??= UIPassiveManager.Create()).DisposeParty();
        foreach (var (place, card) in groups.Index())
        {
            card.Owner.Active = place < PlaceCount;
            card.Owner.Rect.AnchoredPosition = deck.startOffsetPosition + deck.strideSize * place;
            if (place >= PlaceCount) continue;
            var slot = SlotAt(place);
            card.Show(slot, RoleOf(slot, place, deck.deckType), deck.isReadOnly);
            card.ShowBonus(slot, slot.IsOwn ? eventId : 0);
            if (!slot.IsEmptyUnit) BeginStatus(card, slot, place);
        }
    }

    void BeginStatus(UIDeckUnitGroup card, DeckSlot slot, int place)
    {
        var dress = slot.UnitData!.GetNowDressInfo();
        if (slot.IsNPC)
        {
            card.ShowStatus(dress.Param);
            return;
        }
        var unit = passives!.AddUnitInParty(dress, place);
        unit.SetupWhole(dress, true);
        if (!slot.IsEmptyArk) unit.SetArk(slot.ArkData!.arkMstId, slot.ArkData.lv);
        pending.Add((card, unit));
    }

    static int RoleOf(DeckSlot slot, int place, UIDeckData.DeckType type) =>
        slot.IsSupport ? QuestMsg.Helper
        : slot.IsNPC ? QuestMsg.Guest
        : slot.IsForceJoin ? QuestMsg.Forced
        : place == 0 ? QuestMsg.Leader
        : place == SupportPlace && type == UIDeckData.DeckType.Quest ? QuestMsg.SupportPlace : 0;
}
