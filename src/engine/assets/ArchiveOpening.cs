using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>An archive on its way from file or stream.</summary>
public sealed class ArchiveOpening : Operation
{
    readonly string name;
    readonly Task<ArchiveReader> reading;

    internal ArchiveOpening(string name, Func<ArchiveReader> read) => (this.name, reading) = (name, Background.Run(read));

    /// <summary>None while it opens, and when it can't be read.</summary>
    public Archive? Archive { get; private set; }

    internal bool Step()
    {
        if (!reading.IsCompleted) return false;
        if (reading.IsCompletedSuccessfully) Archive = Archives.Add(new Archive(name, reading.Result));
        else Log.Warn($"{name} can't be opened: {reading.Exception!.InnerException!.Message}");
        return IsDone = true;
    }
}
