/*
 * Checks the widgets that turn a unit's numbers into text, colour, sprite index and visibility.
 * Put makes a scene object with one component, Fill hands such parts to a widget by field name,
 * and a setup method then does the work under test. Results are read off the parts themselves, so
 * a part must be filled in before the setup call.
 */
using Tessary.UI.Unit;

namespace Vantrel.Tests;

public class UnitValueTests : RulesTest
{
    static T Put<T>(float width = 100) where T : Component, new()
    {
        var place = new SceneObject(rect: true);
        place.Rect.SizeDelta = new(width);
        return place.Add<T>();
    }

    [Fact]
    public void DifferencesStandBesideTheirArrow()
    {
        var arrow = Put<Image>(width: 18).Owner.Add<ChangeSpriteImage>();
        var label = Put<Label>();
        var diff = Put<UIDiffValue>().Fill(
            ("arrow", arrow), ("value", label), ("alignCenter", true), ("hideIfZero", true));
        arrow.sprites = [new(new(4, 4), Rect.Unit) { Name = "up" }, new(new(4, 4), Rect.Unit) { Name = "down" }];
        arrow.isNativeSize = false;
        // The sign isn't written: 125 stands alone, while the colour and sprite 1, "down", tell
        // that it is a loss.
        diff.Setup(-125);
        Assert.Equal(("125", UIConst.DownColor, 1), (label.Text, label.Color, arrow.ImageIndex));
        // With centred pivots the centres lie 18 / 2 + 100 / 2 = 59 apart, so the label's box
        // begins at -11.4, where the arrow ends.
        Assert.Equal(-20.4f, arrow.Transform.LocalPosition.X, 3);
        Assert.Equal(38.6f, label.Transform.LocalPosition.X, 3);
        diff.Setup(0);
        Assert.False(diff.Owner.Active);
    }

    [Theory]
    [InlineData(12, 10, "+12", 2)]
    [InlineData(0, 0, "0", 1)]
    [InlineData(-3, 0, "-3", 0)]
    public void ValuesTellTheirChange(int now, int before, string text, int color)
    {
        var label = Put<Label>();
        var status = Put<UIStatusValue>().Fill(("baseValue", label), ("signed", true));
        status.SetSignedValue(now, before, 0);
        Assert.Equal((text, UIConst.ValueColors[color]), (label.Text, label.Color));
        status.SetBaseValue(now, "[{0}]");
        Assert.Equal($"[{text}]", label.Text);
    }

    [Fact]
    public void ResistancesStandInTheirOrder()
    {
        Tables.Load();
        var marks = Enumerable.Range(0, 6).Select(static _ => Put<Image>().Owner.Add<ChangeSpriteImage>()).ToArray();
        foreach (var mark in marks)
            mark.sprites =
                [.. Enumerable.Range(0, 3).Select(static _ => new Vantrel.Rendering.Sprite(new(4, 4), Rect.Unit))];
        var resist = Put<UIStatResistImage>().Fill(("images", marks));
        // From 50 up a mark shows sprite 1, at 100 sprite 2, and at -50 sprite 0; 49 and -49 hide
        // it.
        Assert.True(resist.Setup(new UnitResistStatus
        {
            Poison = 100, Sick = 50, Silence = 49, Curse = -49, Darkness = -50, Paralysis = 99,
        }));
        var shown = marks.Select(static mark => mark.Owner.Active ? $"{mark.ImageIndex}" : "-");
        Assert.Equal("2 1 - - 0 1", string.Join(' ', shown));
        Assert.False(resist.Setup(new int[6]));

        var texts = marks.Select(mark => mark.Owner.Add<Label>()).ToArray();
        var words = Put<UIStatResist>().Fill(("texts", texts));
        words.Setup(new UIItemData { resistStats = [0, 0, 0, 0, 0, 100] });
        // The texts have an order of their own: the sixth number belongs to the third text.
        Assert.Equal([false, false, true, false, false, false], texts.Select(static text => text.Owner.Active));
    }

    [Fact]
    public void TheSoulPaneKeepsUpWithTheAmounts()
    {
        var amount = Put<Label>();
        var pane = Put<UIRequirementUnitSoulPane>().Fill(("AmountText", amount));
        // Five are needed but three are there, hence the red; in the next call 5 of 6 is enough.
        pane.SetSoulAmount(3, 5);
        Assert.Equal((true, "<size=+8><color=#EA1111>5</color></size>/3"), (pane.IsNotEnough, amount.Text));
        pane.Setup(0, 6, 5);
        Assert.Equal((false, "<size=+8>5</size>/6"), (pane.IsNotEnough, amount.Text));
    }
}
