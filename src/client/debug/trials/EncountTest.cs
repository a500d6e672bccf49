/*
 * Loads the encounter effect once the base class has its stage, then lets one button play it and
 * another undo it. The picture stays up until the effect reports that it has started.
 */
using Tessary.Battle;

namespace Tessary;

/// <summary>Plays the way into a battle over a picture, and takes it back.</summary>
public sealed class EncountTest : TestManagerBase
{
    [Authored("shown until the transition begins")] SceneObject baseImage;
    [Authored("films what the transition shows")] Camera baseCamera;
    [Authored] UIProxyButton encountButton, resetButton;

    EncountEffect? encountEffect;

    protected override IEnumerator OnLoadedBg()
    {
        yield return EncountEffect.LoadEncountEffect(loaded => encountEffect = loaded);
        encountButton.SetClickCallback(DoEncount);
        resetButton.SetClickCallback(Reset);
    }

    public void DoEncount()
    {
        // Ignores presses while the effect is showing, or if none was loaded.
        if (encountEffect == null || encountEffect.IsShow()) return;
        encountEffect.Owner.Active = true;
        encountEffect.Setup([baseCamera], encountButton.Transform.Parent!, OnStartedEffect);
        resetButton.Transform.SetAsLastSibling();
    }

    public void Reset()
    {
        // OnDestroyed comes here too, when the effect may never have loaded or objects may already
        // be gone.
        encountEffect.IfExists?.Hide(resetCamera: true);
        baseImage.IfExists?.Active = true;
    }

    protected override void OnDestroyed()
    {
        Reset();
        base.OnDestroyed();
    }

    void OnStartedEffect() => baseImage.Active = false;
}
