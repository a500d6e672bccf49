namespace Tessary.Battle.UI;

/// <summary>The portrait of whoever strikes, heals or uses a skill, in its side's colour.</summary>
public sealed class DoerFace : Component
{
    [Authored] Image frame, portrait;
    [Authored("for other units, for the player's")] Color[] colors = [];

    public Sprite? Portrait => Owner.Active ? portrait.Sprite : null;
    public float Width => Owner.Active ? Transform.LocalScale.X * Owner.Rect.Width : 0;

    /// <summary>Hides without a portrait.</summary>
    public void Show(Sprite? face, BattleUnit? doer)
    {
        Owner.Active = face != null;
        if (face == null || doer is not { Exists: true }) return;
        portrait.Sprite = face;
        portrait.Color = doer.Rindle.OwnTint;
        frame.Color = colors[doer.IsPlayers ? 1 : 0];
    }
}
