using System.Globalization;
using Vantrel.Platform;
using Vantrel.Server.Arena;

namespace Vantrel.Server.Players;

/// <summary>The players, each in a file of its own.</summary>
public sealed class PlayerStore
{
    const string Extension = ".player";
    const int FirstId = 1001;

    readonly string folder;
    readonly Dictionary<int, Player> players = [];

    public PlayerStore(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        WholeFile.Finish(folder);
        Battles = new BattleLogs(Path.Combine(folder, "battles"));
        foreach (var path in Directory.EnumerateFiles(folder, "*" + Extension)) Load(path);
    }

    public BattleLogs Battles { get; }

    public IReadOnlyCollection<Player> All => players.Values;

    public Player? Find(int id) => players.GetValueOrDefault(id);

    /// <summary>There is a file for the player, but it can't be read.</summary>
    public bool IsDamaged(int id) => !players.ContainsKey(id) && File.Exists(PathOf(id));

    public Player? FindFriend(int friendId) => players.Values.FirstOrDefault(player => player.FriendId == friendId);

    /// <summary>A player without anything but ids; saved by the first <see cref="Save"/>.</summary>
    public Player Create()
    {
        var id = players.Keys.Append(FirstId - 1).Max() + 1;
        while (File.Exists(PathOf(id))) id++;
        var player = new Player(default);
        player.Account.Value.UserID = id.ToString(CultureInfo.InvariantCulture);
        player.Account.Value.FriendID = (100_000_000 + id).ToString(CultureInfo.InvariantCulture);
        Transfers.GiveId(player);
        players.Add(id, player);
        return player;
    }

    /// <summary>Saves what has changed of all of them or, when the disk refuses, of none.</summary>
    public Dictionary<Player, PlayerChanges> Save(IEnumerable<Player> touched)
    {
        var changes = touched.ToDictionary(static player => player, static player => player.FindChanges());
        var files = new List<(string Name, byte[] Bytes)>();
        foreach (var (player, change) in changes)
        {
            if (change.File is null) continue;
            var path = PathOf(player.Id);
            if (File.Exists(path)) File.Copy(path, path + ".before", overwrite: true);
            files.Add((Path.GetFileName(path), change.File));
        }
        WholeFile.Write(folder, files);
        foreach (var (player, change) in changes) player.Keep(change);
        return changes;
    }

    /// <summary>The player is gone; the file stays under another name.</summary>
    public void PutAside(Player player)
    {
        players.Remove(player.Id);
        File.Move(PathOf(player.Id), PathOf(player.Id) + ".deleted", overwrite: true);
    }

    /// <summary>Drops everything that wasn't saved.</summary>
    public void Restore(Player player)
    {
        if (player.IsSaved) player.GoBack();
        else players.Remove(player.Id);
    }

    /// <summary>A damaged file is left for whoever can mend it; the player's former state lies beside it.</summary>
    void Load(string path)
    {
        try
        {
            var player = new Player(File.ReadAllBytes(path));
            if (path == PathOf(player.Id) && player.FriendId > 0) players.Add(player.Id, player);
            else Log.Error($"{path} is passed over: it holds player {player.Id}.");
        }
        // Whatever a damaged file leads to, the others' players can play.
        catch (Exception fault)
        {
            Log.Error($"{path} can't be read: {fault.Message}");
        }
    }

    string PathOf(int id) => Path.Combine(folder, id.ToString(CultureInfo.InvariantCulture) + Extension);
}
