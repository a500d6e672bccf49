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
        var players = new PlayerStore(folder);
        var player = players.Create();
        var world = new ServedWorld(TestWorld.Folder, TimeProvider.System);
        var exchange = new Exchange(world, players, new Session("") { PlayerId = player.Id }, []);
        exchange.Goods.Grant($"41:{Cookie}:{MostCookies + 7}");

        Assert.Contains(Codes.T_ITEM_OVERFLOW_INFO, exchange.Finish().Keys);
        Assert.Equal(MostCookies, player.Materials[Cookie].Possession);
        Assert.Equal($"41:{Cookie}:7", Assert.Single(player.Mails, static mail => mail.MailMessageId == 0).AttachInfo);
    }
}
