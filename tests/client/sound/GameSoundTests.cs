/*
 * Checks GameSound from table row to mixed samples: rows and a sound archive are built in memory,
 * and the mixer's output is read back as numbers. The constructor has to load the tables, fill the
 * store and create the SoundManager before it calls GameSound.Initialize, and then steps until
 * loading is done. Tests ask for sounds, step frames and compare Heard() with the expected sum of
 * levels. A frame lasts a sixtieth of a second, so a fade of one second spans 60 steps.
 */
using Ovrane.Sound;
using Tessary.Sound;
using Vantrel.Audio;
using Vantrel.Content.Sheets;
using Vantrel.Tests.Resources;

namespace Vantrel.Tests.Sound;

public class GameSoundTests : ArchiveTest
{
    const int Effect = 1, Voice = 2, LostVoice = 3, Title = 4, Home = 5, Jingle = 6, Hero = 77;

    readonly ArchiveWriter sounds = new();
    readonly MasterTables tables = new();
    readonly List<float> output = [];

    public GameSoundTests()
    {
        // Constant sounds: the output is the sum of their levels.
        Add(Effect, GameSound.LoadType.System, "SE", seconds: 9, level: 0.5f);
        Add(Voice, GameSound.LoadType.StreamingVoice, "VOICE", seconds: 9, level: 0.5f);
        Add(LostVoice, GameSound.LoadType.StreamingVoice, "VOICE", seconds: 0, level: 0);
        Add(Title, GameSound.LoadType.System, "BGM", seconds: 90, level: 0.5f);
        Add(Home, GameSound.LoadType.System, "BGM", seconds: 90, level: 0.25f);
        Add(Jingle, GameSound.LoadType.System, "BGM", seconds: 1, level: 0.25f);
        // Both tags lead to the same sound. The hero gets no row for atk1, so that a test can ask
        // for a known tag that he lacks.
        tables.Add<UnitDressVoiceMst>(
            sheet => new()
            {
                COMPOSITE_KEY = 1, UNIT_DRESS_ID = Hero, VOICE_TAG = sheet.Text("win"),
                VOICE_TAG_GROUP = sheet.Text("win"), SOUND_ID = Voice,
            },
            sheet => new()
            {
                COMPOSITE_KEY = 2, UNIT_DRESS_ID = Hero, VOICE_TAG = sheet.Text("dead"),
                VOICE_TAG_GROUP = sheet.Text("dead"), SOUND_ID = Voice,
            });
        tables.Load();

        var file = new MemoryStream();
        sounds.Write(file);
        Offer("sound", file.ToArray());
        OpenFilledStore();
        SoundTest.ResetVolumes();
        SoundManager.Create(new SceneObject("game"));
        GameSound.Initialize();
        // Clips load during later frames, so a request made right after Initialize is refused with
        // handle 0.
        Assert.Equal(0u, GameSound.PlaySe(Effect));
        StepUntil(() => GameSound.IsReady);
        // Attached after loading, so the output holds just the frames that the test itself steps.
        // Left and right samples alternate, and the stride of two keeps the left.
        SoundMixer.Listener = samples =>
        {
            for (var i = 0; i < samples.Length; i += 2) output.Add(samples[i]);
        };
    }

    public override void Dispose()
    {
        GameSound.Destroy();
        base.Dispose();
    }

    [Fact]
    public void EffectsPlayAndStopByTheirHandle()
    {
        Assert.Equal(0u, GameSound.PlaySe(0));
        Assert.Equal(0u, GameSound.PlaySe(999));
        var handle = GameSound.PlaySe(Effect);
        Assert.Equal(0.5f, Heard());
        GameSound.StopSe(0, 0);
        GameSound.StopSe(handle, 0);
        Assert.Equal(0, Heard());
    }

    [Fact]
    public void OnlyTheEffectsOfABattleStandWithIt()
    {
        // The effect with thisId 10 falls silent under the seOnly pause, while one started later
        // without an id is heard at 0.5.
        GameSound.PlaySe(Effect, thisId: 10);
        Step();
        GameSound.Pause(true, seOnly: true);
        Assert.Equal(0, Heard());
        GameSound.PlaySe(Effect);
        Assert.Equal(0.5f, Heard());
        GameSound.Pause(false, seOnly: true);
        Step();
        // Both effects sound again, and 0.5 + 0.5 comes close to 1.
        Assert.True(Heard() > 0.9f);
    }

    [Fact]
    public void VoicesLoadWhenTheyAreAskedFor()
    {
        Assert.Equal(0u, GameSound.PlayVoiceTag(Hero, VoiceTag.atk1));
        Assert.Equal(0u, GameSound.PlayVoiceTag(Hero, "nonsense"));
        // A known tag returns a handle at once, although its clip still has to load. The level
        // will be 0.5 of the clip times 0.5 asked for, which is 0.25.
        Assert.NotEqual(0u, GameSound.PlayVoiceTag(Hero, "dead", volume: 0.5f));
        StepUntil(() => Heard() > 0);
        Assert.Equal(0.25f, Heard());
        Assert.True(GameSound.IsReady);

        GameSound.UnloadAudio([GameSound.LoadType.StreamingVoice]);
        Assert.False(GameSound.IsReady);
        Assert.Equal(0, Heard());
        Assert.Null(GameSound.GetAudioClipByRequestID(Voice));
    }

    [Fact]
    public void AVoiceThatIsStoppedWhileItLoadsStaysSilent()
    {
        // Stopped before any frame has passed, then again with a fade of half a second. Neither
        // may sound once the clip arrives, so the test waits for the clip and listens five frames
        // longer.
        GameSound.StopVoice(GameSound.PlayVoiceTag(Hero, VoiceTag.dead), 0);
        Step();
        GameSound.StopVoice(GameSound.PlayVoiceTag(Hero, VoiceTag.dead), 0.5f);
        StepUntil(() => GameSound.GetAudioClipByRequestID(Voice) != null);
        Step(5);
        Assert.DoesNotContain(output, static sample => sample != 0);
    }

    [Fact]
    public void AVoiceThatIsMissingEndsAtOnce()
    {
        var ended = 0;
        // The voice has its table rows but no clip in the archive. The caller must still be told
        // of an end, and the five extra frames show that it is told once.
        GameSound.PlaySceneVoiceId(LostVoice, 1, onComplete: () => ended++);
        StepUntil(() => ended == 1);
        Step(5);
        Assert.Equal(1, ended);
    }

    [Fact]
    public void MusicGivesWayToTheNextPiece()
    {
        // The full level is 0.5 * 0.8 = 0.4. Heard() steps a frame too, so the first reading is in
        // frame 31, halfway through the fade of 60 frames.
        GameSound.PlayBgm(Title, 0.8f, fadeOutTime: 1, forceFadeIn: true);
        Step(30);
        Assert.Equal(0.2f, Heard(), 0.001f);
        Step(31);
        Assert.Equal(0.4f, Heard(), 0.001f);
        // Asking for the piece that already plays neither restarts it nor changes its volume; a
        // fresh start would sound at 0.5.
        GameSound.PlayBgm(Title);
        Assert.Equal(0.4f, Heard(), 0.001f);

        GameSound.PlayBgm(Home, fadeOutTime: 2);
        // After 95 of 120 frames the old piece has 25/120 of 0.4 left, about 0.083. The next one
        // is not heard yet, as its 0.25 would leave the range.
        Step(94);
        Assert.InRange(Heard(), 0.07f, 0.1f);
        Step(120);
        Assert.Equal(0.25f, Heard(), 0.001f);
        Assert.True(GameSound.IsSameBgm(Home));
    }

    [Fact]
    public void MusicIsLowAsLongAsAnyoneNeedsIt()
    {
        GameSound.PlayBgm(Title);
        Step();
        // Two owners ask for low music, which brings 0.5 down to 0.15. Letting go of one changes
        // nothing, even after two seconds.
        GameSound.DuckInBgm(1);
        GameSound.DuckInBgm(2);
        Step(45);
        Assert.Equal(0.15f, Heard(), 0.001f);
        GameSound.DuckOutBgm(1);
        Step(120);
        Assert.Equal(0.15f, Heard(), 0.001f);
        GameSound.DuckOutBgm(2);
        // The music stays low for a while after the last owner lets go, and rises only then.
        Step(25);
        Assert.Equal(0.15f, Heard(), 0.001f);
        Step(60);
        Assert.Equal(0.5f, Heard(), 0.001f);
    }

    [Fact]
    public void APieceThatEndsBelowTheNextOneLeavesItAlone()
    {
        // The jingle lasts one second and so ends by itself in the middle of its two-second fade.
        // That end must not clear the record of the new piece, or FadeOutBgm would no longer reach
        // it.
        GameSound.PlayBgm(Jingle);
        Step(30);
        GameSound.PlayBgm(Title, fadeOutTime: 2, delay: 0.1f);
        Step(120);
        Assert.True(GameSound.IsSameBgm(Title));
        GameSound.FadeOutBgm(0.1f);
        Step(10);
        Assert.Equal(0, Heard());
    }

    void Add(int id, GameSound.LoadType loadType, string category, float seconds, float level)
    {
        tables.Add<SoundMst>(sheet => new()
        {
            SOUND_ID = id,
            LOAD_TYPE = (int)loadType,
            CATEGORY = sheet.Text(category),
            RESOURCE_ID = id,
            VOLUME = 255,
        });
        tables.Add<ResourceMst>(sheet => new() { RESOURCE_ID = id, FILE_NAME = sheet.Text($"clip{id}") });
        // With no length the rows exist but the archive lacks the clip, which is how LostVoice
        // comes to be missing.
        if (seconds == 0) return;
        const int rate = 1000;
        // A level of 0.5 becomes 16384. The level has to stay below 1, since 32768 does not fit a
        // short.
        var samples = Enumerable.Repeat((short)(level * 32768), (int)(seconds * rate)).ToArray();
        sounds.Add($"clip{id}", "sound",
            SoundFile.Write(samples, 1, rate, SoundEncoding.Plain, streamed: seconds > 15));
    }

    /// <summary>The level after the next frame.</summary>
    float Heard()
    {
        // Reading advances time, so Step(30) followed by Heard() tells the level of frame 31.
        Step();
        return MathF.Round(output[^1], 4);
    }
}
