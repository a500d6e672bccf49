using Vantrel.Platform;

namespace Tessary;

/// <summary>Where the game's servers are and how long to wait for them.</summary>
public sealed partial class ConstConfig
{
    public const string DefaultName = "Default";

    public readonly Body[] Servers;

    /// <summary>The settings in force: those of the default entry under those of the chosen one.</summary>
    public Body Current { get; private set; }

    /// <summary>The server to offer first; null when there is nothing to choose.</summary>
    public readonly string? DefaultServerName;

    public ConstConfig(string json)
    {
        Servers = Json.Read<Document>(json).Servers;
        DefaultServerName = Array.Find(Servers, server => server.Name != DefaultName)?.Name;
        Current = new();
        OverwriteCurrent(DefaultName);
    }

    /// <summary>Takes what the named entry sets; false when there is no such entry.</summary>
    public bool OverwriteCurrent(string? name)
    {
        var server = Array.Find(Servers, server => server.Name == name);
        if (server is null) return false;
        Current.Overwrite(server);
        return true;
    }

    /// <summary>Goes over to another server.</summary>
    public void Apply(string? name, string? serverUri = null)
    {
        Current = new();
        OverwriteCurrent(DefaultName);
        if (!string.IsNullOrEmpty(name)) OverwriteCurrent(name);
    }

    sealed class Document
    {
        public Body[] Servers = [];
    }
}
