namespace Vantrel.Server.Players;

/// <summary>
/// The world may have lost what a player has: its author has changed their mind. The player keeps it, in case it comes
/// back, but nobody wears it, leads with it or waits for it.
/// </summary>
sealed class LostContent(Player player, MasterRules rules)
{
    public void LayDown()
    {
        ref var quest = ref player.Running.Value.Quest;
        if (!Has<QuestMst>(quest.QuestId)
            || player.Enemies.All.Exists(enemy => !Has<Tessary.Master.MonsterMst>(enemy.MonsterID)))
        {
            player.Running.Value = default;
            player.Enemies.All.Clear();
        }
        foreach (var unit in player.Units.ToArray())
            if (!Has<UnitDressMst>(unit.UnitDressID)) player.Units[unit.UnitID].UnitDressID = OtherDress(unit.UnitID);
        foreach (var outfit in player.Equipment.ToArray())
            player.Equipment[outfit.UnitDressID].EquipInfo = string.Join('-', outfit.EquipInfo.Split('-').Select(
                place => Has<ItemEquipMst>(Numbers.List(place, ':').LastOrDefault()) ? place : $"{place[0]}:0"));

        var fit = player.Units.Where(unit => unit.UnitDressID != 0 && Has<UnitMst>(unit.UnitID))
            .Select(static unit => unit.UnitID).ToList();
        if (fit.Count == 0) return;
        ref var choice = ref player.Choice.Value;
        if (!fit.Contains(choice.LeadUnitID)) choice.LeadUnitID = fit[0];
        if (!Has<ArkMst>(choice.LeadArkID)) choice.LeadArkID = 0;
        foreach (var (index, deck) in player.Decks.All.ToArray().Index())
            player.Decks.All[index] = new(deck.DeckType, deck.DeckNo, deck.Name,
                Led(Keep(deck.UnitInfo, fit.Contains), fit[0]), Keep(deck.ArkInfo, Has<ArkMst>),
                Has<BeastMst>(deck.BeastID) ? deck.BeastID : 0);
    }

    bool Has<T>(int id) where T : unmanaged => id == 0 || rules.TryGet<T>(id, out _);

    /// <summary>0 when the unit has no other.</summary>
    int OtherDress(int unitId) => player.Dresses.Select(static dress => dress.UnitDressID).FirstOrDefault(
        dress => rules.TryGet<UnitDressMst>(dress, out var row) && row.UNIT_ID == unitId);

    static string Keep(string slots, Func<int, bool> isThere) => DeckSlots.Read(slots)
        .Where(slot => !isThere(slot.Id)).Aggregate(slots, static (rest, slot) => DeckSlots.With(rest, slot.Slot, 0));

    /// <summary>The first place of a party can't be empty.</summary>
    static string Led(string slots, int substitute)
    {
        var members = DeckSlots.Read(slots);
        if (members.At(0) != 0) return slots;
        var next = members.FirstOrDefault((Slot: 0, Id: substitute));
        return DeckSlots.With(DeckSlots.With(slots, next.Slot, 0), 0, next.Id);
    }
}
