/*
 * Translates the lines about the stage into commands, as the last reader that StoryScript.Read
 * tries. ReadStage matches the words of the current line, takes missing settings from the usual
 * values and writes through Add. Dolls and effects share one table of numbers: lines that create
 * them call New, and lines that use them call Known, so creation must come first in the text.
 */
using System.Numerics;
using Ovrane.Pelam;
using static Ovrane.Pelam.ScenarioCommand;

namespace Vantrel.Content.Stories;

// What happens in three dimensions: the stage, its camera, dolls and effects.
public sealed partial class StoryScript
{
    const string Idle = "IDLE_LEFT", Walking = "MOVE_LEFT";
    const float UsualView = 40, UsualDistance = 14, UsualTilt = 10;

    /// <summary>Dolls and effects, by the names that the story gives them.</summary>
    readonly Dictionary<string, int> objects = [];

    /// <summary>
    /// This and the next three read the current line anew at each use, which also marks their
    /// settings as asked for.
    /// </summary>
    Vector3 At => line.Point("at");
    Vector3 Tilt => new(line.Number("tilt", UsualTilt), line.Number("pan", 0), 0);
    float Distance => line.Number("far", UsualDistance);
    float View => line.Number("view", UsualView);

    /// <summary>
    /// False means that no pattern fits, and Read reports the line. Order matters for "effect":
    /// "off" is tested before the general form. In "act", no motion means Idle; "act hero wave"
    /// passes true for the loop, and "act hero wave once" passes false. A new doll at x above 0
    /// looks left by default, otherwise right.
    /// </summary>
    bool ReadStage() => line.Words switch
    {
        ["stage", var name] => Add(BG3D, Find("stage", name)),
        ["scenery", var name] => Add(BG_ANIM, Find("scenery", name), line.Number("speed", 1)),
        ["camera"] => Add(CAMERA_MAP, Vector3.Zero, Tilt, View, PelamCameraType.LookAt, At, Distance),
        ["slide"] => Add(CAMERA_SLIDE, PelamCommandEventCameraMap.Orbit(At, Tilt, Distance), Tilt, View,
            line.Number("time", 1), line.Choice("ease", PelamEase.EaseInOut)),
        ["follow", var doll] => Add(CAMERA_FOLLOW, doll == "off" ? 0 : Known(doll)),
        ["doll", var name] when line.Word("as", name) is var doll => Add(DOLL_BASE, Find("cast", name), At, Idle,
            Turn(doll, At.X > 0 ? PelamDirection.Left : PelamDirection.Right), New(doll), 0f, true, 0f,
            line.Number("scale", 1)),
        ["walk", var doll] => Add(DOLL_MOVE, 0, At, 0f, line.Word("motion", Walking), Turn(doll), Idle, Turn(doll),
            PelamLoop.On, Known(doll), PelamMoveType.Time, line.Number("time", 1), true),
        ["act", var doll, .. { Length: < 3 } how] when how is [] or [_] or [_, "once"] =>
            Add(DOLL_ACTION, 0, how is [var motion, ..] ? motion : Idle, Turn(doll), how.Length < 2, Known(doll)),
        ["emote", var doll, var sign] => Add(DOLL_EMOTION, 0, Place, Find("emote", sign), 0, Known(doll)),
        ["show" or "hide", var doll] when (line.Words[0] == "show") is var shows =>
            Add(DOLL_ALPHA, Known(doll), line.Number("time", EnterTime), shows ? 0f : 1f, shows ? 1f : 0f),
        ["flip", var doll, ("on" or "off") and var how] => Add(DOLL_FLIP, Known(doll), how == "on", false),
        ["remove", var doll] => Add(DOLL_DELETE, 0, Known(doll)),
        ["effect", var name, "off"] => Add(EFFECT, 0, PelamPlayback.Stop, Vector3.Zero, 0, 0f, Known(name)),
        ["effect", var name] => Add(EFFECT, Find("effect", name), PelamPlayback.Start, At, 0, line.Number("times", 1),
            New(line.Word("as", name)), Vector3.Zero, new Vector3(line.Number("scale", 1)), line.Number("speed", 1)),
        ["fly", var effect] =>
            Add(EFFECT_MOVE, Known(effect), PelamMoveType.Time, 0f, line.Number("time", 1), At, Vector3.Zero),
        ["trigger", var effect, var number] => Add(EFFECT_TRIGGER, Known(effect), (int)line.Parse(number)),
        ["attach", var effect, var doll] =>
            Add(OBJECT_ATTACH, PelamObjectType.Effect, Known(effect), PelamObjectType.Doll, Known(doll), At, true),
        _ => false,
    };

    /// <summary>
    /// Numbers start at 1, as "follow off" writes 0 for nobody. A name used again keeps its number,
    /// even after "remove", because entries stay in the table; so two dolls of one cast member need
    /// different "as" names.
    /// </summary>
    int New(string name)
    {
        objects.TryAdd(name, objects.Count + 1);
        return objects[name];
    }

    /// <summary>
    /// Goes by the order of lines in the text, not by the way that jumps take through the story.
    /// </summary>
    int Known(string name) =>
        objects.TryGetValue(name, out var id) ? id : throw line.Mistake($"no doll or effect \"{name}\" is there yet");
}
