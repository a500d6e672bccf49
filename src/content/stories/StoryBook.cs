/*
 * Turns the text of the book into game settings and a table of numbers. The constructor has
 * StoryLine.ReadAll call Read for each line, which registers the number under its kind and name
 * and adds a row to the array for that kind. Stories then look up numbers with Find and the names
 * shown for a speaker with SpeakerOf. Face lines must stand before the cast lines that are to have
 * them.
 */
using Ovrane.Pelam;

namespace Vantrel.Content.Stories;

/// <summary>
/// What all stories may name, a line each: "KIND NAME NUMBER", then what it is. The game gets it as its story settings.
/// </summary>
public sealed class StoryBook
{
    readonly Dictionary<(string Kind, string Name), int> numbers = [];
    readonly Dictionary<string, (string Japanese, string English)> speakers = [];
    readonly List<PelamMasterFace> faces = [];

    /// <exception cref="ContentException">With the line that is wrong.</exception>
    public StoryBook(string text, string file) => StoryLine.ReadAll(text, file, Read);

    public PelamMasterSetting Setting { get; } = new();

    /// <summary>
    /// The line is the caller's, so the mistake points to the place in the story that used the
    /// name, not to the book.
    /// </summary>
    internal int Find(string kind, string name, StoryLine line) => numbers.TryGetValue((kind, name), out var number)
        ? number
        : throw line.Mistake($"the book has no {kind} \"{name}\"");

    internal (string Japanese, string English)? SpeakerOf(string name) =>
        speakers.TryGetValue(name, out var speaker) ? speaker : null;

    void Read(StoryLine line)
    {
        if (line.Words is not [var kind, var name, var number, .. var rest])
            throw line.Mistake("expected a kind, a name and a number");
        // A fraction is cut off: 7.9 registers as 7.
        var id = (int)line.Parse(number);
        // Names and numbers are unique within a kind only: a "bg" and a "music" may both be 5, but
        // a second "bg" with 5 is refused.
        if (numbers.Any(known => known.Key.Kind == kind && (known.Key.Name == name || known.Value == id)))
            throw line.Mistake($"there is a {kind} of this name or number already");
        numbers[(kind, name)] = id;
        switch (kind, rest)
        {
            case ("bg", [var picture]):
                Add(ref Setting.bgMasterArray, new() { id = id, idName = name, imagePath = picture }); break;
            case ("still", [var picture]):
                Add(ref Setting.spriteMasterArray, new() { id = id, spriteName = name, baseImagePath = picture });
                break;
            case ("music", [var sound]):
                Add(ref Setting.bgmMasterArray, new() { id = id, idName = name, bgmPath = sound }); break;
            case ("sound", [var sound]):
                Add(ref Setting.seMasterArray, new() { id = id, idName = name, sePath = sound }); break;
            case ("stage", [var stage]):
                Add(ref Setting.model3dArray, new() { id = id, idName = name, mstId = (int)line.Parse(stage) });
                break;
            case ("scenery", [var stage, var part, var trigger]):
                Add(ref Setting.bgAnimArray,
                    new() { id = id, idName = name, bgName = stage, objName = part, animName = trigger });
                break;
            // Voices get no row in the settings; the number registered above is all that Find
            // needs.
            case ("voice", []): break;
            case ("emote", []): Add(ref Setting.emotionArray, new() { id = id, name = name, anime = name }); break;
            case ("effect", [var effect]):
                Add(ref Setting.effectArray, new() { id = id, idName = name, dispName = name, path = effect });
                break;
            case ("screen", [var effect]):
                // Asking for "type" here is what allows it on a screen line; lines that don't ask
                // for it are refused by ReadAll.
                var type = line.Choice("type", PelamScreenEffectType.PostEffect);
                Add(ref Setting.scrEffectArray, new() { id = id, idName = name, path = effect, type = type });
                break;
            // Kept aside until a cast line copies the list into its own row. A face that comes
            // later doesn't reach figures already cast.
            case ("face", [var animation]): faces.Add(new() { id = id, name = name, path = animation }); break;
            case ("cast", [var character]): Cast(line, name, id, (int)line.Parse(character)); break;
            default: throw line.Mistake($"a line \"{kind}\" with these words is none that the book knows");
        }
    }

    /// <summary>Somebody as a large figure with all faces so far, and as a doll.</summary>
    void Cast(StoryLine line, string name, int id, int character)
    {
        // Needs exactly one pair behind the colon. The name from the line stays the key for Find
        // and SpeakerOf, while the pair is what a message shows.
        var speaker = line.Texts(1)[0];
        speakers[name] = speaker;
        var feet = line.Point("feet");
        Add(ref Setting.characterMasterArray, new()
        {
            id = id, name = speaker.Japanese, baseFilePath = name, faceX = feet.X, faceY = feet.Y, faces = [.. faces],
        });
        Add(ref Setting.dollArray, new() { id = id, name = speaker.Japanese, charaId = character });
    }

    /// <summary>
    /// Replaces the array by a copy with one row more. The ref puts that copy back into the field
    /// of the setting, and rows keep the order of the lines.
    /// </summary>
    static void Add<T>(ref T[] rows, T row) => rows = [.. rows, row];
}
