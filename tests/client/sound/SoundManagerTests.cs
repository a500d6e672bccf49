/*
 * Checks SoundManager directly, with elements put into the bank of SoundTest and no tables or
 * archives. A test adds an element, requests it through Play or Manager.Request, and steps frames
 * of a sixtieth of a second before it reads the output or the voice pool. Requests wait for the
 * next step, so what happens between Play and Step decides whether a sound starts at all. A
 * refused request may tell its caller through onComplete, so some tests count failures with it.
 */
using Ovrane.Sound;
using Vantrel.Audio;

namespace Vantrel.Tests.Sound;

public class SoundManagerTests : SoundTest
{
    [Fact]
    public void TheVolumeOfASoundCountsOnce()
    {
        Add(1, volume: 0.5f);
        Play(1);
        Assert.Equal(0.5f, Heard());
        Manager.Stop(Bank);
        // The element's 0.5 times the gain of 0.5 gives 0.25. The master volume then halves it to
        // 0.125, and a two-second scaler fade, half done after 60 frames, to 0.0625.
        Play(1, new SoundExpression { VolumeGain = 0.5f });
        Assert.Equal(0.25f, Heard());

        Assert.True(SoundManager.SetCategoryMasterVolume(SoundCategory.Se, 0.5f, 0));
        Assert.Equal(0.125f, Heard());
        // None is not a category that has a volume, so the call reports false.
        Assert.False(SoundManager.SetCategoryMasterVolume(SoundCategory.None, 0.5f, 0));
        SoundManager.SetCategoryVolumeScaler(SoundCategory.Se, 0, 2);
        Step(60);
        Assert.Equal(0.0625f, Heard(), 0.002f);
    }

    [Fact]
    public void SoundsOfTheSameFrameCanBeStoppedUnheard()
    {
        Add(1);
        var completed = 0;
        var handle = Play(1, onComplete: () => completed++);
        // Stopped before any step, the request never takes a voice, and its caller is not told of
        // an end.
        Manager.Stop(handle);
        Assert.Equal(0, Heard());
        Assert.Equal(0, completed);
        Assert.Equal(0, Manager.GetOnMemoryVoicePool().ActiveCount);
    }

    [Fact]
    public void AnEndIsToldOnceAndGivesTheVoiceBack()
    {
        // A tenth of a second is six frames: after five the voice is still held, after ten it is
        // back in the pool and the end has been told once.
        Add(1, seconds: 0.1f);
        var completed = 0;
        Play(1, onComplete: () => completed++);
        Step(5);
        Assert.Equal((0, 1), (completed, Manager.GetOnMemoryVoicePool().ActiveCount));
        Step(5);
        Assert.Equal((1, 0), (completed, Manager.GetOnMemoryVoicePool().ActiveCount));
    }

    [Fact]
    public void FadesEndAtTheirTarget()
    {
        Add(1);
        var faded = new List<uint>();
        var handle = Play(1);
        // The fade takes 30 frames from 1 to 0.2, so halfway it stands at 0.6.
        Manager.MoveVol(handle, 0.5f, 0.2f, faded.Add);
        Step(15);
        Assert.Equal(0.6f, Heard(), 0.001f);
        Step(16);
        Assert.Equal(0.2f, Heard(), 0.001f);
        Manager.FadeIn(handle, 0.1f);
        Step(8);
        Assert.Equal(1, Heard(), 0.001f);
        // The callback belongs to MoveVol alone; the FadeIn that follows does not call it again.
        Assert.Equal([handle], faded);

        // A fade-out of no length still ends the voice and does not merely silence it.
        Manager.FadeOut(handle, 0);
        Step(2);
        Assert.Equal(0, Manager.GetOnMemoryVoicePool().ActiveCount);
    }

    [Fact]
    public void EachOwnerOfAPauseHasToLetGo()
    {
        // The delay is six frames, of which two pass before the pauses.
        Add(1, delay: 0.1f);
        Play(1);
        Step(2);
        Manager.Pause(Bank, 1);
        // The second pause names one sound and the first the whole bank, yet resuming the bank for
        // owner 2 lifts it.
        Manager.Pause(new SoundKey(Bank, 1, 1), 2);
        Step(20);
        Manager.Resume(Bank, 1);
        Assert.Equal(0, Heard());
        Manager.Resume(Bank, 2);
        // Still silent because the delay stood still during the pause; had it run on, the 20
        // frames would have used it up.
        Assert.Equal(0, Heard());
        Step(6);
        Assert.Equal(1, Heard());
        Manager.Pause(Bank, 1);
        Step();
        Assert.Equal(0, Heard());
        Manager.Resume(Bank, 1);
        Step();
        Assert.Equal(1, Heard());
    }

    [Fact]
    public void APauseRightBeforeTheEndEndsTheSound()
    {
        // The sound lasts 36 frames and is paused after about ten. With so little left it is ended
        // and its caller told, instead of being held for a resume.
        Add(1, seconds: 0.6f);
        var completed = 0;
        Play(1, onComplete: () => completed++);
        Step(10);
        Manager.Pause(Bank, 1);
        Step();
        Assert.Equal(1, completed);
    }

    /// <summary>
    /// A lower number is more important, and a tie goes to the newcomer: against two sounds of
    /// priority 5, a 5 plays and a 6 does not. With mode 1 even a 3 is refused while the limit is
    /// reached.
    /// </summary>
    [Theory]
    [InlineData(0, 3, true)]
    [InlineData(0, 5, true)]
    [InlineData(0, 6, false)]
    [InlineData(1, 3, false)]
    public void ALimitLetsTheMoreImportantSoundsPlay(uint mode, uint priority, bool plays)
    {
        Add(1).Priority = 5;
        var other = Add(2);
        other.Priority = priority;
        other.PrioMode = mode;
        // The limit counts the running sounds of request 1 too, so the two played below fill it.
        other.Limits = 2;
        var first = Play(1);
        Play(1);
        Step();
        var failed = false;
        Play(2, onComplete: () => failed = true);
        Step();
        var pool = Manager.GetOnMemoryVoicePool();
        // Two voices are active either way: the newcomer replaces the first sound, or is refused
        // and told so through onComplete.
        Assert.Equal((plays, 2), (!failed, pool.ActiveCount));
        Assert.Equal(plays, pool.Find(first) == null);
    }

    [Fact]
    public void ABookedSoundAskedForFiveTimesInAFrameSoundsOnce()
    {
        Add(1).BookingTime = 0.2f;
        for (var i = 0; i < 5; i++) Play(1);
        Step(2);
        Assert.Equal(1, Manager.GetOnMemoryVoicePool().ActiveCount);
    }

    [Fact]
    public void ABookedSoundCanNotStartAgain()
    {
        // The booking lasts 12 frames. The request after six is refused and counted as a failure;
        // the one after 16 starts beside the first, which is still playing.
        Add(1).BookingTime = 0.2f;
        var failures = 0;
        Play(1);
        Step(6);
        Play(1, onComplete: () => failures++);
        Step(10);
        Assert.Equal(1, failures);
        Play(1, onComplete: () => failures++);
        Step();
        Assert.Equal((1, 2), (failures, Manager.GetOnMemoryVoicePool().ActiveCount));
    }

    [Fact]
    public void WhatCanNotPlayIsRefusedWithAReason()
    {
        Add(1).IsLoop = true;
        Add(2);
        // The same coord serves all the requests, and each refusal leaves its own reason in it.
        var coord = new Coord(allowLoop: false);
        Assert.False(Manager.Request(Bank, 1, 1, ref coord, null, null));
        Assert.Equal((ErrorCode.LoopSound, 0u), (coord.ErrorCode, coord.Handle));
        Assert.False(Manager.Request(Bank, 9, 1, ref coord, null, null));
        Assert.Equal(ErrorCode.NoRequestID, coord.ErrorCode);
        // A frame takes 128 requests and refuses the next one. Of those accepted, 12 get a voice,
        // as many as the on-memory pool plays at once.
        for (var i = 0; i < 128; i++) Assert.True(Manager.Request(Bank, 2, 1, ref coord, null, null));
        Assert.False(Manager.Request(Bank, 2, 1, ref coord, null, null));
        Assert.Equal(ErrorCode.NoVacancy, coord.ErrorCode);
        Step();
        Assert.Equal(12, Manager.GetOnMemoryVoicePool().ActiveCount);
    }

    [Fact]
    public void MusicPlaysItsIntroOnceAndItsLoopWithoutAGap()
    {
        // Neither boundary is a multiple of the 800 samples in a frame, so each return falls
        // inside a frame and not between two.
        const int intro = 10_001, end = 24_007;
        var element = Add(1);
        // Each sample's value is its own index, so the output shows which part of the clip is
        // playing. The highest, 29,999, still fits a short.
        var samples = Enumerable.Range(0, 30_000).Select(static i => (short)i).ToArray();
        element.AudioClip = new AudioClip(samples, 1, SoundMixer.Rate) { IsStreamed = true };
        element.IsLoop = true;
        element.IntroAudio = new LoopRegionAsset { introBoundary = intro / 48000f, loopingBoundary = end / 48000f };
        var handle = Play(1);
        Step(20);
        Manager.Pause(handle, 1);
        Step(10);
        Manager.Resume(handle, 1);
        Step(70);
        // Dropping the zeros removes the paused frames, so the samples before and after the pause
        // become neighbours.
        var sounding = Output.Where(static sample => sample != 0)
            .Select(static sample => (int)MathF.Round(sample * 16384)).ToArray();
        var joints = 0;
        for (var i = 1; i < sounding.Length; i++)
        {
            if (sounding[i] == sounding[i - 1] + 1) continue;
            // A joint counts when sample 24,006 is followed directly by 10,001.
            if (sounding[i] == intro && sounding[i - 1] == end - 1) joints++;
        }
        // The 90 sounding frames hold 72,000 samples. The first return comes after 24,007 and the
        // others 14,006 apart, so the fourth is at 66,025 and a fifth would be at 80,031.
        Assert.Equal(4, joints);
    }

    [Fact]
    public void ALoopOfTheWholePieceIgnoresTheBoundaries()
    {
        var element = Add(1);
        // The values start at 1 to tell the first sample from silence. The 1600 samples fill two
        // frames.
        var samples = Enumerable.Range(1, 1600).Select(static i => (short)i).ToArray();
        element.AudioClip = new AudioClip(samples, 1, SoundMixer.Rate) { Loop = (700, 900) };
        element.IsLoop = true;
        element.IntroAudio = new LoopRegionAsset
        {
            introBoundary = 0.01f, loopingBoundary = 0.02f, loopWholeAudio = true,
        };
        Play(1);
        Step(5);
        Assert.Equal(1600, Output.Max() * 16384, 1f);
        // Five frames play 4000 samples, so the clip begins at 0, 1600 and 3200. Its own loop and
        // the boundaries would both have stopped short of 1600.
        Assert.Equal(3, Output.Count(static sample => MathF.Round(sample * 16384) == 1));
    }

    [Fact]
    public void NothingSoundsOnAfterTheEnd()
    {
        Add(1);
        Play(1);
        Assert.Equal(1, Heard());
        SoundManager.Destroy();
        Step(2);
        Assert.Equal(0, Heard());
        // A new manager starts silent and does not take up the sounds of the destroyed one.
        Assert.True(SoundManager.Create(new SceneObject("next")) != null && Heard() == 0);
    }

    [Fact]
    public void DirectClipsNeedNoRequest()
    {
        var clip = Tone(2);
        var handle = Manager.PlaySoundDirect(clip, 0.4f, isLoop: true, SoundSourceType.Stream);
        Assert.Equal(0.4f, Heard(), 0.001f);
        // The fade takes 12 frames and then frees the voice. Five streams fit afterwards and a
        // sixth gets handle 0.
        Manager.FadeSoundDirect(handle, 0.2f, fadeToTerminate: true);
        Step(16);
        Assert.Equal(0, Heard());
        for (var i = 0; i < 5; i++) Assert.NotEqual(0u, Manager.PlaySoundDirect(clip, 1, true, SoundSourceType.Stream));
        Assert.Equal(0u, Manager.PlaySoundDirect(clip, 1, true, SoundSourceType.Stream));
    }
}
