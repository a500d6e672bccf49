using System.Globalization;
using Vantrel.Platform;
using Vantrel.Server.Arena;

namespace Vantrel.Server.Players;

/// <summary>The players, each in a file of its own.</summary>
public sealed class PlayerStore
{
    const string Extension = ".player", Deleted = ".deleted", Damaged = ".damaged";
    const int FirstId = 1001;

    readonly Dictionary<int, Player> players = [];
    readonly HashSet<int> setBack = [];

    public PlayerStore(string folder)
    {
        Folder = folder;
        Directory.CreateDirectory(folder);
        WholeFile.Finish(folder);
        Battles = new BattleLogs(Path.Combine(folder, "battles"));
        var names = Directory.EnumerateFiles(folder, $"*{Extension}*")
            .Select(static path => Path.GetFileName(path).Split('.')[0] + Extension).Distinct().ToList();
        foreach (var path in names.Select(name => Path.Combine(folder, name)))
            if (File.Exists(path) || !File.Exists(path + Deleted)) Load(path);
    }

    public string Folder { get; }

    public BattleLogs Battles { get; }

    public IReadOnlyCollection<Player> All => players.Values;

    public Player? Find(int id) => players.GetValueOrDefault(id);

    /// <summary>There are files of the player, but none can be read.</summary>
    public bool IsDamaged(int id) => !players.ContainsKey(id) && !File.Exists(PathOf(id) + Deleted) && HasFiles(id);

    /// <summary>The player goes on from their former state, and hasn't been told yet.</summary>
    public bool TakeSetBack(int id) => setBack.Remove(id);

    public Player? FindFriend(int friendId) => players.Values.FirstOrDefault(player => player.FriendId == friendId);

    /// <summary>A player without anything but ids; saved by the first <see cref="Save"/>.</summary>
    public Player Create()
    {
        var id = players.Keys.Append(FirstId - 1).Max() + 1;
        while (HasFiles(id)) id++;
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
            if (change.File is not null) files.Add((Path.GetFileName(PathOf(player.Id)), change.File));
        WholeFile.Write(Folder, files);
        foreach (var (player, change) in changes) player.Keep(change);
        return changes;
    }

    /// <summary>The player is gone; the file stays under another name.</summary>
    public void PutAside(Player player)
    {
        players.Remove(player.Id);
        File.Move(PathOf(player.Id), PathOf(player.Id) + Deleted, overwrite: true);
    }

    /// <summary>Drops everything that wasn't saved.</summary>
    public void Restore(Player player)
    {
        if (player.IsSaved) player.GoBack();
        else players.Remove(player.Id);
    }

    /// <summary>
    /// The program may have been stopped between two states: then the newer one is whole already. When a file is
    /// damaged or lost, the player goes on from the state before; what is damaged stays, for whoever can mend it.
    /// </summary>
    void Load(string path)
    {
        var exists = File.Exists(path);
        foreach (var state in (string[])[exists ? path : path + WholeFile.Draft, path + WholeFile.Former])
        {
            if (TryRead(state, path) is not { } player) continue;
            if (state != path)
            {
                if (exists) File.Move(path, path + Damaged, overwrite: true);
                WholeFile.Write(path, File.ReadAllBytes(state));
            }
            if (state == path + WholeFile.Former) setBack.Add(player.Id);
            players.Add(player.Id, player);
            return;
        }
        Log.Error($"Nothing of {path} can be read.");
    }

    Player? TryRead(string file, string path)
    {
        if (!File.Exists(file)) return null;
        try
        {
            var player = new Player(File.ReadAllBytes(file));
            if (path == PathOf(player.Id) && player.FriendId > 0) return player;
            Log.Warn($"{file} is passed over: it holds player {player.Id}.");
        }
        // Whatever a damaged file leads to, the others' players can play.
        catch (Exception fault)
        {
            Log.Warn($"{file} can't be read: {fault.Message}");
        }
        return null;
    }

    /// <summary>Whatever is left of a player may still be wanted.</summary>
    bool HasFiles(int id) => Directory.EnumerateFiles(Folder, Path.GetFileName(PathOf(id)) + "*").Any();

    string PathOf(int id) => Path.Combine(Folder, id.ToString(CultureInfo.InvariantCulture) + Extension);
}
