/*
 * Checks the integer vector's arithmetic in thousandths and the numbers that muzzle names map to.
 */
namespace Vantrel.Tests;

public class IntVectorTests
{
    [Fact]
    public void ComponentsAreThousandths()
    {
        // Conversion rounds halves to even, 62.5 to 62 and 187.5 to 188, whereas scaling below
        // cuts off, 499.5 to 499. A normalized vector has length 1000.
        Assert.Equal(new IntVector(62, 188, -62), new IntVector(new Vector3(0.0625f, 0.1875f, -0.0625f)));
        Assert.Equal(new IntVector(600, 0, 800), new IntVector(3000, 0, 4000).normalized);
        Assert.Equal(IntVector.zero, IntVector.zero.normalized);
        Assert.Equal(new IntVector(0, 0, 1), IntVector.Cross(new(1, 0, 0), new(0, 1, 0)));
        Assert.Equal(new IntVector(-750, 0, 499), new IntVector(-1500, 0, 999) * 0.5f);
        Assert.True(new Vector3(1, 0.5f, 0) == new IntVector(1000, 500, 0));
    }

    /// <summary>
    /// An unknown name gives 0, the same as muzzle0.
    /// </summary>
    [Theory]
    [InlineData("Center", 351), InlineData("muzzle0", 0), InlineData("Muzzle3", 102), InlineData("xmuzzle", 0)]
    public void MuzzlesHaveNames(string name, int muzzle) => Assert.Equal(muzzle, BattleUtils.MuzzleNameToInt(name));
}
