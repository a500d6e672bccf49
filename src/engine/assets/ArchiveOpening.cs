using Vantrel.Platform;

namespace Vantrel.Assets;

/// <summary>An archive on its way from file or stream.</summary>
public sealed class ArchiveOpening : Operation
{
    readonly string name;
    readonly Task<ArchiveReader> reading;
    bool isGivenUp;

    internal ArchiveOpening(string name, Func<ArchiveReader> read)
    {
        this.name = name;
        reading = Background.Run(read);
    }

    /// <summary>None while it opens, and when it can't be read.</summary>
    public Archive? Archive { get; private set; }

    /// <summary>Closes the archive; one that isn't open yet never will be.</summary>
    public void Close(bool withAssets)
    {
        isGivenUp = true;
        Archive?.Unload(withAssets);
    }

    internal bool Step()
    {
        if (!reading.IsCompleted) return false;
        if (!reading.IsCompletedSuccessfully)
        {
            Log.Warn($"{name} can't be opened: {reading.Exception!.InnerException!.Message}");
            Archives.TellFailure();
        }
        else if (isGivenUp) reading.Result.Dispose();
        else Archive = Archives.Add(new Archive(name, reading.Result));
        return IsDone = true;
    }
}
