namespace Tessary.Battle.UI;

/// <summary>The sign of the helper's panel, at his feet: he may look like one of the party.</summary>
public sealed class HelperMarker : Component
{
    [Authored] SpriteRenderer sign;

    BattleManager manager;

    public void Init(BattleManager manager)
    {
        this.manager = manager;
        Owner.Active = true;
    }

    /// <summary>Late, when the units have moved.</summary>
    protected override void OnLateUpdate()
    {
        var helper = manager.PlayerParty.UnitList.Find(static unit => unit.IsSupport);
        sign.Enabled = helper != null && helper.IsAlive() && !helper.HideFlg
            && manager.IsNowState(BattleManager.StateType.Main);
        if (sign.Enabled) Transform.LocalPosition = helper!.Rindle.Rindle.GetShadowPosition() with { Y = 0 };
    }
}
