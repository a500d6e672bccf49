using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Vantrel.Server.Rules;

/// <summary>What the content builder has made of the world, as far as the server needs it.</summary>
public sealed class ServedWorld
{
    readonly TimeProvider clock;

    /// <exception cref="IOException">The world isn't built.</exception>
    /// <exception cref="InvalidDataException">A part of it is damaged.</exception>
    public ServedWorld(string folder, TimeProvider clock)
    {
        this.clock = clock;
        ArchiveFolder = Path.Combine(folder, "archives");
        Archives = Array.ConvertAll(ReadList(Path.Combine(folder, "archives.json")), listed => listed.IsPacked
            ? listed.Pack(File.ReadAllBytes(Path.Combine(ArchiveFolder, listed.Name)))
            : listed);
        MasterVersion = VersionOf(Archives.Where(static archive => archive.IsMaster));
        ResourceVersion = VersionOf(Archives.Where(static archive => !archive.IsMaster));
        Tables = ReadTables(Path.Combine(folder, "server.tables"));
        Rules = new MasterRules(Path.Combine(ArchiveFolder, ServedArchive.MasterName));
    }

    /// <summary>Where the game reaches the server, with a slash at the end.</summary>
    public string Address { get; set; } = "";

    /// <summary>The server's own choice, never a request's.</summary>
    public bool AllowsDebugCommands { get; set; }

    /// <summary>Developers try any quest at any time.</summary>
    public bool OpensEveryQuest { get; set; }

    /// <summary>Without it new players begin as prologue and lessons would leave them.</summary>
    public bool GivesLessons { get; init; }

    public Random Dice { get; init; } = new();

    /// <summary>Opens the downloads to those who have signed on.</summary>
    public string Token { get; } = RandomNumberGenerator.GetHexString(32);

    public string ArchiveFolder { get; }

    public ServedArchive[] Archives { get; }

    public MasterRules Rules { get; }

    public int MasterVersion { get; }

    public int ResourceVersion { get; }

    public UnifiedVersionInfo Versions => new()
    {
        Token = Token,
        UnifiedVersionID = MasterVersion ^ ResourceVersion,
        MstVersion = MasterVersion,
        RscVersion = ResourceVersion,
    };

    public GameTime Now =>
        new(clock.GetUtcNow().UtcDateTime, Rules.Define(DefineMstConst.DEFINE_SWITCHING_TIME_OF_THE_DAY));

    /// <summary>The tables of the world's server folder by their codes.</summary>
    public OrderedDictionary<string, JsonKeyValue> Tables { get; }

    /// <summary>The rows of such a table; of a schedule, those that run now.</summary>
    public TRow[] Rows<TTable, TRow>() where TTable : RecordTable<TTable, TRow>, new() where TRow : new() =>
        Tables.TryGetValue(WireTable<TTable>.ClassName(), out var table)
            ? RecordTable<TTable, TRow>.Read(Rounds.At(table, Now.Seconds))
            : [];

    static ServedArchive[] ReadList(string path)
    {
        try
        {
            return JsonSerializer.Deserialize<ServedArchive[]>(File.ReadAllText(path))!;
        }
        catch (JsonException fault)
        {
            throw new InvalidDataException($"{path} is damaged.", fault);
        }
    }

    static OrderedDictionary<string, JsonKeyValue> ReadTables(string path)
    {
        try
        {
            return EnvelopeCodec.DecodeBody(File.ReadAllBytes(path));
        }
        catch (WireFormatException fault)
        {
            throw new InvalidDataException($"{path} is damaged.", fault);
        }
    }

    /// <summary>Another number whenever an archive changes; never 0.</summary>
    static int VersionOf(IEnumerable<ServedArchive> archives)
    {
        var hash =
            MD5.HashData(Encoding.ASCII.GetBytes(string.Concat(archives.Select(static archive => archive.Hash))));
        return BitConverter.ToInt32(hash) & 0x3fffffff | 1;
    }
}
