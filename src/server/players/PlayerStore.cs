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

    /// <returns>What has changed, for the game.</returns>
    public List<(string Code, JsonKeyValue Content)> Save(Player player)
    {
        var (file, told) = player.TakeChanges();
        if (file is null) return told;
        var path = PathOf(player.Id);
        if (File.Exists(path)) File.Copy(path, path + ".before", overwrite: true);
        WholeFile.Write(path, file);
        return told;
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
        players.Remove(player.Id);
        if (File.Exists(PathOf(player.Id))) Load(PathOf(player.Id));
    }

    /// <summary>A damaged file is left for whoever can mend it; the player's former state lies beside it.</summary>
    void Load(string path)
    {
        try
        {
            var player = new Player(File.ReadAllBytes(path));
            if (path == PathOf(player.Id)) players.Add(player.Id, player);
            else Log.Error($"{path} is passed over: it holds player {player.Id}.");
        }
        catch (Exception fault) when (fault
            is IOException or WireFormatException or FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"{path} can't be read: {fault.Message}");
        }
    }

    string PathOf(int id) => Path.Combine(folder, id.ToString(CultureInfo.InvariantCulture) + Extension);
}
