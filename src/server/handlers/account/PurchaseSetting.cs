/*
 * Stores the chosen age limit with the current month, keeping a single settings row per player.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Keeps how old the player claims to be, for this month.</summary>
sealed class PurchaseSetting() : RequestHandler(URL_PURCHASE_SETTING)
{
    public override void Answer(Exchange exchange)
    {
        var limit = exchange.Rules.Get<PurchaseAgeLimitMst>(exchange.Ask<T_OPE_PURCHASE, int>()).Row;
        var settings = exchange.Player.PurchaseSetting.All;
        var setting = settings.Count == 0 ? T_USER_PURCHASE_SETTING_INFO.Blank() : settings[0];
        // Emptied before the new row goes in, so that there is one row, not a history.
        settings.Clear();
        // The month is year times 100 plus month: month 5 of year 2031 gives 203105.
        settings.Add(setting with
        {
            PurchaseAgeLimitId = limit.PURCHASE_AGE_LIMIT_ID,
            BirthSettingYm = exchange.Time.Instant.Year * 100 + exchange.Time.Instant.Month,
        });
    }
}
