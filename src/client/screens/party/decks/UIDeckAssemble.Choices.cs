/*
 * Turns gestures on the party into edits. A tap leads to ChooseUnit or ChooseArk, which open a
 * selection page through AskForUnit or AskForArk and get the pick in a callback. Changes of
 * members and arks go through DeckRules, whose answer tells Edited whether to store and redraw.
 * The unit and ark lent to friends belong to no deck, so their choices go straight into
 * UserActualInfo, followed by a plain redraw.
 */
using Tessary.UI.Unit;
using Part = Tessary.UI.UIDeckParty.Part;

namespace Tessary.UI;

/// <summary>A tap picks from a list, a long press shows details, a drag swaps.</summary>
public sealed partial class UIDeckAssemble
{
    void OnTap(Part part, int place)
    {
        var slot = party.SlotAt(place);
        // A place that isn't the player's own, or a forced unit, can't be changed, so a tap shows
        // details as a long press does. An ark needs a unit, so tapping the ark of an empty place
        // asks for the unit first.
        if (!slot.IsOwn || (part == Part.Unit && slot.IsForceJoin)) OnHold(part, place);
        else if (part == Part.Unit || slot.IsEmptyUnit) ChooseUnit(place);
        else ChooseArk(place);
    }

    void OnHold(Part part, int place)
    {
        var slot = party.SlotAt(place);
        if (part == Part.Unit) PartyDetails.Show(slot.UnitData, isAtHome, slot.IsForceJoin);
        else PartyDetails.Show(slot.ArkData, isAtHome);
    }

    void OnDrag(Part part, int from, int to)
    {
        if (!party.SlotAt(to).IsOwn) return;
        // SetArk hands the target's former ark to the unit that gave one up, so a dragged ark is
        // exchanged, not copied.
        var isChanged = part == Part.Unit ? Slots.SwapUnits(from, to) : Slots.SetArk(to, Slots[from].ArkData);
        UISound.Play(isChanged ? SeId.Decision : SeId.Back);
        Edited(isChanged);
    }

    void ChooseUnit(int place)
    {
        var slot = Slots[place];
        // The first place offers no removal, as SetUnit would refuse to empty it.
        AskForUnit(slot.UnitData, true, place > 0 && !slot.IsEmptyUnit, (unit, close) =>
        {
            // A question is due when a newcomer would push somebody out of the deck. Clearing a
            // place, filling an empty one, or picking a member, who merely swaps places, is done
            // at once.
            var isReplacing = !slot.IsEmptyUnit && !unit.empty && !Slots.Exists(other => other.UnitID == unit.id);
            if (!isReplacing || UIUnitConfirmPage.CreateInstance() is not { } question) Take(true);
            else question.StartQuery(slot.UnitData!, unit, slot.ArkID, Take);

            void Take(bool isSure)
            {
                if (!isSure) return;
                Edited(Slots.SetUnit(place, unit));
                close();
            }
        });
    }

    void ChooseLentUnit() =>
        AskForUnit(UnitDataHolder.GetUnit(Store.UserActualInfo.LeadUnitID), false, false, (unit, close) =>
        {
            Store.UserActualInfo.LeadUnitID = unit.id;
            ShowDeck();
            close();
        });

    void ChooseArk(int place) => AskForArk(Slots[place], true, (ark, close) =>
    {
        var slot = Slots[place];
        // Null when the ark is being removed or nobody in this deck carries it. A carrier has a
        // unit, since DeckRules leaves no ark without one; the names below rely on that.
        var carrier = Slots.Find(other => ark is not null && other.ArkID == ark.id);
        if (carrier is null || carrier == slot) Take();
        else
        {
            var from = carrier.UnitData!.nameShort;
            var to = slot.UnitData!.nameShort;
            MessageBox.Confirm(QuestMsg.SwapArks, slot.ArkData is { } other
                ? Wording.Of(QuestMsg.SwapQuestion, from, to, other.nameShort)
                : Wording.Of(QuestMsg.TakeQuestion, from, to), Take);
        }

        void Take()
        {
            Edited(Slots.SetArk(place, ark));
            close();
        }
    });

    void ChooseLentArk()
    {
        var choice = Store.UserActualInfo;
        // This slot stands outside the decks and just carries the current choice to AskForArk. The
        // result goes to LeadArkID, where 0 means none.
        DeckSlot slot = new(0, UnitDataHolder.GetUnit(choice.LeadUnitID), ArkDataHolder.GetData(choice.LeadArkID));
        AskForArk(slot, false, (ark, close) =>
        {
            Store.UserActualInfo.LeadArkID = ark?.id ?? 0;
            ShowDeck();
            close();
        });
    }

    void ChooseBeast()
    {
        if (UISummonPage.CreateInstance() is not { } page) return;
        page.StartQuery(Deck.beastId, beastId =>
        {
            Deck.beastId = beastId;
            Edited();
        });
    }

    /// <param name="picked">Gets the unit, and the way to close the list.</param>
    void AskForUnit(UIUnitData? current, bool isForDeck, bool canRemove, Action<UIUnitData, Action> picked)
    {
        if (UIUnitSelectPage.CreateInstance() is not { } page) return;
        page.StartQuery(current, new UIUnitList2.SelectParam
        {
            forDeckEdit = isForDeck, firstPanelIsRemove = canRemove, currentGroup = (int)Deck.deckType,
            currentParty = Deck.deckNo, currentDeck = Deck, currentUnit = current, LimitedEventId = EventId,
        }, (type, unit) =>
        {
            // A long press leaves the list open. After a pick the receiver closes it, so the list
            // can stay while a question is asked, and remains if the answer is no.
            if (type == UIUnitSelectPage.SelectType.LongPressed) PartyDetails.Show(unit, isAtHome);
            else picked(unit, page.EndQuery);
        }, null);
    }

    /// <param name="picked">Gets the ark, or null for none, and the way to close the list.</param>
    void AskForArk(DeckSlot slot, bool isForDeck, Action<UIArkData?, Action> picked)
    {
        if (UIArkSelectPage.CreateInstance() is not { } page) return;
        page.StartQuery(slot.ArkData, new UIArkSelectPage.SelectParam
        {
            unitData = slot.UnitData, forDeckSet = isForDeck, selectDeckType = (int)Deck.deckType,
            selectDeckNo = Deck.deckNo, selectSlotNo = slot.SlotNo, currentArk = slot.ArkData,
            limitedEventId = EventId,
        }, (type, ark) =>
        {
            if (type == UIArkSelectPage.SelectType.LongPressed) PartyDetails.Show(ark, isAtHome);
            else picked(ark is { empty: false } ? ark : null, page.EndQuery);
        }, null);
    }
}
