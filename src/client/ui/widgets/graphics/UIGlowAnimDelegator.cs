namespace Tessary.UI;

/// <summary>Lies where clips can reach it and hands the glow that they lead on to a button.</summary>
public class UIGlowAnimDelegator : UIButtonBase
{
    [Authored("the button that glows", Optional = true)] UIButtonBase? owner;

    public override void SetGlow(int isOn)
    {
        if (owner != null) owner.SetGlow(isOn);
        else base.SetGlow(isOn);
    }

    protected override void UpdateGlow()
    {
        if (owner == null)
        {
            base.UpdateGlow();
            return;
        }
        owner.animColor = animColor;
        owner.animGlowColor = animGlowColor;
        owner.animGlowKnockedOutColor = animGlowKnockedOutColor;
    }
}
