/*
 * Checks the sample data instead of the player: it follows each row of the sound table through its
 * resource row to a clip in the sound archive, and looks for music and a mixer among the built-in
 * assets.
 */
using Ovrane.BinarySheet;
using Ovrane.Sound;
using Vantrel.Audio;

namespace Vantrel.Tests.Sound;

public class SampleSoundTests : GameTest
{
    [Fact]
    public void EverySoundOfTheTablesIsThere()
    {
        var tables = SampleWorld.Open("mst");
        var sounds = new Accessor<SoundMst>(tables.Get<TextAsset>("SOUND_MST.bin.bytes")!.Bytes);
        var resources = new Accessor<ResourceMst>(tables.Get<TextAsset>("RESOURCE_MST.bin.bytes")!.Bytes);
        var archive = SampleWorld.Open("sound");
        foreach (var sound in sounds)
        {
            resources.FindInt32(sound.RESOURCE_ID, out var resource);
            var name = resource.FILE_NAMEValue(resources)!;
            // The message carries the sound id and clip name, which a plain null check would not
            // show.
            Assert.True(archive.Get<AudioClip>(name) != null, $"{sound.SOUND_ID}: {name}");
            // A looping sound needs a second asset, found under the clip's name with "Loop" added.
            if (sound.ISLOOP != 0) Assert.NotNull(archive.Get<LoopRegionAsset>(name + "Loop"));
        }
    }

    [Theory]
    [InlineData("SOUND/BGM/ot001")]
    [InlineData("SOUND/BGM/ot003")]
    public void MusicIsThereBeforeTheArchivesAre(string path)
    {
        // No archive is named here, so the clip has to come from the built-in assets and bring its
        // own loop.
        SampleWorld.Open();
        var clip = BuiltIn.Get<AudioClip>(path)!;
        Assert.True(clip is { IsStreamed: true, Loop.End: > 0, Length: > 40 });
        Assert.NotNull(BuiltIn.Get<AudioMixer>("Sound/MasterAudioMixer"));
    }
}
