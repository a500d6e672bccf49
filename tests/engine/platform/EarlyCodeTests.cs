/*
 * Compiles the engine's methods ahead of use and checks, by the runtime's count for this thread,
 * that over a thousand went through.
 */
using System.Runtime;
using Vantrel.Platform;

namespace Vantrel.Tests;

public class EarlyCodeTests
{
    [Fact]
    public void NoMethodStopsTheOthersFromBeingCompiled()
    {
        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        EarlyCode.CompileAll(typeof(Engine).Assembly, "Vantrel");
        Assert.True(JitInfo.GetCompiledMethodCount(currentThread: true) > before + 1000);
    }
}
