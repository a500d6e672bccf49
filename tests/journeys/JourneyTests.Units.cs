/*
 * Reads the units from Store and looks after them by taps: equipment, ability pieces and food.
 * Equip and OpenPiece work on the unit's page that is open, so Visit has to come first; Feed makes
 * its own visit.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

public sealed partial class JourneyTests
{
    const int RensOutfit = 101001, LifePiece = 8, Cookie = 400010;

    static PublicUserUnit Units => Store.UserUnit.PublicInfo;

    static DeckInfo QuestDeck =>
        Store.UserUnit.DeckInfoList.Find(static deck => deck.DeckType == (int)UIDeckData.DeckType.Quest);

    static UnitDressInfo Courier => Units.UnitDressInfoList[RensOutfit];

    static int Cookies => GrowthCosts.Owned(CmnItemType.CmnItemTypeItemMaterial, Cookie);

    static void Visit(string unit)
    {
        GoHome();
        Go("footer_bt_03_off", unit);
    }

    static void BackToTheUnit() => Attend(static () => play.CanTap("tools/view"), static () =>
    {
        // One page back per round; the 4 × 15 = 60 frames let it close before the next look, so
        // that a second press doesn't leave the unit as well.
        play.Press(Key.Escape);
        play.Step(4 * FramesAGlance);
    });

    static void Equip(string place, string item)
    {
        // Covers all outfits, so any change ends the wait below. Equipping what is worn already
        // changes nothing and would end in Attend's exception.
        var worn = Worn();
        Go("bt_equipment", $"window/{place}", item, "window/close");
        Attend(() => Worn() != worn);

        static string Worn() =>
            string.Join(' ', Units.UnitDressEquipInfoList.Values.Select(static row => row.EquipInfo));
    }

    static void OpenPiece(int piece)
    {
        Go("bt_ability", $"piece_{piece}/button", "window/decide");
        Attend(() => UIUnitAbilityBoard.Instance is { Exists: true, IsDemonstration: false } board
            && board.GetAbilityIcon(piece)!.IsActivated);
        BackToTheUnit();
    }

    /// <summary>A few cookies, if there are any.</summary>
    static void Feed(string unit)
    {
        const int Helping = 3;
        var cookies = Cookies;
        var levels = Levels();
        if (cookies == 0) return;
        Visit(unit);
        Go("level/plus");
        // One tap per cookie: two cookies give two taps, five give three.
        for (var i = 0; i < Math.Min(cookies, Helping); i++) Go("small/more");
        Go("buttons/decide", "buttons/cancel");
        Assert.True(Cookies < cookies && Levels() != levels);

        static string Levels() =>
            string.Join(' ', Units.UnitDressInfoList.Values.Select(static row => (row.Lv, row.Exp)));
    }
}
