/*
 * Decides which server the game talks to, and leaves its address in EnvConst.ResourceHost. If an
 * address is given or already set, Start only notes it and returns null; otherwise it settles a
 * key, opens a server on the players' folder and returns it for the caller to dispose. Open turns
 * the expected failures into messages for the player.
 */
using System.Security.Cryptography;
using Microsoft.AspNetCore.Connections;
using Tessary.Constants;
using Tessary.Scene;
using Tessary.Util;
using Vantrel.Assets;
using Vantrel.Platform;
using Vantrel.Server;

namespace Vantrel.Program;

/// <summary>The game's server in the game's own process, unless the player names another one.</summary>
static class LocalServer
{
    const int KeyLength = 32;
    const string PortTaken = "ポート {0} は別のプログラムが使っています。\nほかの番号を選んでください。"
        + "|Another program has port {0}: choose another one.";

    /// <returns>Null when the game goes to another server.</returns>
    public static GameServer? Start(string? otherServer, int port, bool lessons)
    {
        if (otherServer is not null) EnvConst.ResourceHost = otherServer.TrimEnd('/') + "/";
        var key = EnvConst.ConstConfigKey;
        // An empty key passes only for the own server, which gets a random one below. One of 31
        // characters is refused in both cases.
        if (key.Length != KeyLength && (key.Length > 0 || EnvConst.ResourceHost.Length > 0))
            throw new FormatException($"VANTREL_CONFIG_KEY must hold the server's key, {KeyLength} characters.");
        var players = Path.Combine(Folders.Persistent, "players");
        if (EnvConst.ResourceHost.Length > 0)
        {
            SaveUtil.Server = EnvConst.ResourceHost;
            // Only where no local players exist is the user adopted for the other server.
            if (!Directory.Exists(players)) SaveUtil.AdoptUser();
            return null;
        }
        // The length counts hex digits, not bytes, so the result meets the rule above. It must be
        // set before the server opens.
        if (key.Length == 0) EnvConst.ConstConfigKey = RandomNumberGenerator.GetHexString(KeyLength);
        var server = Open(players, port, lessons);
        EnvConst.ResourceHost = server.Address;
        Log.Info($"The server is at {server.Address}");
        return server;
    }

    static bool AreArchivesWhole()
    {
        var folder = new DirectoryInfo(Path.Combine(Folders.Data, "archives"));
        // Only files without an extension are checked, in parallel, and the first damaged one
        // settles the answer.
        return folder.GetFiles().Where(static file => file.Extension.Length == 0).AsParallel()
            .All(static file => ArchiveReader.IsWhole(file.FullName));
    }

    static GameServer Open(string players, int port, bool lessons)
    {
        // Nothing was downloaded so far: a damaged copy would come out in the middle of it.
        if (!Directory.Exists(players) && !AreArchivesWhole()) throw StartException.Incomplete;
        try
        {
            return new GameServer(Folders.Data, players, port,
                debugCommands: SystemFacts.IsDebugBuild, lessons: lessons,
                opensEveryQuest: SystemFacts.IsDebugBuild || LoginScene.Shortcut is not null);
        }
        catch (InvalidDataException)
        {
            // Damaged data that the check above didn't cover, as when players exist already, ends
            // in the same message.
            throw StartException.Incomplete;
        }
        catch (IOException fault) when (fault.InnerException is AddressInUseException)
        {
            throw new StartException(PortTaken, port);
        }
    }
}
