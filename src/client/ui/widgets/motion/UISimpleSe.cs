namespace Tessary.UI;

/// <summary>A sound for a plain button, whose click content ties to <see cref="OnClick"/>.</summary>
public sealed class UISimpleSe : Component
{
    [Authored] SeId se;

    public void OnClick() => UISound.Play(se);
}
