/*
 * Checks a text buffer of fixed capacity whose + operator changes its left operand and returns
 * that same object, which is why results can be discarded here.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class FixedStringTests
{
    [Fact]
    public void TextsAreAppendedAndReplacedInPlace()
    {
        var text = new FixedString(32);
        var other = new FixedString(4) + "DDD";
        Assert.Equal("", text.Cached());
        Assert.Same(text, text + "absd" + "c" + other);
        Assert.Equal("absdcDDD", text.ToString());
        text.Copy("x", 9);
        // Writing at 0 replaces the earlier text, and the zero character ends the new one.
        text.Copy("AA\0A", 0);
        Assert.True(text.Equals("AA"));
        Assert.Same(text.Cached(), text.Cached());
    }

    [Fact]
    public void WhatExceedsTheCapacityIsCut()
    {
        var text = new FixedString(5) + "abc";
        // Appending a text to itself fills the two places left; the rest is dropped without an
        // exception.
        _ = text + text;
        Assert.Equal("abcab", text.ToString());
        _ = text + "z";
        Assert.Equal("abcab", text.ToString());
    }
}
