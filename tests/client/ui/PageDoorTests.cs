namespace Vantrel.Tests;

public sealed class PageDoorTests
{
    /// <summary>One with another name wouldn't be found, and its page would never open.</summary>
    [Fact]
    public void EveryDoorIsNamedSoThatItIsFound() => Assert.Empty(typeof(PageDoor).Assembly.GetTypes()
        .Where(static type => !type.IsAbstract && type.IsSubclassOf(typeof(PageDoor)))
        .Except(NamedTypes<PageDoor>.EndingIn("Door")));
}
