/*
 * Checks that starting the engine takes away other users' access to the persistent folder and its
 * files, old and new.
 */
using Vantrel.Platform;

namespace Vantrel.Tests.Platform;

public class FoldersTests : EngineTest
{
    /// <summary>
    /// The low six mode bits: read, write and execute for group and others.
    /// </summary>
    const UnixFileMode Others = (UnixFileMode)0b111_111;

    [Fact]
    public void WhatThePlayerHasIsClosedToOtherUsers()
    {
        if (OperatingSystem.IsWindows()) return;
        var older = Path.Combine(Folders.Persistent, "older");
        var newer = Path.Combine(Folders.Persistent, "newer");
        File.WriteAllText(older, "");
        // Opened to 755 first, so that Start has something to close.
        foreach (var path in (string[])[older, Folders.Persistent])
            File.SetUnixFileMode(path, (UnixFileMode)0b111_101_101);

        Engine.Start();
        File.WriteAllText(newer, "");
        foreach (var path in (string[])[older, newer, Folders.Persistent])
            Assert.Equal(UnixFileMode.None, File.GetUnixFileMode(path) & Others);
    }
}
