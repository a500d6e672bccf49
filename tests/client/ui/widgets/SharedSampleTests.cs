/*
 * Runs each named sample in the High layer for 30 steps, destroys it and steps twice more, so that
 * errors from its removal are caught too.
 */
namespace Vantrel.Tests;

public class SharedSampleTests : SharedUITest
{
    [Theory]
    [InlineData("values"), InlineData("rows"), InlineData("reading"), InlineData("lights"), InlineData("item-icons")]
    [InlineData("web"), InlineData("result"), InlineData("confirm")]
    public void SamplesWorkInsideTheInterface(string name)
    {
        var sample = SampleWorld.Open("samples").Get<SceneObject>($"sample-{name}")!.Copy(UI.GetLayer(LayerTypes.High));
        Play.Step(30);
        EngineObject.Destroy(sample);
        Play.Step(2);
        Assert.Empty(Errors);
    }
}
