using System.ComponentModel;
using System.Diagnostics;

namespace Vantrel.Platform;

/// <summary>Shows web pages in the system's browser.</summary>
public static class Browser
{
    /// <summary>Tests look at the addresses instead.</summary>
    public static Action<Uri> Show { get; set; } = static address =>
        Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();

    /// <summary>Only "http" and "https": servers send these addresses. False when nothing was opened.</summary>
    public static bool Open(string url)
    {
        if (!Uri.TryCreate(url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
        {
            Log.Warn($"Not the address of a web page: \"{url}\"");
            return false;
        }
        try
        {
            Show(address);
            return true;
        }
        catch (Win32Exception fault)
        {
            Log.Warn($"No browser opens: {fault.Message}");
            return false;
        }
    }
}
