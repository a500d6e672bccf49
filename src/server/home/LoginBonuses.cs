using Tessary.Util;

namespace Vantrel.Server.Home;

/// <summary>Presents for each day on which the player comes. After the last day they begin anew.</summary>
static class LoginBonuses
{
    /// <summary>
    /// The bonuses from which the player has had nothing today. Newcomers set out first; their first day brings one.
    /// </summary>
    public static IEnumerable<LoginBonusScheduleMst> Due(Exchange exchange)
    {
        if (exchange.World.GivesLessons && !HasDelivered(exchange)) return [];
        var received = exchange.Player.LoginBonuses;
        var isFirstDay = received.All(bonus => bonus.StartYmd == exchange.Time.Day);
        var schedules = exchange.World.Rows<T_LOGIN_BONUS_SCHEDULE_MST, LoginBonusScheduleMst>();
        return schedules.Take(isFirstDay ? 1 : schedules.Length).Where(schedule =>
            exchange.Rules.TryGet<LoginBonusDetailMst>(schedule.LoginBonusId, 1, out _)
            && !(received.Has(schedule.LoginBonusScheduleId)
                && received[schedule.LoginBonusScheduleId].LastAccessYmd == exchange.Time.Day));
    }

    /// <summary>Anything after the prologue.</summary>
    static bool HasDelivered(Exchange exchange)
    {
        var prologue = exchange.Rules.Define(DefineMstConst.DEFINE_INITIAL_QUEST_ID);
        return exchange.Player.Quests.Any(quest => quest.ClearCnt > 0 && quest.QuestID != prologue);
    }

    /// <summary>Sends the day's present.</summary>
    public static void Receive(Exchange exchange, LoginBonusScheduleMst schedule)
    {
        ref var bonus = ref exchange.Player.LoginBonuses[schedule.LoginBonusScheduleId];
        if (bonus.StartYmd == 0) bonus.StartYmd = exchange.Time.Day;
        if (!exchange.Rules.TryGet<LoginBonusDetailMst>(schedule.LoginBonusId, bonus.LastIndex + 1, out var day))
        {
            bonus.SwitchInfo = "";
            bonus.ResetCnt++;
            exchange.Rules.TryGet(schedule.LoginBonusId, 1, out day);
        }
        bonus.LastIndex = day.INDEX;
        bonus.LastAccessYmd = exchange.Time.Day;
        bonus.SwitchInfo = CommonUtil.WriteDecrypter(bonus.SwitchInfo, day.SWITCH_INDEX);
        var texts = exchange.Rules.All<LoginBonusDetailMst>();
        Mailbox.Send(
            exchange, day.ICON_TYPE, day.MAIL_MESSAGE_ID,
            day.TITLEValue(texts) ?? "", day.MESSAGEValue(texts) ?? "", day.ATTACH_INFOValue(texts) ?? "");
    }
}
