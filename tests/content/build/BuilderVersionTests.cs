/*
 * Checks that the builder's version hash follows the authored fields of component types.
 */
using Vantrel.Content.Build;

namespace Vantrel.Tests;

public class BuilderVersionTests
{
    [Fact]
    public void OnlyWhatContentFillsMakesANewVersion()
    {
        Assert.Equal(["Int32 size"], BuilderVersion.ShapeOf(typeof(Sign)));
        Assert.NotEqual(BuilderVersion.HashOfShapes([]), BuilderVersion.HashOfShapes([typeof(Sign)]));
        Assert.Equal(BuilderVersion.HashOfShapes([]), BuilderVersion.HashOfShapes([typeof(BuilderVersionTests)]));
    }

    sealed class Sign : Component
    {
        [Authored] public int size;
        /// <summary>
        /// It isn't marked Authored, so the shape above has size alone.
        /// </summary>
        public int taps;
    }
}
