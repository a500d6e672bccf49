/*
 * Checks the row of status icons over a unit: icons shared by a group, removal during a fade, late
 * panels, missing pictures and rotation when there are too many. Buffs are built by hand and given
 * to the icon container directly, so no skill has to be used. As the changes are animated, each
 * test steps some frames before it looks at the row.
 */
using Tessary.Battle.UI;

namespace Vantrel.Tests;

public sealed class IconTests : DisplayTest
{
    static BuffIconContainer Icons => HudOf(Allies[0]).IconGroup!;

    /// <summary>
    /// An endless life keeps time from removing the buff, so it goes when a test says so. Buffs
    /// with the same group share an icon, whatever their ids.
    /// </summary>
    static Buff MakeBuff(int id, int group, int icon = 1) => new()
    {
        isExactlyBuff = true,
        BuffMst = new() { BuffId = id, BuffGroup = group, BuffIconID = icon },
        Info = { LifeType = LifeType.Ever },
    };

    [Fact]
    public void BuffsThatShareAnIconTakeItAwayWhicheverEndsLast()
    {
        Stand();
        var first = MakeBuff(1, group: 7);
        var second = MakeBuff(2, group: 7);
        Icons.AddBuffIcon(first);
        Icons.AddBuffIcon(second);
        Rig.Step(Second);
        Icons.RemoveBuffIcon(first, false);
        Rig.Step(Second);
        // The second buff still needs the icon, so ending the first must leave exactly one, and
        // visible.
        Assert.True(Assert.Single(Icons.Icons).IsShown());
        Icons.RemoveBuffIcon(second, false);
        Rig.Step(Second);
        Assert.Empty(Icons.Icons);
    }

    [Fact]
    public void ABuffThatReturnsWhileItsIconFadesKeepsIt()
    {
        Stand();
        var buff = MakeBuff(1, group: 7);
        Icons.AddBuffIcon(buff);
        Rig.Step(Second);
        var icon = Icons.Icons[0];
        Icons.RemoveBuffIcon(buff, false);
        // A third of a second catches the icon in the middle of its fade.
        Rig.Step(20);
        Icons.AddBuffIcon(buff);
        Rig.Step(3 * Second);
        // It must be the same object, not a new one beside it, and fully opaque again.
        Assert.Same(icon, Assert.Single(Icons.Icons));
        Assert.Equal(1, icon.icon.Color.A);
    }

    [Fact]
    public void WhatAUnitHasBeforeItsPanelComesShowsThere()
    {
        Stand();
        // The panel goes first, so both icons arrive while there is none; setting it up again has
        // to bring them along.
        Allies[0].Hud.HidePlayerUI();
        Allies[0].Hud.AddBuffIcon(MakeBuff(1, group: 7));
        Allies[0].Hud.AddBadStatusIcon(BadStatusType.Poison);
        Display.SetupPlayerUI();
        Rig.Until(() => Panel.unitUiList[0].iconGroup.Icons.Count(static icon => icon.IsShown()) == 2, seconds: 5);
    }

    [Fact]
    public void AnIconWithoutAPictureShowsTheDefaultOne()
    {
        Stand();
        Icons.AddBuffIcon(MakeBuff(1, 1, icon: 77777));
        Rig.Until(() => Icons.Icons[0].icon is { Enabled: true, Sprite.Exists: true }, seconds: 5);
    }

    [Theory]
    [InlineData(BtlIconRotator.Order.leftToRight, BtlIconRotator.Alignment.left)]
    [InlineData(BtlIconRotator.Order.leftToRight, BtlIconRotator.Alignment.center)]
    [InlineData(BtlIconRotator.Order.rightToLeft, BtlIconRotator.Alignment.left)]
    public void WhateverComesAndGoesARowShowsEachIconInTurnAndEndsEmpty(BtlIconRotator.Order order,
        BtlIconRotator.Alignment alignment)
    {
        Stand();
        var row = Icons.buffIconGroup!;
        row.order = order;
        row.alignment = alignment;
        // The fixed seed makes each run play the same changes, so a failure can be repeated.
        var dice = new Random(1);
        var active = new HashSet<Buff>();
        // Six groups share three pictures, as 1 + i % 3 gives 2, 3, 1, 2, 3, 1. Icons must
        // therefore be told apart by group and not by picture.
        var buffs = Enumerable.Range(1, 6).Select(static i => MakeBuff(i, i, icon: 1 + i % 3)).ToArray();
        for (var round = 0; round < 12; round++)
        {
            for (var change = 0; change < 9; change++)
            {
                var buff = buffs[dice.Next(buffs.Length)];
                // Works as a switch: a buff that is absent comes, and one that is present goes.
                if (active.Add(buff)) Icons.AddBuffIcon(buff);
                else if (active.Remove(buff)) Icons.RemoveBuffIcon(buff, dice.Next(4) == 0);
                // From 0 to 49 frames, so that changes also fall into animations still under way.
                Rig.Step(dice.Next(50));
            }
            Rig.Step(2 * Second);
            var seen = new HashSet<int>();
            // Twelve looks a second apart give a row that is too full the time to rotate all its
            // groups through.
            for (var look = 0; look < 2 * buffs.Length; look++, Rig.Step(Second))
            {
                var shown = Icons.Icons.Where(static icon => icon.IsShown()).ToList();
                Assert.Equal(Math.Min(active.Count, row.maxColumns), shown.Count);
                // When all fit, each icon has a column to itself; a fuller row moves, so its
                // positions aren't checked.
                if (active.Count <= row.maxColumns)
                    Assert.Distinct(shown.Select(icon => row.PosToIndex(icon.GetAnchoredPosX())));
                seen.UnionWith(shown.Select(static icon => icon.ids.group));
            }
            Assert.Equal(active.Select(static buff => buff.BuffGroup).Order(), seen.Order());
        }
        foreach (var buff in active) Icons.RemoveBuffIcon(buff, false);
        Rig.Step(4 * Second);
        // Once the last icon has gone the row itself must be switched off as well.
        Assert.Empty(Icons.Icons);
        Assert.False(row.Owner.Active);
    }
}
