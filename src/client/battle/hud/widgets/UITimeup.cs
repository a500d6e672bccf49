/*
 * Plays one of two banners once and hides itself when the animation has ended, but not before
 * MinSeconds.
 */
namespace Tessary.Battle.UI;

/// <summary>The banner of the last blow, and that of the time running out.</summary>
public class UITimeup : Component
{
    const string TimeUpAnimName = "anim_time_up", FinishAnimName = "anim_finish";
    const float MinSeconds = 1;

    [Authored] SkeletalAnimationController skeletal;

    float elapsed;

    public void ShowFinish() => Show(FinishAnimName);

    public void ShowTimeUp() => Show(TimeUpAnimName);

    public void Hide() => Owner.Active = false;

    void Show(string animation)
    {
        Owner.Active = true;
        elapsed = 0;
        skeletal.Play(animation, loop: false);
    }

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        // An animation of 0.4 seconds stays up for the full second, and one of 3 seconds until its
        // end.
        if (elapsed >= MinSeconds && !skeletal.IsPlaying) Hide();
    }
}
