/*
 * Holds the panels that describe one unit: name and health, type, resistances and status icons.
 * Setup fills a panel for a unit and a side, and Show then unrolls it by growing its horizontal
 * scale in OnUpdate. Each subclass calls the base Setup first, which picks the background.
 */
using Tessary.Master;
using Tessary.UI.Unit;

namespace Tessary.Battle.UI;

/// <summary>Tells something of the unit in question. It unrolls from its pivot, which lies at its left edge.</summary>
public class BtlUnitSelPanel : Component
{
    /// <summary>
    /// The unrolling starts from this sliver of the width instead of from a scale of exactly 0.
    /// </summary>
    const float RolledUp = 0.001f;

    [Authored("for enemies, then for the own side")] ChangeSpriteImage bg;

    /// <summary>
    /// Both start at 0, so OnUpdate leaves the scale alone until Show is called.
    /// </summary>
    float duration, elapsed;

    public virtual void Setup(BattleUnit unit, bool forEnemy) => bg.SetImageSprite(forEnemy ? 0 : 1);

    public void Show(float seconds)
    {
        Owner.Active = true;
        duration = seconds;
        elapsed = 0;
        // With 0 seconds the panel is at full width at once, and OnUpdate never comes to divide by
        // that duration.
        Transform.LocalScale = new(seconds > 0 ? RolledUp : 1, 1, 1);
    }

    protected override void OnUpdate()
    {
        // The cap at 1 makes the last step land on the full width. The curve is fast at first:
        // halfway through the time, the panel is about three quarters open.
        if (elapsed < duration)
            Transform.LocalScale = new(Easing.OutQuad(RolledUp, 1, Math.Min((elapsed += Time.Delta) / duration, 1)), 1,
                1);
    }
}

public sealed class BtlUnitSelNamePanel : BtlUnitSelPanel
{
    const int LevelMessage = 60033501, EnemyBar = 3;

    [Authored] Image bossLabel, hpBar;
    [Authored] Label nameText, levelText;

    public override void Setup(BattleUnit unit, bool forEnemy)
    {
        base.Setup(unit, forEnemy);
        bossLabel.SetShown(unit.IsBoss());
        nameText.SetFitted(unit.UnitName);
        levelText.Text = Wording.Of(LevelMessage, unit.GetLevel());
        hpBar.ShowHp(unit);
        // Done after ShowHp, so that an enemy's bar ends up with this sprite.
        if (forEnemy) hpBar.Get<ChangeSpriteImage>()!.SetImageSprite(EnemyBar);
    }
}

public sealed class BtlUnitSelTypePanel : BtlUnitSelPanel
{
    [Authored] ChangeSpriteImage decoImage, typeIcon;
    [Authored] Label typeText;

    public override void Setup(BattleUnit unit, bool forEnemy)
    {
        base.Setup(unit, forEnemy);
        var type = unit.Status.BaseCharType;
        decoImage.SetImageSprite(forEnemy ? 0 : 1);
        typeIcon.ShowType(type);
        typeText.Text = MasterUtil.GetCharacterTypeMst((int)type).NAMEValue()
            ?? "";
    }
}

/// <summary>Of a monster one knows them only after having beaten one like it.</summary>
public sealed class BtlUnitSelResistPanel : BtlUnitSelPanel
{
    [Authored] UIElementResist elmResist;
    [Authored] UIStatResist statResist;
    [Authored] Label[] elmUnknownTexts = [];

    public override void Setup(BattleUnit unit, bool forEnemy)
    {
        base.Setup(unit, forEnemy);
        // The own side and player units among the enemies are always known; any other enemy needs
        // a knockdown count of at least 1.
        var isKnown = !forEnemy || unit is PlayerUnit
            || BattleUtils.GetMonsterKnockdownCount(unit.Status.SwitchID) >= 1;
        foreach (var text in elmUnknownTexts) text.SetShown(!isKnown);
        elmResist.ShowValues(isKnown);
        if (isKnown) unit.ShowResists(elmResist, statResist);
        else statResist.SetAllUnknown();
    }
}

public sealed class BtlUnitSelStatusPanel : BtlUnitSelPanel
{
    [Authored] BtlSimpleIconGroup iconGroup;
    [Authored("in place of the icons", Optional = true)] Label? emptyText;

    /// <summary>
    /// The result of the latest Setup. BtlUnitSelect reads it so that a tap on a panel without
    /// icons does not open the toast.
    /// </summary>
    public bool hasAnyIcons { get; private set; }

    public override void Setup(BattleUnit unit, bool forEnemy)
    {
        base.Setup(unit, forEnemy);
        hasAnyIcons = iconGroup.Setup(unit);
        emptyText.SetShown(!hasAnyIcons);
    }
}
