using Vantrel.Platform;

namespace Vantrel.Tests;

/// <summary>
/// What the engine asks of the machine, without a clock, network, browser or folders of the real one.
/// </summary>
public sealed class FakeMachine : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantrel").FullName;

    public FakeMachine()
    {
        Background.Inline = true;
        Rng.Seed(1);
        Vantrel.Platform.Clock.Source = Clock;
        HttpRequest.Carrier = Http;
        Browser.Show = Pages.Add;
        SystemFacts.GetFreeSpace = _ => FreeSpace;
        Folders.Data = Path.Combine(folder, "data");
        Folders.Persistent = Path.Combine(folder, "persistent");
        Folders.Temporary = Path.Combine(folder, "temporary");
    }

    public FakeClock Clock { get; } = new();

    public FakeHttp Http { get; } = new();

    /// <summary>What the browser was asked to show.</summary>
    public List<Uri> Pages { get; } = [];

    /// <summary>In bytes.</summary>
    public long FreeSpace { get; set; } = 1L << 40;

    public void Advance(float seconds)
    {
        Clock.Advance(seconds);
        Http.Deliver();
    }

    public void Dispose()
    {
        // Closes the archives.
        Engine.Start();
        if (OperatingSystem.IsLinux() && FindOpenFile() is { } file)
            throw new IOException($"{file} is still open: Windows wouldn't delete it.");
        Directory.Delete(folder, recursive: true);
    }

    string? FindOpenFile() => Directory.GetFileSystemEntries("/proc/self/fd")
        .Select(static handle => new FileInfo(handle).LinkTarget)
        .FirstOrDefault(file => file?.StartsWith(folder, StringComparison.Ordinal) == true);
}
