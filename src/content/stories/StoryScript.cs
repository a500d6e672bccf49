/*
 * Compiles the text of a story into the bytes of a scenario. Compile lets StoryLine.ReadAll call
 * Read for each line; Read stores it as the current line and offers it to the readers, which match
 * its words, look up names in the book and write commands through Add. Helpers such as Place and
 * Whole take their settings from that current line, so they work only during Read. Jumps are
 * collected on the way and checked at the end, then the closing command is written.
 */
using System.Numerics;
using Ovrane.Pelam;
using Ovrane.Sound;
using static Ovrane.Pelam.ScenarioCommand;

namespace Vantrel.Content.Stories;

/// <summary>
/// A story as lines; world/archives/adv/README.md lists them. What takes time is waited for, unless its line ends in
/// "&amp;".
/// </summary>
public sealed partial class StoryScript
{
    const string Night = "#1A1430";
    const float LetterFade = 0.1f, PageFade = 0.4f, EnterTime = 0.3f, WalkTime = 0.5f;

    /// <summary>The commands that a story can wait for.</summary>
    static readonly ScenarioCommand[] lasting =
    [
        TEXT_MAIN, TEXT_SCREEN, TEXT_SCREENBACK, TEXT_CLEAR, ILLUST_BASE, ILLUST_MOVE, ILLUST_DELETE, STILL,
        SCREEN_FADE, SCREEN_FLASH, DOLL_MOVE, DOLL_EMOTION, DOLL_ALPHA, CAMERA_SLIDE, EFFECT_MOVE, POPUP_SELECT,
        POPUP_ITEM, MOVIE_LOAD, MOVIE_PLAY,
    ];

    /// <summary>
    /// This order of languages is the one in which Message builds its pairs; change both together.
    /// </summary>
    readonly ScenarioWriter writer = new("ja", "en");
    readonly StoryBook book;
    readonly HashSet<string> points = [];
    readonly List<(string Point, StoryLine Line)> jumps = [];

    /// <summary>Which way each figure and doll looks.</summary>
    readonly Dictionary<string, PelamDirection> turns = [];

    /// <summary>
    /// Set by Read before any reader runs.
    /// </summary>
    StoryLine line = null!;

    StoryScript(StoryBook book) => this.book = book;

    /// <exception cref="ContentException">With the line that is wrong.</exception>
    public static byte[] Compile(string text, string file, StoryBook book)
    {
        var script = new StoryScript(book);
        StoryLine.ReadAll(text, file, script.Read);
        // Checked after the last line, so that a jump may lead forward to a point that comes
        // later. The mistake names the line of the jump.
        foreach (var (point, line) in script.jumps)
            if (!script.points.Contains(point)) throw line.Mistake($"there is no point \"{point}\"");
        script.writer.Add(END);
        return script.writer.ToFile();
    }

    void Read(StoryLine next)
    {
        line = next;
        // A line with a colon goes to ReadText alone. For others the first reader that returns
        // true ends the search, so a reader must return false only if it has written nothing.
        if (!(line.HasText ? ReadText() : ReadFlow() || ReadSound() || ReadScreen() || ReadPicture() || ReadStage()))
            throw line.Mistake($"expected a command or \"name: text\", found \"{string.Join(' ', line.Words)}\"");
    }

    /// <summary>
    /// "page" and "choice" are tested before names, so a cast member called "page" could not speak
    /// with that word alone.
    /// </summary>
    bool ReadText()
    {
        switch (line.Words)
        {
            // A line that begins with the colon is told by nobody: no speaker, and 0 for the cast
            // member and the face.
            case []:
                writer.Add(ILLUST_HIGHLIGHT, 0, PelamSwitch.On);
                return Say(("", ""), 0, 0);
            case ["page"]:
                return Add(TEXT_SCREEN, Message(line.Texts(1)[0]), line.Choice("by", PelamSendMsg.Step), PageFade,
                    PelamTextAlignment.MidlineCenter, Whole("speed", 4), 0, line.Number("stay", 0), PageFade);
            case ["choice", var yes, var no]:
                // The story gives four pairs, parted by "||"; the second is written first, then
                // the first, the third and the fourth.
                var texts = line.Texts(4);
                writer.Add(POPUP_SELECT, Message(texts[1]), Message(texts[0]), Message(texts[2]), Message(texts[3]),
                    Point(yes), Point(no));
                // The choice was written past Add, so the wait is written here, and an "&" at the
                // end of the line doesn't take it away.
                return Add(RUN);
            case [var name, .. { Length: < 2 } face]:
                var id = Find("cast", name);
                // Find has thrown already if the name is missing, and a cast line of the book
                // fills both tables, so there is a speaker here.
                return Say(book.SpeakerOf(name)!.Value, id, face is [var word] ? Find("face", word) : 0);
            default: return false;
        }
    }

    /// <summary>
    /// Needs exactly one pair of texts; Texts throws otherwise.
    /// </summary>
    bool Say((string, string) speaker, int id, int face) => Add(TEXT_MAIN, Message(line.Texts(1)[0], speaker),
        PelamSendMsg.Step, LetterFade, id, PelamTextAlignment.TopLeft, Whole("speed", 0), 0, line.Number("stay", 0),
        face);

    /// <summary>
    /// A point is written only if its name is new; a second one of that name matches nothing and is
    /// reported by Read. A jump with "zel" must be tested before the plain one, which would match
    /// as well but not ask for that setting. "skipping on" and "tapping on" write false, because
    /// their commands forbid and disable.
    /// </summary>
    bool ReadFlow() => line.Words switch
    {
        ["wait", var seconds] => Add(WAIT, line.Parse(seconds), true),
        ["clear"] => Add(TEXT_CLEAR),
        ["point", var name] when points.Add(name) => Add(JUMP_POINT, name),
        ["jump", var point] when line.Has("zel") =>
            Add(JUMP, Point(point), "", Whole("zel", 0), 0, PelamJumpCondition.Zel),
        ["jump", var point] => Add(JUMP, Point(point), "", Whole("switch", 0)),
        ["item"] => Add(POPUP_ITEM),
        ["encounter"] => Add(ENCOUNT_EFFECT),
        ["film", var number] => Add(MOVIE_LOAD, (int)line.Parse(number)) && Add(MOVIE_PLAY),
        ["unseen"] => Add(NOTCLEAR),
        ["skipping", "on" or "off"] => Add(SKIP_FORBIDDEN, !IsOn),
        ["tapping", "on" or "off"] => Add(SKIP_TAPDISABLE, !IsOn),
        _ => false,
    };

    /// <summary>
    /// "off" stands before the names, so the book can't offer music or a sound of that name to
    /// stories.
    /// </summary>
    bool ReadSound() => line.Words switch
    {
        ["music", "off"] => Add(SOUND_BGM, 0, PelamSoundPlay.Stop, 0f, 0, line.Number("time", 1)),
        ["music", var name] =>
            Add(SOUND_BGM, Find("music", name), PelamSoundPlay.Start, Volume, 0, line.Number("time", 1)),
        ["sound", "off"] => Add(SOUND_SEALLSTOP),
        ["sound", var name] =>
            Add(SOUND_SE, Find("sound", name), PelamSoundPlay.Start, Volume, 0, 0f, line.Number("pitch", 1)),
        ["jingle", var name] => Add(SOUND_JINGLE, Find("sound", name), PelamSoundPlay.Start, Volume),
        ["voice", var name] => Add(SOUND_VOICE, 1, Find("voice", name), PelamSoundPlay.Start, Volume, 0f),
        ["reverb", var name] when Enum.TryParse<AudioReverbPreset>(name, out var preset) => Add(SOUND_REVERB, preset),
        _ => false,
    };

    /// <summary>
    /// "fade in" writes PelamFade.In, but "veil on" writes PelamFade.Out. The veil's usual color
    /// brings its own alpha, "#1A1430C8"; colors without one are filled up to "FF".
    /// </summary>
    bool ReadScreen() => line.Words switch
    {
        ["fade", "in" or "out"] =>
            Add(SCREEN_FADE, IsOn ? PelamFade.In : PelamFade.Out, line.Number("time", 0.6f), line.Color("#000000")),
        ["veil", "on" or "off"] =>
            Add(TEXT_SCREENBACK, IsOn ? PelamFade.Out : PelamFade.In, line.Number("time", 0.5f),
                line.Color(Night + "C8")),
        ["flash"] =>
            Add(SCREEN_FLASH, line.Number("time", 0.1f), Whole("times", 1), line.Color("#FFFFFF"), PelamEase.Linear,
                true),
        ["cinema", "on" or "off"] => Add(SCREEN_CINEMA, IsOn, PelamCinema.Both),
        ["screen", "off"] => Add(SCREEN_EFFECT, PelamOnOff.Off),
        ["screen", var name] => Add(SCREEN_EFFECT, PelamOnOff.On, Find("screen", name)),
        ["shake", "off"] => Add(SHAKE_STOP, line.Number("time", 0.4f), line.Number("after", 0)),
        ["shake"] => Add(SHAKE, 0f, new Vector2(0.4f, 1), false, line.Number("width", 1), line.Number("speed", 6)),
        _ => false,
    };

    /// <summary>
    /// A figure that enters at x above 0 looks left unless "turn" says otherwise, else right;
    /// "move" keeps the way it looked last. Without a face, "enter" takes 1, while a spoken line
    /// takes 0.
    /// </summary>
    bool ReadPicture() => line.Words switch
    {
        ["bg"] => Add(BG_COLOR, line.Color(Night)),
        ["bg", var name] => Add(BG, Find("bg", name)),
        // No command takes a still away.
        ["still", var name, "off"] => Add(STILL, Find("still", name), Vector2.Zero, 0f, 0, PelamOnOff.On),
        ["still", var name] => Add(STILL, Find("still", name), Place, 1f, 0, PelamOnOff.Fade, 1f),
        ["enter", var name, .. { Length: < 2 } face] => Add(ILLUST_BASE, Find("cast", name), Place,
            Turn(name, Place.X > 0 ? PelamDirection.Left : PelamDirection.Right),
            face is [var word] ? Find("face", word) : 1, PelamDispPtn.On, 0f, PelamFade.In,
            line.Number("time", EnterTime), line.Number("scale", 1)),
        ["move", var name] => Add(ILLUST_MOVE, Find("cast", name), Place, line.Number("time", WalkTime), Turn(name)),
        ["face", var name, var face] => Add(ILLUST_FACE, Find("cast", name), Find("face", face)),
        ["light", var name] => Add(ILLUST_HIGHLIGHT, name == "all" ? 0 : Find("cast", name), PelamSwitch.On),
        ["leave", var name] => Add(ILLUST_DELETE, Find("cast", name), line.Number("time", EnterTime)),
        _ => false,
    };

    /// <summary>
    /// Reads the second word, so only patterns that have checked for it may use this.
    /// </summary>
    bool IsOn => line.Words[1] is "on" or "in";
    float Volume => line.Number("volume", 1);
    Vector2 Place => line.Point("at").AsVector2();

    /// <summary>
    /// Writes RUN behind a lasting command unless the line ends in "&amp;": "fade in" gives two
    /// records, "fade in &amp;" one. Returns true so that it can stand as the result of a pattern.
    /// </summary>
    bool Add(ScenarioCommand code, params ReadOnlySpan<object> parameters)
    {
        writer.Add(code, parameters);
        if (lasting.Contains(code) && !line.GoesOn) writer.Add(RUN);
        return true;
    }

    int Find(string kind, string name) => book.Find(kind, name, line);
    /// <summary>
    /// Cuts off fractions: 2.9 becomes 2.
    /// </summary>
    int Whole(string name, int usual) => (int)line.Number(name, usual);

    /// <summary>
    /// The setting "turn" wins, then the usual way of the caller, then the way last stored for this
    /// name. The result is stored again, so the next line about the name starts from it. Figures
    /// and dolls share the table, and so share a direction if their names are equal.
    /// </summary>
    PelamDirection Turn(string name, PelamDirection? usual = null) =>
        turns[name] = line.Choice("turn", usual ?? turns.GetValueOrDefault(name));

    /// <summary>
    /// Notes the name with its line for the check at the end of Compile, since the point may not
    /// have been read yet.
    /// </summary>
    string Point(string name)
    {
        jumps.Add((name, line));
        return name;
    }

    /// <summary>
    /// Japanese first, then English, as the writer was set up. Without a speaker the name is empty,
    /// which the writer stores as place 0.
    /// </summary>
    static (string Speaker, string Text)[] Message((string Japanese, string English) text,
        (string Japanese, string English)? speaker = null) =>
        [(speaker?.Japanese ?? "", text.Japanese), (speaker?.English ?? "", text.English)];
}
