/*
 * Feeds faulty command lines to Options.Read and checks that it throws a FormatException whose
 * message tells the user what is wrong.
 */
using Vantrel.Program;

namespace Vantrel.Tests;

public class OptionsTests
{
    /// <summary>
    /// An empty value counts as a missing one, and 65536 is one above the highest port. A server
    /// address excludes both options named in the message, in either order.
    /// </summary>
    [Theory]
    [InlineData("--data needs a value.", "--data", ""), InlineData("--data needs a value.", "--data")]
    [InlineData("--port and --no-lessons", "--no-lessons", "--server", "http://127.0.0.1:4680/")]
    [InlineData("--port and --no-lessons", "--server", "http://127.0.0.1:4680/", "--port", "4681")]
    [InlineData("\"1\" is no size.", "--size", "1"), InlineData("from 1 to 65535", "--port", "65536")]
    [InlineData("There is no option \"--shwo\".", "--shwo", "map")]
    public void WhatCannotBeDoneIsRefused(string told, params string[] words) =>
        Assert.Contains(told, Assert.Throws<FormatException>(() => Options.Read(words)).Message);
}
