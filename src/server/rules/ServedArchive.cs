namespace Vantrel.Server.Rules;

/// <summary>An archive that the game downloads, as the content builder lists it.</summary>
public sealed record ServedArchive(string Name, string Hash, int Size)
{
    public const string MasterName = "mst";

    /// <summary>The archive of the master sheets has a version of its own.</summary>
    public bool IsMaster => Name == MasterName;
}
