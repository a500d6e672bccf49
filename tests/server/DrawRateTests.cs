/*
 * Compares the rates that players are told with the prizes that really come. It draws many times
 * through the server's own Draw class, without a network, for one player in a temporary folder,
 * then counts the prizes and reads the percentages out of the notice page and the banner.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Vantrel.Server.Gacha;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;

namespace Vantrel.Tests;

public sealed class DrawRateTests : IDisposable
{
    const int Draws = 100_000, UsualGroup = 1;

    readonly string folder = Directory.CreateTempSubdirectory("players").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void PrizesComeAtTheRatesThatTheNoticeTells()
    {
        var players = new PlayerStore(folder);
        var session = new Session("") { PlayerId = players.Create().Id };
        var exchange = new Exchange(new ServedWorld(TestWorld.Folder, TimeProvider.System), players, session, []);
        var draw = new Draw(exchange);
        for (var i = 0; i < Draws; i++) draw.From(UsualGroup);

        // Drawn joins the prizes with @. Equal pieces are counted and the counts sorted, rarest
        // first; the rates are sorted too, so both can be paired by rank without knowing which
        // prize is which.
        var drawn = draw.Drawn.Split('@').CountBy(static prize => prize).Select(static prize => prize.Value).Order();
        var notice = File.ReadAllText(Path.Combine(TestWorld.Folder, "pages/notice/draws.html"));
        // The split separates the page at its English part, and both languages must tell the same
        // rates in the same order.
        var languages = notice.Split("<div lang=\"en\">").Select(static text =>
            Regex.Matches(text, @"</b> .+ ([\d.]+)%").Select(static rate =>
                double.Parse(rate.Groups[1].Value, CultureInfo.InvariantCulture) / 100).ToList());
        Assert.Equal(languages.First(), languages.Last());
        var told = languages.First().Order().ToList();

        Assert.Equal(told.Count, drawn.Count());
        // Six deviations: chance alone never gets there.
        foreach (var (rate, count) in told.Zip(drawn))
            Assert.Equal(rate * Draws, count, tolerance: 6 * Math.Sqrt(Draws * rate * (1 - rate)));

        var banner = exchange.World.Rows<T_GACHA_SCHEDULE_MST, GachaScheduleMst>()[0].Message;
        var pools = exchange.Rules.All<GachaGroupMst>().Where(static pool => pool.GACHA_GROUP_ID == UsualGroup);
        // The space before the number keeps 5% from being found within 15%.
        Assert.All(pools, pool => Assert.Contains($" {pool.RATE}%", banner));
    }
}
