using Vantrel.Server.Gacha;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>
/// Carries out a draw. The groups that it draws from stand in GACHA_GROUP_INFO as "group:times", joined by ",". A draw
/// with a cycle is free, once for each of its hours. The lessons' first draw needs no schedule, and is had once.
/// </summary>
sealed class GachaExe() : RequestHandler(URL_GACHA_EXE)
{
    const int CutinImages = 6;

    public override void Answer(Exchange exchange)
    {
        var rules = exchange.Rules;
        var (detail, texts) = rules.Get<Tessary.Master.GachaDetailMst>(exchange.Number(P_GACHA_DETAIL_ID));
        var schedule = exchange.World.Rows<T_GACHA_SCHEDULE_MST, GachaScheduleMst>()
            .FirstOrDefault(schedule => schedule.GachaId == detail.GACHA_ID);
        var firstDraw = Lessons.SwitchOfDraw(detail.GACHA_DETAIL_ID, rules);
        if (firstDraw is null && schedule.GachaScheduleId == 0) throw Refusal.Over;
        if (firstDraw is not null && exchange.Progress.IsOn(firstDraw)) throw Refusal.NotNow;

        ref var record = ref exchange.Player.Draws[detail.GACHA_DETAIL_ID];
        var hours = Numbers.List(detail.CYCLE_INFOValue(texts), ',');
        if (FreeDraw.TimeLeft(hours, record.LastAccessDate, exchange.Time.Japan) is not null) throw Refusal.NotNow;
        exchange.Goods.Pay(detail.COST_BASE_INFOValue(texts));
        record.GachaScheduleId = schedule.GachaScheduleId;
        record.LastAccessDate = exchange.Time.Seconds;
        record.BuyCnt++;

        var draw = new Draw(exchange);
        foreach (var group in Numbers.Lists(detail.GACHA_GROUP_INFOValue(texts), ',', ':')
            .Where(static group => group.Length == 2))
            for (var i = 0; i < group[1]; i++) draw.From(group[0]);
        exchange.Goods.Grant(detail.REWARD_INFOValue(texts));
        exchange.Progress.TurnOn(firstDraw);
        var effect = draw.PickEffect();
        exchange.Tell<T_GACHA_LOT_RESULT, GachaLotResult>(new GachaLotResult
        {
            GachaGroupInfo = detail.GACHA_GROUP_INFOValue(texts) ?? "",
            LotResult = draw.Drawn,
            ExchangeResult = draw.Received,
            RewardInfo = detail.REWARD_INFOValue(texts) ?? "",
            GachaEffectId = $"{effect.GACHA_EFFECT_ID}",
            GachaEffectAidResourceInfo = string.Join(',', Enumerable.Repeat(1, effect.AID_CNT)),
            GachaEffectAdvResourceInfo = Images(effect.ADV_CNT, exchange.World.Dice),
        });
    }

    /// <summary>Any of the cut-ins' pictures, which count from 1.</summary>
    static string Images(int count, Random dice) =>
        string.Join(',', Enumerable.Range(1, CutinImages).OrderBy(_ => dice.Next()).Take(count));
}
