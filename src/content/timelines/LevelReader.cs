/*
 * Builds the clips and events of one level of a timeline from its outline lines. ReadLine finds
 * the frames of a line and, for each, either walks the lines of a form with that frame as offset
 * or has Add make one event or clip, set its words and complete it. A clip that holds others gets
 * a reader of its own for the lines below it. Lines must be read in written order, since each
 * motion replaces the marks that later lines name; Read sorts and measures only once all lines are
 * in.
 */
using Ovrane.Timeline;
using Tessary.Battle.Constants;
using Tessary.Common.Rindle;
using Vantrel.Animation;
using Vantrel.Skeletal;
using Vantrel.Templates;
using static Ovrane.Timeline.TLBaseEvent;

namespace Vantrel.Content.Timelines;

/// <summary>Reads the lines of one segment or layer: "frames verb [argument] words…".</summary>
sealed class LevelReader(IReadOnlyDictionary<string, OutlineLine> forms, SkeletonData? figure, bool indexMode)
{
    /// <summary>Gives the length by the frame at which the clip ends.</summary>
    const string Until = "until";

    /// <summary>The verbs that are followed by a word of their own.</summary>
    static readonly string[] withArgument =
    [
        "motion", "move", "camera", "curves", "branch", "pause", "sound", "voice", "cue", "face", "collision",
        "markers",
    ];

    readonly List<TLBaseClip> clips = [];
    readonly List<TLBaseEvent> events = [];
    /// <summary>
    /// Words that at least one clip or event took, kept as written. ReadLine refuses a word of its
    /// line that never got here.
    /// </summary>
    readonly HashSet<TemplateWord> understood = [];
    readonly FrameMarks marks = new();
    /// <summary>
    /// The forms being walked in this level, each from entry to exit of UseForm: A using B using A
    /// is refused, while A used twice in a row is fine.
    /// </summary>
    readonly HashSet<OutlineLine> openForms = [];

    public void Read(List<OutlineLine> lines, TLBaseClip level)
    {
        foreach (var line in lines) ReadLine(line, 0, []);
        // Pause and trigger clips share one TLEventClip with the events, so they are taken out of
        // the ordinary tracks.
        var onEventTrack = clips.FindAll(static clip => clip.type is TLClipType.PauseEvent or TLClipType.TriggerEvent);
        var tracks = clips.Except(onEventTrack).ToList();
        if (events.Count + onEventTrack.Count > 0)
            tracks.Add(new TLEventClip
            {
                events = [.. events.OrderBy(static e => e.start)], childs = InOrder(onEventTrack),
            });
        level.childs = InOrder(tracks);
        // Without a given length, the highest last frame counts: a clip at 10 with len 5 reaches
        // 14, and an empty level gets 0. A layer's own len, when found here, is already a last
        // frame, which is why LastFrameOf takes no 1 off it. This must precede the cameras, which
        // are measured against it: an open one at 20 in a level of 60 gets 40.
        if (level.len == 0)
            level.len = clips.Select(LastFrameOf).Concat(events.Select(static e => e.start)).Append(0).Max();
        // A special's view ends with its clip, and would fall back to the ordinary one.
        foreach (var camera in clips.OfType<TLCameraClip>())
            if (camera.len == 0) camera.len = level.len - camera.start;
    }

    /// <summary>
    /// Clips that start on the same frame keep the order in which Add made them, through their
    /// order number.
    /// </summary>
    static TLBaseClip[] InOrder(List<TLBaseClip> clips) => [.. clips.OrderBy(static clip => (clip.start, clip.order))];

    /// <summary>Bullets and branches outlive their level; the rest keeps it running.</summary>
    static int LastFrameOf(TLBaseClip clip) => clip.start + clip.type switch
    {
        TLClipType.Bullet or TLClipType.ConditionalLayer => 0,
        TLClipType.Layer => clip.len,
        _ => Math.Max(clip.len - 1, 0),
    };

    /// <param name="given">
    /// The words of the lines that use this one's form: they go to every clip that knows them.
    /// </param>
    void ReadLine(OutlineLine line, int offset, List<TemplateWord> given)
    {
        try
        {
            var verb = line.Name;
            // A verb whose case in NewEvent or NewClip uses the argument has to be in
            // withArgument; otherwise the argument arrives empty and its word is taken for a
            // setting.
            var takesArgument = withArgument.Contains(verb);
            if (takesArgument && line.Words is not [_, _, { Value: "" }, ..])
                throw new FormatException($"expected a word after \"{verb}\"");
            var own = line.Words[(takesArgument ? 3 : 2)..];
            // The frames are a finished list, so a motion may replace the marks while the frames
            // of its own line are still being walked. A form used at 10 with a line at 5 puts that
            // line's clip at 15. Forms are looked up first and so win over a built-in verb of the
            // same name.
            foreach (var frame in marks.Read(line.Head))
                if (forms.TryGetValue(verb, out var form)) UseForm(form, offset + frame, [.. own, .. given]);
                else Add(line, offset + frame, takesArgument ? line.Words[2].Name : "", [.. own, .. given]);
            // Only the line's own words are checked, and only after all its frames: a word for a
            // form counts as known if any clip in the form took it. Given words are left to the
            // line that wrote them.
            foreach (var word in own)
                if (!understood.Contains(word)) throw ClipWords.Unknown(word);
        }
        catch (FormatException fault)
        {
            throw line.Mistake(fault.Message);
        }
    }

    void UseForm(OutlineLine form, int frame, List<TemplateWord> words)
    {
        if (!openForms.Add(form)) throw new FormatException($"the form \"{form.Name}\" uses itself");
        foreach (var line in form.Lines) ReadLine(line, frame, words);
        openForms.Remove(form);
    }

    void Add(OutlineLine line, int frame, string argument, List<TemplateWord> words)
    {
        // NewEvent answers null for a verb it doesn't know, and NewClip then throws if it has no
        // case for it either.
        var made = (object?)NewEvent(line.Name, argument) ?? NewClip(line.Name, argument);
        var length = made is TLBaseEvent ? "length" : "len";
        foreach (var word in words)
        {
            // Turns an end frame into a length: until 60 on a clip at 20 gives 40. On a motion, a
            // name is still looked up in the marks of the motion before it, as Finish replaces
            // them only after the words.
            var setting = word.Name == Until
                ? word with { Name = length, Value = $"{marks.ReadOne(word.Value) - frame}" }
                : word;
            if (ClipWords.TrySet(made, setting)) understood.Add(word);
        }
        if (made is TLBaseClip clip)
        {
            // The start must be set before Finish, which places the marks of a motion by it. The
            // words come earlier still, because Finish fills in a len only where they left it at
            // 0.
            clip.start = frame;
            clip.order = clips.Count;
            Finish(clip, argument);
            clips.Add(clip);
            // The new reader has marks of its own, so a name such as hit inside a layer needs a
            // motion in that same layer. Its lines are read at once, which settles the layer's len
            // before this level is measured.
            if (clip.IsGroupType()) new LevelReader(forms, figure, indexMode).Read(line.Lines, clip);
        }
        else if (made is TLBaseEvent data)
        {
            data.start = frame;
            events.Add(data);
        }
        if (made is not TLBaseClip { type: TLClipType.Layer or TLClipType.ConditionalLayer }
            && line.Lines is [var below, ..])
            throw below.Mistake("only a layer or a branch has lines below it");
    }

    void Finish(TLBaseClip clip, string argument)
    {
        // An until that lies before the clip's own frame arrives here as a negative len.
        if (clip.len < 0) throw new FormatException("the clip ends before it starts");
        switch (clip)
        {
            case TLMotionClip motion:
                // Without a figure the motion can't be checked against a skeleton, and Follow then
                // leaves no marks to name.
                var animation = figure?.FindAnimation(argument);
                if (figure != null && animation == null)
                    throw new FormatException($"the figure has no motion \"{argument}\"");
                // Only a motion played whole and without a len is cut at its done event. If there
                // is none the len stays 0, which the check for loops below relies on.
                if (animation != null && motion is { len: 0, startFrame: 0, endFrame: 0 })
                    motion.len = FrameMarks.DoneIn(animation);
                if (motion.loop && motion.len == 0) throw new FormatException("a motion that loops needs its len");
                marks.Follow(motion, animation);
                break;
            case TLBulletClip { hasCollision: false, hasEffect: false }:
                throw new FormatException("a bullet needs hasCollision, hasEffect or both");
            case TLMoveClip move when move.mode != TLMoveClip.Mode.Init:
                if (move.pos == null) throw new FormatException("a move needs its pos");
                if (move.len == 0) move.len = move.pos.CalcMaxFrame();
                break;
            case TLColorFadeClip fade:
                // The flags tell which of the two curves was given; the longer one sets the len if
                // the words did not.
                fade.setCFlg(fade.xyz != null, TLColorFadeClip.CFlags.useXYZ);
                fade.setCFlg(fade.w != null, TLColorFadeClip.CFlags.useW);
                if (fade.len == 0) fade.len = Math.Max(fade.xyz?.CalcMaxFrame() ?? 0, fade.w?.CalcMaxFrame() ?? 0);
                break;
            case TLGeneralClip { len: 0, move: { } curve }:
                clip.len = curve.CalcMaxFrame();
                break;
        }
    }

    /// <summary>
    /// Makes the bare clip for a verb; start, order and most settings follow in Add. A motion's
    /// name must pass twice, here for the game's id and in Finish for the figure's animation.
    /// </summary>
    TLBaseClip NewClip(string verb, string argument) => verb switch
    {
        "motion" => new TLMotionClip
        {
            motionId = (int)RindleAnimeUtil.GetAnimationType(argument) is >= 0 and var id ? id
                : throw new FormatException($"the game knows no motion \"{argument}\""),
        },
        "bullet" => NewBullet(),
        "move" => new TLMoveClip { mode = ClipWords.Parse<TLMoveClip.Mode>(argument) },
        "camera" => TLCameraClip.Following(ClipWords.Parse<CameraTargetType>(argument)),
        "tint" => new TLColorFadeClip(),
        "curves" => new TLCurveClip { id = ClipWords.Parse<int>(argument) },
        "branch" => new TLBaseClip { type = TLClipType.ConditionalLayer, name = argument },
        "pause" => new TLGeneralClip { type = TLClipType.PauseEvent, pauseFrame = ClipWords.Parse<int>(argument) },
        _ => new TLGeneralClip
        {
            type = verb switch
            {
                "layer" => TLClipType.Layer,
                "trigger" => TLClipType.TriggerEvent,
                "stop" => TLClipType.StopEvent,
                "attract" => TLClipType.Attract,
                "hang" => TLClipType.Hang,
                "scale" => TLClipType.UnitScale,
                "attach" => TLClipType.Attach,
                "timeStop" => TLClipType.TimeStop,
                "hideBg" => TLClipType.HideBg,
                "shake" => TLClipType.Shake,
                _ => throw new FormatException($"\"{verb}\" is neither a clip, an event nor a form"),
            },
        },
    };

    /// <summary>
    /// These are starting values: Add applies the words of the line afterwards.
    /// </summary>
    TLBulletClip NewBullet()
    {
        var clip = new TLBulletClip();
        clip.setBulletFlg(indexMode, TLBulletClip.BFlag.indexMode);
        clip.muzzle.Init();
        clip.aim.Init();
        clip.aim.validDir = PositionParam.AllAxes;
        return clip;
    }

    /// <summary>
    /// Makes the event for a verb, or gives null so that Add turns to NewClip. Show and hide share
    /// one type and differ only in the flags: hide keeps Keep and lacks the other two.
    /// </summary>
    TLBaseEvent? NewEvent(string verb, string argument) => verb switch
    {
        "sound" => new() { type = TLBaseEvent.Type.Sound, iv = ClipWords.Parse<int>(argument), indexMode = indexMode },
        "voice" => new() { type = TLBaseEvent.Type.Voice, sv = argument, fv = 1 },
        "cue" => new() { type = TLBaseEvent.Type.CameraInt, iv = ClipWords.Parse<int>(argument) },
        "entry" => new() { type = TLBaseEvent.Type.GroundRestart },
        "airEntry" => new() { type = TLBaseEvent.Type.SkyRestart },
        "chain" => new() { type = TLBaseEvent.Type.GroundCancel },
        "airChain" => new() { type = TLBaseEvent.Type.SkyCancel },
        "face" => new() { type = TLBaseEvent.Type.Direction, iv = (int)ClipWords.Parse<DirType>(argument) },
        "collision" => new() { type = TLBaseEvent.Type.Collision, iv = IsOn(argument) ? 1 : 0 },
        "markers" =>
            new() { type = TLBaseEvent.Type.TargetMarker, iv = IsOn(argument) ? (int)TargMarkerFlags.Show : 0 },
        "show" => new()
        {
            type = TLBaseEvent.Type.Show, iv = (int)(ShowFlags.Show | ShowFlags.ShowShadow | ShowFlags.Keep),
        },
        "hide" => new() { type = TLBaseEvent.Type.Show, iv = (int)ShowFlags.Keep },
        _ => null,
    };

    static bool IsOn(string argument) =>
        argument is "on" or "off"
            ? argument == "on"
            : throw new FormatException($"expected on or off, found \"{argument}\"");
}
