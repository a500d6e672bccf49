/*
 * Holds the drawing steps that several battle menus share, as extension methods on the UI parts
 * and on the unit. Fill and FitToRows work together: one hides the rows that aren't needed, the
 * other leaves hidden rows out of the height. The rest read a unit's status or its UnitHud and
 * pass the result to images, labels and icons. A unit whose Hud is no UnitHud yields no bad
 * statuses and no buffs.
 */
using Tessary.UI.Unit;

namespace Tessary.Battle.UI;

/// <summary>What the menus and choices of a battle show alike.</summary>
static class MenuParts
{
    const int MostHp = 9999999, MostMp = 99999;

    /// <summary>Gives a group so many children: those that it has, then copies of the template.</summary>
    public static void Fill<T>(this UIRect group, T template, int count, Action<T, int> setup) where T : Component
    {
        // Runs to the larger of both counts. With 3 children and a count of 5, three are reused
        // and two copied; with a count of 2, the third is only switched off and not set up.
        for (var i = 0; i < Math.Max(count, group.ChildCount); i++)
        {
            // Children are reused by position, so each one already in the group must carry a T.
            var child = i < group.ChildCount ? group.Children[i].Owner.Get<T>()! : SceneObject.Copy(template, group);
            child.Owner.Active = i < count;
            if (i < count) setup(child, i);
        }
    }

    /// <summary>Makes a group as tall as its shown children together.</summary>
    public static float FitToRows(this UIRect group)
    {
        // Hidden rows don't count, and nothing is added for gaps between rows. With no row shown
        // the height becomes 0.
        var height = group.Children.Where(static row => row.Owner.Active).Sum(static row => row.Owner.Rect.Height);
        group.SetSize(1, height);
        return height;
    }

    /// <summary>
    /// Numbers outside the range are shown as its nearest end: -5 as 0, and 12000000 as 9999999.
    /// </summary>
    public static int ShownHp(int hp) => Math.Clamp(hp, 0, MostHp);

    /// <param name="mp">In thousandths.</param>
    public static int ShownMp(int mp) => Math.Clamp(mp / BattleUnitStatus.MpUnit, 0, MostMp);

    public static (int Now, int Max) ShownHp(this BattleUnit unit) =>
        (ShownHp(unit.Status.GetHp()), ShownHp(unit.Status.GetMaxStatus(StatusType.Hp, true)));

    public static (int Now, int Max) ShownMp(this BattleUnit unit) =>
        (ShownMp(unit.Status.GetMp()), ShownMp(unit.Status.GetMaxStatus(StatusType.Mp, true)));

    /// <summary>Green, and as it empties yellow and red.</summary>
    public static void ShowHp(this Image bar, BattleUnit unit)
    {
        bar.FillAmount = Math.Clamp(unit.Status.GetStatusRatio(StatusType.Hp), 0, 1);
        // The sprite goes by the clamped fill, so the colour fits the length that is seen. A bar
        // without a ChangeSpriteImage keeps its look.
        if (bar.Get<ChangeSpriteImage>() is { } colors) colors.SetImageSprite(DelayGauge.HpSpriteOf(bar.FillAmount));
    }

    /// <summary>As its panel has it.</summary>
    public static void ShowFace(this Image thumbnail, BattleUnit unit)
    {
        // Without an existing panel the thumbnail keeps the sprite it has; the tint for alive or
        // dead is set all the same.
        if (unit.Hud is UnitHud { UnitUI: { Exists: true } panel }) thumbnail.Sprite = panel.thumbnail.Sprite;
        thumbnail.Color = unit.Status.GetHp() != 0 ? BattleUiUnit.ThumbnailAliveColor : BattleUiUnit.ThumbnailDeadColor;
    }

    /// <summary>Marks a friend's unit, and a guest who takes no orders.</summary>
    public static void ShowOrigin(this ChangeSpriteImage plate, BattleUnit unit, Label friendText, Label npcText)
    {
        // A friend's unit is never a guest too, so at most one of the two texts shows. An NPC that
        // can be operated gets no mark, and the plate is hidden.
        var isGuest = !unit.IsFriend && unit.IsNpc && !unit.Operatable;
        plate.SetShown(unit.IsFriend || isGuest);
        plate.SetImageSprite(isGuest ? 1 : 0);
        friendText.SetShown(unit.IsFriend);
        npcText.SetShown(isGuest);
        if (unit.IsFriend) friendText.Text = Wording.Of(UiMsg.MSG_BTL_UNIT_FRIEND);
        if (isGuest) npcText.Text = Wording.Of(UiMsg.MSG_BTL_UNIT_NPC);
    }

    /// <summary>
    /// A type missing from the table falls back to sprite 0.
    /// </summary>
    public static void ShowType(this ChangeSpriteImage icon, CharacterType type) =>
        icon.SetImageSprite(UIConst.CharacterTypeToIndex.GetValueOrDefault(type));

    public static void ShowLeague(this ChangeSpriteImage icon, int leagueID) =>
        icon.SetImageSprite(UIConst.ArenaLeagueIDToIconIndex.GetValueOrDefault((ArenaLeagueID)leagueID));

    /// <summary>As they stand with its buffs.</summary>
    public static void ShowResists(this BattleUnit unit, UIElementResist elements, UIStatResist badStatuses)
    {
        var status = unit.Status.GetStatusParam();
        // The order matters: the final status is worked out first, then the buffs change its
        // resists in place through ref, and only then do the two displays read them.
        status.CalcFinalStatus();
        unit.GetBuff().CombineElementResists(ref status.FinalStatus.ResistElem, 1);
        unit.GetBuff().CombineBadStatusResists(ref status.FinalStatus.ResistStat, 1);
        elements.Setup(status.FinalStatus.ResistElem);
        badStatuses.Setup(status.FinalStatus.ResistStat);
    }

    /// <summary>
    /// Sorted by number, so the icons don't depend on the order in which the HUD holds them.
    /// </summary>
    public static IEnumerable<int> ShownBadStatuses(this BattleUnit unit) =>
        unit.Hud is UnitHud hud ? hud.BadStatuses.Cast<int>().Order() : [];

    /// <summary>Those that have an icon, each kind once.</summary>
    public static IEnumerable<Buff> ShownBuffs(this BattleUnit unit, bool debuffs) => unit.Hud is UnitHud hud
        ? hud.Buffs.Where(buff => buff.BuffMst is { BuffIconID: not 0 } && buff.Info.IsDebuff == debuffs)
            .DistinctBy(static buff => buff.BuffID)
        : [];
}
