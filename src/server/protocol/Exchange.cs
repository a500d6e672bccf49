using Vantrel.Server.Home;
using Codes = Tessary.ConnectkeyConst;

namespace Vantrel.Server.Protocol;

/// <summary>A request with what it takes to answer it.</summary>
public sealed class Exchange(
    ServedWorld world, PlayerStore players, Session session, OrderedDictionary<string, JsonKeyValue> request)
{
    static readonly string[] common = [Codes.T_USER_INFO, Codes.T_VERSION, Codes.T_SIGNAL_KEY];

    readonly OrderedDictionary<string, JsonKeyValue> reply = [];
    readonly HashSet<Player> touched = [];
    readonly List<string> forgottenBattles = [];

    public ServedWorld World => world;

    public MasterRules Rules => world.Rules;

    public PlayerStore Players => players;

    public Session Session => session;

    /// <summary>The player who asks.</summary>
    /// <exception cref="Refusal">Nobody has signed on, or the account has moved to another device since.</exception>
    public Player Player => players.Find(session.PlayerId) is { } player
        && player.Account.Value.DeviceID == session.DeviceId
            ? Touch(player)
            : throw Refusal.SignOn;

    public Goods Goods => new(Player, Rules, Time);

    public Progress Progress => new(Player, Rules);

    public GameTime Time { get; } = world.Now;

    /// <summary>What the device says of itself and its player.</summary>
    public UserInfo Caller => Ask<T_USER_INFO, UserInfo>();

    /// <summary>The request's own table; empty when it has none.</summary>
    public JsonKeyValue Operation { get; } =
        request.FirstOrDefault(table => !common.Contains(table.Key)).Value ?? new();

    /// <summary>A cell of the operation; 0 when the request leaves it out.</summary>
    public int Number(string column) => Operation.GetValueInt(0, column);

    /// <summary>A cell of the operation; empty when the request leaves it out.</summary>
    public string Text(string column) => Operation.GetValue(0, column);

    /// <summary>The first row that the request has for a table.</summary>
    /// <exception cref="WireFormatException">It has none.</exception>
    public TRow Ask<TTable, TRow>() where TTable : RecordTable<TTable, TRow>, new() where TRow : new() =>
        AskAll<TTable, TRow>() is [var row, ..]
            ? row
            : throw new WireFormatException($"{typeof(TTable).Name} is missing");

    public TRow[] AskAll<TTable, TRow>() where TTable : RecordTable<TTable, TRow>, new() where TRow : new() =>
        request.TryGetValue(WireTable<TTable>.ClassName(), out var table) ? RecordTable<TTable, TRow>.Read(table) : [];

    /// <summary>
    /// Gives out something that each player gets once, as most finds and feats of the master tables are.
    /// </summary>
    /// <param name="need">Switches that must be on.</param>
    /// <param name="taken">Switches that turn on with it.</param>
    /// <exception cref="Refusal">It isn't due, or the player had it already.</exception>
    public void Claim(string? need, string? taken, string? reward, string? price = null)
    {
        if (string.IsNullOrEmpty(taken) || Progress.IsOn(taken)) throw Refusal.NotNow;
        Progress.Need(need);
        Goods.Pay(price);
        Goods.Grant(reward);
        Progress.TurnOn(taken);
    }

    /// <summary>As <see cref="Claim"/>, but asking again changes nothing.</summary>
    public void ClaimOnce(string? need, string? taken, string? reward)
    {
        if (!Progress.IsOn(taken)) Claim(need, taken, reward);
    }

    /// <summary>Marks a player whose changes count.</summary>
    public Player Touch(Player player)
    {
        touched.Add(player);
        return player;
    }

    public void Tell<TTable, TRow>(params IEnumerable<TRow> rows)
        where TTable : RecordTable<TTable, TRow>, new() where TRow : new() =>
        Tell(WireTable<TTable>.ClassName(), RecordTable<TTable, TRow>.Write(rows));

    public void Tell(string code, JsonKeyValue table) => reply[code] = table;

    /// <summary>Deletes its recording, once the player is saved without it.</summary>
    public void ForgetBattle(string logId) => forgottenBattles.Add(logId);

    /// <summary>Saves what has changed, and puts it into the reply.</summary>
    public OrderedDictionary<string, JsonKeyValue> Finish()
    {
        if (players.Find(session.PlayerId) is not null) new Overflow(this).Send();
        foreach (var (player, changes) in players.Save(touched))
            if (player.Id == session.PlayerId)
                foreach (var (code, table) in changes.Told) reply.TryAdd(code, table);
        forgottenBattles.ForEach(players.Battles.Delete);
        return reply;
    }

    public void Undo()
    {
        foreach (var player in touched) players.Restore(player);
    }
}
