/*
 * Holds the ids that the draw screens pass to Wording.Of. Confirm and Held each begin a pair:
 * GachaOrder.Confirm adds 1 when only paid crystals count, so 31100303 becomes 31100304.
 */
namespace Tessary.UI.Gacha;

/// <summary>Interface texts of the draws.</summary>
static class GachaMsg
{
    public const int Detail = 31100001, Rates = 31100002, Period = 31100018, DatePattern = 31100100;
    public const int Free = 31100013, Crystals = 31100014, PaidCrystals = 31100015, FriendPoints = 31100016;
    public const int TimeLeft = 31100019, ResetHours = 31100103;
    public const int TicketsHeld = 31100200, ChooseTicket = 31100201, TicketsHeldNote = 31100204;
    public const int ChooseTicketNote = 31100205, TicketIsUsed = 31100206, EtherGain = 31100214, Skip = 31100215;
    public const int ConfirmTitle = 31100300;

    // The text for paid crystals has the next number.
    public const int Confirm = 31100301, Held = 31100303, ShortageTitle = 31100305, Shortage = 31100307;
}
