/*
 * Checks that Messages.Send calls methods by name, fits a loosely typed argument to the parameter,
 * and keeps faults inside. Listener notes each call in Heard, a list inherited from Base, so the
 * order and the converted values can be compared.
 */
namespace Vantrel.Tests;

public class MessagesTests : EngineTest
{
    enum Mood { Calm, Wild }

    class Base : Component
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// Private in the base class, yet it must be found on a Listener.
        /// </summary>
        void Plain() => Heard.Add("plain");
    }

    class Listener : Base
    {
        public void Count(float value) => Heard.Add($"count {value}");
        void Feel(Mood mood) => Heard.Add($"feel {mood}");
        int Take(Component? other) => Heard.Count + (other is null ? 0 : 1);
        void Fail() => throw new InvalidOperationException("no");
    }

    [Fact]
    public void ArgumentsFitTheMethod()
    {
        var listener = new SceneObject("a").Add<Listener>();
        // A surplus argument is dropped, numbers and enum names are converted, and null becomes
        // the default value, here Calm. Take leaves no note; only the true from Send shows that it
        // ran.
        foreach (var (method, argument) in new (string, object?)[]
            { ("Plain", null), ("Plain", 3), ("Count", 3), ("Count", "2.5"), ("Feel", "Wild"), ("Feel", null), ("Take",
                null) })
            Assert.True(Messages.Send(listener.Owner, method, argument));
        Assert.Equal(["plain", "plain", "count 3", "count 2.5", "feel Wild", "feel Calm"], listener.Heard);
        Assert.False(Messages.Send(listener.Owner, "Nobody"));
    }

    [Fact]
    public void AFaultIsToldAndStaysThere()
    {
        var listener = new SceneObject("a").Add<Listener>();
        Messages.Send(listener.Owner, "Fail");
        Assert.Contains("Listener.Fail on a", Assert.Single(Errors));
        Errors.Clear();
    }
}
