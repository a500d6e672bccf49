/*
 * Initializes the sound at full master volume, requests one piece of music and fades it in over
 * two seconds.
 */
using Ovrane.Sound;

namespace Tessary.UI;

/// <summary>Starts the sound and fades a piece of music in.</summary>
public sealed class SceneSoundTest : Component
{
    const uint Music = 10;
    const float FadeTime = 2;

    protected override void OnCreated() => Time.TargetFrameRate = 60;

    protected override void OnStart()
    {
        GameSound.Initialize();
        SoundManager.SetMasterVolume(1, false);
        var nowhere = default(Coord);
        // The fade needs both a player and an accepted request; otherwise nothing is faded in.
        if (GameSound.FindSoundPlayer() is { } player && player.Request(Music, 1, ref nowhere))
            player.FadeIn(Music, 1, FadeTime);
    }
}
