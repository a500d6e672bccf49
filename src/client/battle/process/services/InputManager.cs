namespace Tessary.Battle.Common;

/// <summary>The stick with which the player walks the operated unit.</summary>
public sealed class InputManager
{
    /// <summary>One unit long while the stick is held out.</summary>
    public Vector2 InputVector;
    public bool IsEnable;
    /// <summary>The stick is dead until the finger is lifted.</summary>
    public bool ShouldBeRelease;

    IBattleHud? uiManager;
    bool moveFlg;

    public bool IsMove => moveFlg && IsEnable && uiManager is { IsEnable: true };

    public void Init(IBattleHud hud)
    {
        uiManager = hud;
        moveFlg = false;
    }

    public void SetInputVector(Vector2 direction)
    {
        if (ShouldBeRelease) return;
        moveFlg = true;
        InputVector = direction;
    }

    public void Stop(bool shouldBeRelease)
    {
        ShouldBeRelease |= moveFlg && shouldBeRelease;
        moveFlg = false;
    }
}
