/*
 * Prices arena play by the master record of the player's current league, and compares the price
 * with what the player owns. Show fills a party display from the deck data, and SoulsOf must come
 * after it, because it takes the cost from that party. CheckSouls and CheckZel put up the message
 * box themselves, so a caller only has to stop when the result is not null.
 */
using Tessary.Master;

namespace Tessary.UI.Arena;

/// <summary>What a search and a battle take, and a win brings, in the player's league.</summary>
static class ArenaCosts
{
    const int WholePrice = 100;

    static DataManager Store => DataManager.Instance;
    static ArenaLeagueMst League => MasterUtil.GetArenaLeagueMst(Store.UserArenaInfo.arena_league_id);

    /// <summary>
    /// The league's text must split at ':' into exactly two numbers, blue first; anything else
    /// counts as no souls.
    /// </summary>
    public static UIArenaMatchingData.Soul WinSouls =>
        CommonUtil.SplitParamString(League.WIN_SOULValue(), ':')
            is [var blue, var red] ? new(blue, red) : default;

    public static void Show(this UIDeckParty party, UIDeckData.DeckType type) => party.Setup(
        new() { deckType = type, deckNo = 1, deckData = DeckDataHolder.GetData(type, 0), isReadOnly = true }, 0);

    public static UIArenaMatchingData.Soul SoulsOf(UIDeckParty attackParty)
    {
        attackParty.CalcRequireSoulCost(out var blue, out var red);
        // The league's coefficient is in hundredths: at 50 a party that costs 30 takes 15, at 100
        // the full 30.
        return new(blue * League.USE_SOUL_COE / WholePrice, red * League.USE_SOUL_COE / WholePrice);
    }

    public static void ShowZel(Label text)
    {
        text.Text = Wording.Grouped(League.MATCHING_ZEL);
        // Exactly the price is enough, the same limit as in CheckZel.
        text.Color = Store.TotalZel < League.MATCHING_ZEL ? UIConst.AlertColor : Color.White;
    }

    /// <returns>The box that tells of their lack; null when there are enough.</returns>
    public static UISimpleDialog? CheckSouls(UIArenaMatchingData.Soul cost) =>
        Store.UserItem.SoulInfo.Blue >= cost.Blue && Store.UserItem.SoulInfo.Red >= cost.Red
            ? null
            : MessageBox.Tell(ArenaMsg.FewSoulsTitle, Wording.Of(ArenaMsg.FewSouls), LayerTypes.Top);

    /// <inheritdoc cref="CheckSouls"/>
    public static UISimpleDialog? CheckZel() => Store.TotalZel >= League.MATCHING_ZEL
        ? null
        : MessageBox.Tell(ArenaMsg.FewZel, Wording.Of(ArenaMsg.FewZel), LayerTypes.Top, button: ArenaMsg.Close);
}
