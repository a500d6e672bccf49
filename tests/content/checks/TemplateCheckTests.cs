using Vantrel.Content.Checks;

namespace Vantrel.Tests;

public class TemplateCheckTests : EngineTest
{
    /// <summary>The sample world as it stands: whatever is missing here would be a hole on somebody's screen.</summary>
    [Fact]
    public void EveryTemplateOfTheWorldIsWhole() => Assert.Empty(TemplateCheck.Run(SampleWorld.Folder));
}
