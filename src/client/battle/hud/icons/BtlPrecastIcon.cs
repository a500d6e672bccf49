/*
 * Plays the skeletal clip for the magic level and the time left. Each Show compares bank and
 * showEnd with those of the last call and starts a clip only on a change; within the ending it
 * sets the clip's time from the frames left instead.
 */
using Ovrane.Localization;

namespace Tessary.Battle.UI;

/// <summary>Tells that a higher magic is prepared, and when that runs out.</summary>
public class BtlPrecastIcon : Component
{
    const int ShowEndFrame = 180, SeniorLevel = 3;

    static readonly string[] AnimNames =
    [
        "anim_intermediate_mgc_text_loop", "anim_intermediate_mgc_text_end",
        "anim_senior_mgc_text_loop", "anim_senior_mgc_text_end",
    ];

    [Authored] ProxySkeletalAnim proxySkeletal;

    /// <summary>−1 none, 0 intermediate, 1 senior.</summary>
    int bank = -1;

    bool showEnd;

    /// <param name="frames">How long it lasts yet.</param>
    public void Show(int level, int frames)
    {
        var skeletal = proxySkeletal.skeletal;
        if (skeletal == null) return;
        proxySkeletal.Owner.Active = skeletal.Owner.Active = Owner.Active = true;
        var now = (Bank: level == SeniorLevel ? 1 : 0, End: frames <= ShowEndFrame);
        if (now != (bank, showEnd))
        {
            (bank, showEnd) = now;
            // Senior in its ending gives 2 * 1 + 1 = 3, the last name.
            PlayAnim(2 * bank + (showEnd ? 1 : 0));
        }
        else if (showEnd) skeletal.SetTime((ShowEndFrame - frames) / HudUtil.FramesPerSecond);
    }

    public void Hide()
    {
        Owner.Active = false;
        // Makes the next Show differ, so that it starts its clip anew.
        bank = -1;
    }

    public void PlayAnim(int index) => proxySkeletal.skeletal.IfExists?.Play(AnimNames[index], loop: bank == 0);
}
