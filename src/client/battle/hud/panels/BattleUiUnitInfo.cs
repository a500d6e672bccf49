/*
 * Shows units outside the party panels: as list entries with two buttons, and as life bars over
 * enemies. An entry takes its HP once, when SetUnitData is called, and passes taps to the
 * callbacks given there. An enemy's bar reads position and HP anew at each UpdateMe.
 */
namespace Tessary.Battle.UI;

/// <summary>A unit as an entry of a list, with one button to choose it and one for its status.</summary>
public class BattleUiUnitInfo : CustomComponent
{
    [Authored] public Image thumbnail;
    [Authored] Image hpBar;
    [Authored] Label hpLabel;
    [Authored] public UIScaleButton unitBtn, stateBtn;
    [Authored("marks the target")] SceneObject target;
    [Authored] ClipPlayer anime;

    Action<BattleUnit>? touchCallBackUnit, touchCallBackState;
    BattleUnit? unit;

    public void SetUnitData(BattleUnit shown, bool isTarget, Action<BattleUnit>? touchUnit,
        Action<BattleUnit>? touchState)
    {
        Owner.Active = true;
        unit = shown;
        touchCallBackUnit = touchUnit;
        touchCallBackState = touchState;
        UpdateTarget(isTarget);
        hpLabel.Text = shown.Status.GetHp().ToString(CultureInfo.InvariantCulture);
        hpBar.FillAmount = shown.HpRatio();
    }

    /// <summary>For a unit that is only looked at.</summary>
    public void SetUnitData(BattleUnit shown, Action<BattleUnit>? touchState)
    {
        // Passing true locks the choice button; the target mark that comes with it is taken away
        // again below.
        SetUnitData(shown, true, null, touchState);
        target.Active = false;
    }

    public void UpdateTarget(bool isTarget)
    {
        target.Active = anime.Owner.Active = isTarget;
        var button = unitBtn.Get<Button>();
        // The current target can't be chosen a second time.
        button.IfExists?.Interactable = !isTarget;
        if (isTarget) anime.Replay();
        else anime.Stop();
    }

    public void Hide() => Owner.Active = false;

    public void OnTouchUnitBtn()
    {
        if (unit != null) touchCallBackUnit?.Invoke(unit);
    }

    public void OnTouchStateBtn()
    {
        // A missing callback makes the tap do nothing.
        if (unit != null) touchCallBackState?.Invoke(unit);
    }
}

/// <summary>A bar of life that stands on an enemy's head.</summary>
public class BattleUiEnemy : CustomComponent
{
    [Authored] Image hpGauge;

    BattleUnit? enemy;

    public void SetEnemyData(BattleUnit unit) => enemy = unit;

    public void UpdateMe()
    {
        if (enemy == null) return;
        // The bar follows the unit only through this call; without an enemy it stays where it was.
        Transform.Position = enemy.GetMuzzlePosition(BulletMuzzleAim.OwnerTop);
        hpGauge.FillAmount = enemy.HpRatio();
    }
}
