/*
 * Holds the README of the scripts against the functions that scripts have, in both directions: a
 * function without its line is told, and so is a line whose function or parameters don't exist.
 */
using Vantrel.Content.Build;
using Vantrel.Content.Checks;

namespace Vantrel.Tests;

public sealed class ScriptCheckTests : IDisposable
{
    readonly string world = Directory.CreateTempSubdirectory("scripts").FullName;

    public void Dispose() => Directory.Delete(world, recursive: true);

    [Theory]
    [InlineData("", "the line of UnitGetPos(unit) is missing")]
    [InlineData("| `UnitGetPos(unit, more)` | where it is |", "(1): scripts have no function UnitGetPos(unit, more)")]
    public void TheScriptsReadMeCantGoStale(string line, string mistake)
    {
        Directory.CreateDirectory(Path.Combine(world, "archives/lua"));
        File.WriteAllText(Path.Combine(world, "archives/lua/README.md"), line);
        File.WriteAllText(Path.Combine(world, "palette.txt"), "ink #000000");
        // The check may tell more than this mistake, so one match is enough.
        Assert.Contains(ScriptCheck.Run(World.Open(world)), fault => fault.Message.Contains(mistake));
    }
}
