using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.FileProviders;
using Microsoft.Extensions.Hosting;
using Vantrel.Server.Http;

namespace Vantrel.Server;

/// <summary>
/// The game's server for one machine. It listens on loopback only and serves everything that the game asks a network
/// for: the connection configuration, the requests, the archives and the web pages.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>Many times the record of a long arena battle, the largest thing that the game sends.</summary>
    const int LargestRequest = 2 << 20;

    /// <summary>For requests that are still being answered when the game closes.</summary>
    static readonly TimeSpan longestFarewell = TimeSpan.FromSeconds(1);

    readonly WebApplication application;
    readonly ArchiveFiles archives;

    /// <param name="worldFolder">What the content builder made.</param>
    /// <param name="playerFolder">Keeps the players from run to run.</param>
    /// <param name="port">0 takes a free one.</param>
    /// <param name="debugCommands">Lets every player give themselves anything.</param>
    /// <param name="dice">For drops, draws and rivals.</param>
    /// <param name="lessons">New players meet prologue and lessons; otherwise they have had them.</param>
    /// <param name="opensEveryQuest">Whatever it needs, and on whatever day.</param>
    /// <exception cref="IOException">The world isn't built, or the port is taken.</exception>
    /// <exception cref="InvalidDataException">A part of the world is damaged.</exception>
    public GameServer(string worldFolder, string playerFolder, int port = 0, TimeProvider? clock = null,
        bool debugCommands = false, Random? dice = null, bool lessons = false, bool opensEveryQuest = false)
    {
        var world = new ServedWorld(worldFolder, clock ?? TimeProvider.System)
        {
            AllowsDebugCommands = debugCommands,
            OpensEveryQuest = opensEveryQuest,
            GivesLessons = lessons,
            Dice = dice ?? new(),
        };
        archives = new ArchiveFiles(world);
        var players = new PlayerStore(playerFolder);
        var api = new GameApi(world, players);
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options =>
        {
            options.Listen(IPAddress.Loopback, port);
            options.Limits.MaxRequestBodySize = LargestRequest;
        });
        builder.Services.AddRoutingCore().AddSingleton<IHostLifetime, GameLifetime>()
            .AddSingleton<IConnectionListenerFactory, LimitedConnections>()
            .Configure<HostOptions>(static options => options.ShutdownTimeout = longestFarewell);
        application = builder.Build();
        application.Use(OnlyForThisMachine.Answer);

        var pages = Path.Combine(worldFolder, "pages");
        if (Directory.Exists(pages))
            application.UseStaticFiles(new StaticFileOptions { FileProvider = new PhysicalFileProvider(pages) });
        // After the pages: the router takes their names for requests.
        application.UseRouting();
        application.MapGet("/general/conf/{file}", context => ConnectionFile.Send(context, Address));
        application.MapGet("/Master{version:int}/{platform}/{archive}",
            context => archives.Send(context, isMaster: true));
        application.MapGet("/Standard{version:int}/{platform}/{archive}",
            context => archives.Send(context, isMaster: false));
        application.MapPost("/{action}.php", context => GameRequest.Answer(context, api));
        application.MapGet("/battles/{id:guid}", context => BattleFile.Send(context, players.Battles));
        application.Start();
        world.Address = Address;
    }

    /// <summary>With a slash at the end: the resource host of the game.</summary>
    public string Address => application.Urls.First() + "/";

    public void Dispose()
    {
        application.StopAsync().Wait();
        ((IDisposable)application).Dispose();
        archives.Dispose();
    }
}
