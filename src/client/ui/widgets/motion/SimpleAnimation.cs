namespace Tessary.UI;

/// <summary>
/// Plays its one clip from the start, again and again if asked. The clip calls <see cref="OnAnimationEnd"/>.
/// </summary>
public sealed class SimpleAnimation : Component
{
    [Authored] ClipPlayer anime;

    public Action? AnimationEndCallback;

    public void Play()
    {
        anime.Rewind();
        anime.Play();
    }

    public void OnAnimationEnd() => AnimationEndCallback?.Invoke();
}
