/*
 * Builds single battle widgets by hand under a root object of its own and feeds them units of a
 * running battle. Part makes a component on a new object, Fill hands a widget its named parts, and
 * the tests then call the widget's methods directly and read the parts back.
 */
using Tessary.Battle.UI;

namespace Vantrel.Tests;

/// <summary>Widgets of a unit that the battle's own display does not place.</summary>
public sealed class LooseWidgetTests : BattleTest
{
    readonly SceneObject root;

    public LooseWidgetTests()
    {
        Spar([new(Ren)], Scarecrow);
        Rig.Step(60);
        root = new SceneObject("widgets", Battle.Owner, rect: true);
        // Half the life goes before a widget is filled, hence the fill of 0.5 below.
        Foe.DecHp(Foe.Status.GetHp() / 2, false);
    }

    static BattleUnit Foe => Enemies[0];

    [Fact]
    public void ABarStandsOverItsEnemy()
    {
        var bar = Part<Image>();
        var widget = Part<BattleUiEnemy>().Fill(("hpGauge", bar));
        widget.SetEnemyData(Foe);
        widget.UpdateMe();
        Assert.Equal(0.5, bar.FillAmount, 0.02);
        Assert.InRange(widget.Transform.Position.Y - Foe.GetPosition().ToVector3().Y, 1, 3);
    }

    [Fact]
    public void AnEntryTellsOfItsUnitWhichCanBeChosenUnlessItIsOnlyLookedAt()
    {
        var hp = Part<Label>();
        var mark = Part<Image>().Owner;
        var entry = Part<BattleUiUnitInfo>().Fill(("hpBar", Part<Image>()), ("hpLabel", hp), ("target", mark),
            ("unitBtn", Part<UIScaleButton>()), ("anime", Part<ClipPlayer>()));
        List<BattleUnit> chosen = [], inspected = [];
        entry.SetUnitData(Foe, true, chosen.Add, inspected.Add);
        entry.OnTouchUnitBtn();
        Assert.Equal(($"{Foe.Status.GetHp()}", true), (hp.Text, mark.Active));

        // This overload takes no callback for choosing: touching both buttons must leave chosen as
        // it was and report the ally once.
        entry.SetUnitData(Allies[0], inspected.Add);
        entry.OnTouchUnitBtn();
        entry.OnTouchStateBtn();
        Assert.False(mark.Active);
        Assert.Equal([Foe], chosen);
        Assert.Equal([Allies[0]], inspected);
    }

    T Part<T>() where T : Component, new() => new SceneObject(typeof(T).Name, root, rect: true).Add<T>();
}
