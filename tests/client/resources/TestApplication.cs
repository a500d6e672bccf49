using Tessary.Resources;

namespace Vantrel.Tests.Resources;

/// <summary>Runs the set-up of the archives, and notes what the player is shown.</summary>
sealed class TestApplication : Component, IArchiveSetupHost
{
    public readonly List<string> Shown = [];

    public bool IsInitialized => true;

    public void ShowProgress(bool active) => Shown.Add(active ? "on" : "off");

    public void SetProgress(float rate, ulong downloadedSize, ulong totalSize) => Shown.Add($"{rate}");
}
