using System.Runtime.InteropServices;

namespace Vantrel.Program;

/// <summary>
/// A copy for Windows opens no console. Started from one, it answers there, unless its output goes elsewhere.
/// </summary>
static partial class ParentConsole
{
    const int Parent = -1;
    const int Output = -11;
    const int Errors = -12;

    /// <summary>Before anything is written.</summary>
    public static void Join()
    {
        if (!OperatingSystem.IsWindows()) return;
        var output = GetStdHandle(Output);
        var errors = GetStdHandle(Errors);
        if (AttachConsole(Parent) == 0) return;
        // Joining may have put the console in place of a file or a pipe.
        if (LeadsElsewhere(output)) SetStdHandle(Output, output);
        if (LeadsElsewhere(errors)) SetStdHandle(Errors, errors);
    }

    static bool LeadsElsewhere(nint handle) => GetFileType(handle) != 0 && GetConsoleMode(handle, out _) == 0;

    [LibraryImport("kernel32")]
    private static partial int AttachConsole(int process);

    [LibraryImport("kernel32")]
    private static partial int GetConsoleMode(nint console, out int mode);

    [LibraryImport("kernel32")]
    private static partial int GetFileType(nint file);

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int which);

    [LibraryImport("kernel32")]
    private static partial int SetStdHandle(int which, nint handle);
}
