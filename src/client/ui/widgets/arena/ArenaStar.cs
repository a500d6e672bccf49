namespace Tessary.UI;

/// <summary>A star of the arena, and the ways in which it comes and goes.</summary>
public sealed class ArenaStar : Component
{
    const string OnAnimName = "star_on", OffAnimName = "star_off", ShowAnimName = "star_show",
        HideAnimName = "star_hide",
        ShowNormalAnimName = "star_show_normal", ShowShakeAnimName = "star_show_shake";

    [Authored] ClipPlayer anim;
    [Authored] Image img_off, img_on;

    public void Setup() => Off();
    public void On() => Play(OnAnimName, true);
    public void Off() => Play(OffAnimName, false);
    public void Show() => Play(ShowAnimName, true);
    public void ShowNormal() => Play(ShowNormalAnimName, true);
    public void ShowShake() => Play(ShowShakeAnimName, true);

    public void Hide()
    {
        if (Owner.Active) Play(HideAnimName, true);
    }

    /// <summary>The dark one stays behind the lit one.</summary>
    public void TurnOnImage(bool isOn)
    {
        img_on.Owner.Active = isOn;
        img_off.Owner.Active = true;
    }

    void Play(string clip, bool isOn)
    {
        Owner.Active = true;
        TurnOnImage(isOn);
        anim.Rewind(clip);
        anim.Play(clip);
    }
}
