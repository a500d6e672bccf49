using System.Security.Cryptography;
using Tessary.Constants;
using Tessary.Scene;
using Tessary.Util;
using Vantrel.Platform;
using Vantrel.Server;

namespace Vantrel.Program;

/// <summary>The game's server in the game's own process, unless the player names another one.</summary>
static class LocalServer
{
    const int KeyLength = 32;

    /// <returns>Null when the game goes to another server.</returns>
    public static GameServer? Start(string? otherServer, int port, bool lessons)
    {
        if (otherServer is not null) EnvConst.ResourceHost = otherServer.TrimEnd('/') + "/";
        var key = EnvConst.ConstConfigKey;
        if (key.Length != KeyLength && (key.Length > 0 || EnvConst.ResourceHost.Length > 0))
            throw new FormatException($"VANTREL_CONFIG_KEY must hold the server's key, {KeyLength} characters.");
        var players = Path.Combine(Folders.Persistent, "players");
        if (EnvConst.ResourceHost.Length > 0)
        {
            SaveUtil.Server = EnvConst.ResourceHost;
            if (!Directory.Exists(players)) SaveUtil.AdoptUser();
            return null;
        }
        if (key.Length == 0) EnvConst.ConstConfigKey = RandomNumberGenerator.GetHexString(KeyLength);
        var server = new GameServer(Folders.Data, players, port,
            debugCommands: SystemFacts.IsDebugBuild, lessons: lessons,
            opensEveryQuest: SystemFacts.IsDebugBuild || LoginScene.Shortcut is not null);
        EnvConst.ResourceHost = server.Address;
        Log.Info($"The server is at {server.Address}");
        return server;
    }
}
