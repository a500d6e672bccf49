/*
 * Exercises the rules for granting and paying goods without a running server. Arrive builds an
 * Exchange over a new player in a temporary folder, and the tests then call Grant, Pay and Finish
 * on its goods and read the player directly. Goods are written as type:ID:amount.
 */
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Tests;

public sealed class OverflowTests : IDisposable
{
    const int Cookie = 400010, MostCookies = 999;

    readonly string folder = Directory.CreateTempSubdirectory("players").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhatAPlayerCantHoldComesByMail()
    {
        var exchange = Arrive();
        var player = exchange.Player;
        // Seven cookies more than fit. The later five find no room either, and both remainders
        // must end up in one mail: 7 + 5 = 12.
        exchange.Goods.Grant($"41:{Cookie}:{MostCookies + 7}");

        Assert.Contains(Codes.T_ITEM_OVERFLOW_INFO, exchange.Finish().Keys);
        Assert.Equal(MostCookies, player.Materials[Cookie].Possession);
        exchange.Goods.Grant($"41:{Cookie}:5");
        exchange.Finish();
        Assert.Equal($"41:{Cookie}:12", Assert.Single(player.Mails, static mail => mail.MailMessageId == 0).AttachInfo);
    }

    [Fact]
    public void AnArkIsRewardedOnceForTurningPureAndComesAsCrystalsFromThenOn()
    {
        const int Breeze = 1, Hat = 3221, RedCrystal = 300010;
        var exchange = Arrive();
        var player = exchange.Player;
        for (var i = 0; i < 6; i++) exchange.Goods.Grant($"20:{Breeze}:1");
        // Read after the sixth grant, so that only the seventh is measured: five crystals, and no
        // second hat.
        var crystals = player.Importants[RedCrystal].Possession;
        Assert.Equal((1000, 1), (player.Arks[Breeze].Purity, player.Equips[Hat].Possession));

        exchange.Goods.Grant($"20:{Breeze}:1");
        Assert.Equal((1, crystals + 5), (player.Equips[Hat].Possession, player.Importants[RedCrystal].Possession));
    }

    /// <summary>
    /// An amount is missing, missing only in the second part, or not a number. In the second case
    /// the readable first part must not be taken either.
    /// </summary>
    [Theory]
    [InlineData("31:0")]
    [InlineData("31:0:1,30:9")]
    [InlineData("31:0:much")]
    public void WhatHasNoReadablePriceIsNotGivenAway(string price)
    {
        var exchange = Arrive();
        // Ten are granted against a price of one, so that poverty can't be the reason for the
        // refusal.
        exchange.Goods.Grant("31:0:10");
        var zel = exchange.Player.Team.Value.zel;
        Assert.Throws<Refusal>(() => exchange.Goods.Pay(price));
        Assert.Equal(zel, exchange.Player.Team.Value.zel);
    }

    Exchange Arrive()
    {
        var players = new PlayerStore(folder);
        var world = new ServedWorld(TestWorld.Folder, TimeProvider.System);
        return new Exchange(world, players, new Session("") { PlayerId = players.Create().Id }, []);
    }
}
