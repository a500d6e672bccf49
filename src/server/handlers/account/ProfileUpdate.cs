using Ovrane.Localization;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Changes what others see of the player.</summary>
sealed class ProfileUpdate() : RequestHandler(URL_USER_PROFILE_UPDATE)
{
    const int LongestComment = 23;

    public override void Answer(Exchange exchange)
    {
        var (greeting, gift, name) = exchange.Ask<T_OPE_USER, (string, int, string)>();
        // A name from a time when others were allowed may stay.
        if (name != exchange.Player.Account.Value.HandleName) PlayerTexts.CheckName(name, exchange.Rules);
        PlayerTexts.CheckGreeting(greeting);
        exchange.Player.Account.Value.HandleName = name;
        exchange.Player.Team.Value.IntroMsg = Bilingual.Escape(Writing.Cut(greeting, LongestComment));
        if (gift != 0) exchange.Player.Team.Value.GiftID = exchange.Rules.Get<GiftMst>(gift).Row.GIFT_ID;
    }
}
