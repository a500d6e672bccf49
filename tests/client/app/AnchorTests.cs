/*
 * Checks how an anchor string is split into a name and its values.
 */
namespace Vantrel.Tests;

public sealed class AnchorTests
{
    /// <summary>
    /// The first of two equal keys wins, parts without a key or an equals sign are dropped, and
    /// only the first equals sign separates.
    /// </summary>
    [Theory]
    [InlineData("arena?tab=2&x=1&tab=3", "arena", "tab=2 x=1")]
    [InlineData("arena", "arena", "")]
    [InlineData("a?=5&b&c=d=e", "a", "c=d=e")]
    [InlineData(null, "", "")]
    public void AnchorsNameAPlaceAndItsValues(string? anchor, string name, string values)
    {
        Assert.Equal(name, BaseScene.ParseAnchorString(anchor, out var found));
        Assert.Equal(values, string.Join(' ', found.Select(pair => $"{pair.Key}={pair.Value}")));
    }
}
