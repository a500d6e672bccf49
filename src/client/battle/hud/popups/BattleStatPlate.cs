namespace Tessary.Battle.UI;

/// <summary>What floats over a unit: its life, its name while it is the target, its status icons.</summary>
public class BattleStatPlate : Billboard
{
    const int NormalSortOrder = 100, LockOnSortOrder = 101;
    const float BarHeight = 16, NameHeight = 20, ArenaNameHeight = 18, NameMargin = 4;

    /// <summary>The bar's sprite for the second side: the player's in quests, the opponent's in the arena.</summary>
    const int SecondPattern = 3;

    [Authored] UIRect hpBarFrame, typeIconGroup, nameGroup, arenaGroup;
    [Authored] DelayGauge hpBar;
    [Authored("by character type")] ChangeSpriteImage typeIcon;
    [Authored("in the arena: the player's side, the opponent's")] ChangeSpriteImage emblem;
    [Authored] Label namePlate, arenaNamePlate;
    [Authored("from the unit's head, in world units")] Vector2 offset = new(0, 1.5f);
    [Authored] public BuffIconContainer iconGroup;

    BattleUnit? unit;

    /// <summary>From the unit's feet; measured once, so that the plate doesn't nod with the head.</summary>
    Vector3? pivot;

    bool isFirst, showName, isArena, isGrayed;

    public void Setup(BattleUnit unit, bool showName, bool showHpBar)
    {
        this.unit = unit;
        isArena = unit.manager.IsArena;
        this.showName = showName || isArena;
        emblem.SetImageSprite(unit.IsPlayers ? 0 : 1);
        var barPatternBase = unit.IsPlayers != isArena ? SecondPattern : 0;
        hpBar.SetImageSprite(barPatternBase);
        emblem.SetShown(isArena);
        hpBarFrame.SetShown(showHpBar);
        nameGroup.SetShown(!isArena);
        arenaGroup.SetShown(isArena);
        namePlate.SetShown(false);
        typeIconGroup.SetShown(false);

        var y = showHpBar ? BarHeight : 0;
        if (this.showName) y += SetupName(unit, y);
        iconGroup.Owner.Rect.SetY(y);
        iconGroup.Setup();
        pivot = null;
        isFirst = true;
        Owner.Active = false;
    }

    /// <returns>The height that the name takes.</returns>
    float SetupName(BattleUnit owner, float y)
    {
        var isListed = UIConst.CharacterTypeToIndex.TryGetValue(owner.Status.BaseCharType, out var index);
        typeIcon.SetImageSprite(index);
        typeIcon.SetShown(isListed);
        (isArena ? arenaNamePlate : namePlate).Text = owner.Status.UnitName;
        if (isArena) return ArenaNameHeight;
        nameGroup.SetY(y);
        ApplyNameGroup();
        return NameHeight;
    }

    /// <summary>Mark and name stand in the middle together.</summary>
    void ApplyNameGroup()
    {
        var width = namePlate.PreferredWidth + NameMargin;
        namePlate.Owner.Rect.SetSize(0, width);
        nameGroup.SetSize(0, width + typeIconGroup.Width);
    }

    /// <summary>Follows its unit. The target's plate lies over the others, and tells its name.</summary>
    public void Show(bool show, bool isGrayed, bool isLocked)
    {
        if (!show || unit == null || !unit.Rindle.IsReady() || !unit.IsAlive() || unit.HideFlg
            || !unit.Visibility.HasPlate)
        {
            Owner.Active = false;
            return;
        }
        uiSortOrder = isLocked ? LockOnSortOrder : NormalSortOrder;
        namePlate.Owner.Active = typeIconGroup.Owner.Active = isLocked && showName && !isArena;
        if (isGrayed != this.isGrayed) ApplyColor(isGrayed);
        var feet = unit.GetPosition().ToVector3();
        pivot ??= unit.GetMuzzlePosition(BulletMuzzleAim.OwnerTop) + new Vector3(offset, 0) - feet;
        Transform.Position = feet + pivot.Value;
        Owner.Active = true;
        if (!hpBarFrame.Owner.Active) return;
        ApplyHp(withAnim: !isFirst);
        hpBar.UpdateMe();
        isFirst = false;
    }

    void ApplyHp(bool withAnim) => hpBar.UpdateGauge(unit!.HpRatio(), withAnim);

    /// <summary>The bar jumps to its next value.</summary>
    public void ResetHp() => isFirst = true;

    public void Dispose() => iconGroup.Clear();

    void ApplyColor(bool isGrayed)
    {
        this.isGrayed = isGrayed;
        var color = isGrayed ? UIConst.GrayedColor : Color.White;
        hpBar.mulColor = namePlate.Color = arenaNamePlate.Color = color;
        hpBar.ApplyColor();
        typeIcon.SetImageColor(color);
    }
}
