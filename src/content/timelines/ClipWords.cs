/*
 * Sets the members and flags of timeline clips from the words of a template. Fill takes the words
 * in order and stops at the first that fits nothing; callers that want to try a word elsewhere use
 * TrySet and get false instead. A word is tried as a point of a bullet, then as a flag, then as a
 * curve, field or property. Values go through Parse, which builds curves itself and leaves the
 * rest to TextValue, and a FormatException from below becomes a mistake at the word.
 */
using System.Reflection;
using Ovrane.Timeline;
using Tessary.Battle.Constants;
using Vantrel.Animation;
using Vantrel.Templates;

namespace Vantrel.Content.Timelines;

/// <summary>
/// The words of a line are the members and flags of its clip, under the names that the code gives them.
/// </summary>
static class ClipWords
{
    /// <summary>
    /// Case is ignored, so a word may begin with a small letter where the member has a capital.
    /// </summary>
    const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase;

    /// <summary>
    /// Words are applied one after the other, so a later one can depend on or replace what an
    /// earlier one set. The target must be a class: a struct would be boxed on the way, and the
    /// changes lost with the box.
    /// </summary>
    public static T Fill<T>(T target, IEnumerable<TemplateWord> words) where T : class
    {
        foreach (var word in words)
            if (!TrySet(target, word)) throw Unknown(word);
        return target;
    }

    public static ContentException Unknown(TemplateWord word) => word.Mistake($"unknown word \"{word.Name}\"");

    /// <returns>False when the target has nothing of that name.</returns>
    public static bool TrySet(object target, TemplateWord word)
    {
        try
        {
            return TrySet(target, word.Name, word.Value);
        }
        catch (FormatException fault)
        {
            throw word.Mistake($"{word.Name}: {fault.Message}");
        }
    }

    static bool TrySet(object target, string name, string text)
    {
        // "aim=..." gives the path ["aim"] and sets the kind of point; "aim.fixedHeight=2" gives
        // two parts and sets that member of the point.
        if (target is TLBulletClip bullet && name.Split('.') is ["muzzle" or "aim", ..] path)
            return path[0] == "aim" ? SetPoint<BulletAim>(ref bullet.aim, path, text)
                : SetPoint<BulletMuzzle>(ref bullet.muzzle, path, text);
        // Flags come before members, so a flag hides a field of the same name when the value is
        // empty or "false".
        if (TrySetFlag(target, name, text)) return true;
        // These clips hold the point as a number, so its name is replaced by that number first. A
        // move knows the names of BulletMuzzleAim alone; a general clip uses them for points of
        // the owner and otherwise the names that bullets use.
        if (target is TLMoveClip or TLGeneralClip && name is "muzzle" or "aim") text = $"{PointOf(target, name, text)}";
        if (target is TLCurveClip curves) curves.SetFloatCurve(name, Parse<TLFloatCurve>(text));
        else if (target.GetType().GetField(name, Members) is { } field)
            field.SetValue(target, Parse(text, field.FieldType));
        else if (target.GetType().GetProperty(name, Members) is { CanWrite: true } property)
            property.SetValue(target, Parse(text, property.PropertyType));
        else return false;
        return true;
    }

    /// <summary>As in bullets, but the owner has more points; a move knows them alone.</summary>
    static int PointOf(object clip, string name, string text) =>
        clip is TLMoveClip || Enum.TryParse<BulletMuzzleAim>(text, true, out var point) && point.IsOfOwner()
            ? (int)Parse<BulletMuzzleAim>(text)
            : Convert.ToInt32(Parse(text, name == "aim" ? typeof(BulletAim) : typeof(BulletMuzzle)));

    /// <summary>
    /// Reflection needs an object, so the struct is boxed, changed in the box and copied back
    /// through the ref. Setting a member of the struct directly would only change a passing copy.
    /// </summary>
    static bool SetPoint<TKind>(ref PositionParam point, string[] path, string text) where TKind : struct, Enum
    {
        object boxed = point;
        // A kind is parsed by its name in TKind and handed on as a number in text form, which then
        // goes to the member "type" like any other value.
        var kind = path.Length == 1 ? Convert.ToInt32(Parse(text, typeof(TKind))).ToString() : null;
        var isKnown = kind != null ? TrySet(boxed, nameof(point.type), kind) : TrySet(boxed, path[1], text);
        point = (PositionParam)boxed;
        // Giving a height also switches it on; other words leave the switch as it is.
        point.isFixedHeight |= path is [_, nameof(point.fixedHeight)];
        return isKnown;
    }

    /// <summary>
    /// An empty value sets a flag and "false" clears it; any other value is left to the members.
    /// For a general clip the type decides which flags are known, so it must be set before its
    /// flags are read. Where a clip has several sets of flags, the first that knows the name takes
    /// it.
    /// </summary>
    static bool TrySetFlag(object target, string name, string text)
    {
        return text is "" or "false" && target switch
        {
            TLBulletClip clip => Flag<TLBulletClip.BFlag>(clip.setBulletFlg)
                || Flag<TLBulletClip.ScaleFlg>(clip.setScaleFlg)
                || Flag<TLBulletClip.HomingFlg>((on, bits) => clip.SetHomingFlg(bits, on)),
            TLMoveClip clip => Flag<TLMoveClip.MFlags>(clip.setMFlag),
            TLCameraClip clip => Flag<TLCameraClip.CFlg>((on, bits) => clip.SetCFlg(bits, on)),
            TLColorFadeClip clip => Flag<TLColorFadeClip.CFlags>(clip.setCFlg),
            TLGeneralClip clip => clip.type switch
            {
                TLClipType.TimeStop => Flag<TLGeneralClip.TimeStopFlags>(clip.SetFlag),
                TLClipType.HideBg => Flag<TLGeneralClip.ShowBgFlags>(clip.SetFlag),
                TLClipType.Shake => Flag<TLGeneralClip.ShakeFlags>(clip.SetFlag),
                TLClipType.Attract => Flag<TLGeneralClip.AttractFlags>(clip.SetFlag),
                TLClipType.Hang => Flag<TLGeneralClip.HangFlags>(clip.SetFlag),
                TLClipType.Attach => Flag<TLGeneralClip.AttachFlags>(clip.SetFlag),
                TLClipType.Layer => Flag<TLGeneralClip.LayerFlg>(clip.SetFlag),
                TLClipType.TriggerEvent or TLClipType.StopEvent => Flag<TLGeneralClip.TriggerFlags>(clip.SetFlag),
                _ => false,
            },
            TLBaseClip { type: TLClipType.ConditionalLayer } clip =>
                Flag<TLBaseClip.ConditionalLayerFlg>((on, bits) => clip.SetConditionalLayerFlg(bits, on)),
            _ => false,
        };

        bool Flag<T>(Action<bool, T> set) where T : struct, Enum
        {
            // Enum.TryParse also accepts numbers, so a name such as "3" would pass for a flag
            // without the test for a letter.
            if (!char.IsLetter(name[0]) || !Enum.TryParse<T>(name, true, out var bits)) return false;
            set(text == "", bits);
            return true;
        }
    }

    public static T Parse<T>(string text) => (T)Parse(text, typeof(T))!;

    /// <summary>
    /// A vector curve reads the same text three times, once for each channel.
    /// </summary>
    static object? Parse(string text, Type type)
    {
        if (type == typeof(TLFloatCurve)) return new TLFloatCurve { keys = Keys(text, 0, 1) };
        if (type == typeof(TLVectorCurve))
            return new TLVectorCurve { kx = Keys(text, 0, 3), ky = Keys(text, 1, 3), kz = Keys(text, 2, 3) };
        return TextValue.Parse(text, type, static (_, _) => throw new FormatException("a timeline names no assets"));
    }

    /// <summary>
    /// One channel of "smooth 0:1,2,3 30:4,5,6", whose times are frames. A value alone holds throughout.
    /// </summary>
    static TLKeyFrame[] Keys(string text, int channel, int channels)
    {
        var shape = CurveShape.Linear;
        var points = new List<(float Time, float Value)>();
        // For "smooth 0:1,2,3 30:4,5,6" and channel 1 this collects 2 at frame 0 and 5 at frame
        // 30.
        foreach (var key in TextValue.Unquote(text).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // The shape counts only before the first key; later the word is parsed as a key and
            // fails.
            if (points.Count == 0 && key is "smooth" or "flat" && Enum.TryParse(key, true, out shape)) continue;
            // Without a colon this is −1, so the time is 0 and the value, taken from colon + 1, is
            // the whole key.
            var colon = key.IndexOf(':');
            var time = TLUtil.FrameToTime(colon < 0 ? 0 : Parse<int>(key[..colon]));
            // Times must rise strictly. "5 6" fails too, because both values stand at 0.
            if (points.Count > 0 && time <= points[^1].Time)
                throw new FormatException($"the key {key} is out of order");
            // One number stands for all three.
            var values = key.Contains(',') ? TextValue.Numbers(key[(colon + 1)..], channels, channels)
                : [.. Enumerable.Repeat(Parse<float>(key[(colon + 1)..]), channels)];
            points.Add((time, values[channel]));
        }
        if (points.Count == 0) throw new FormatException("expected keys such as \"0:0 12:1\"");
        return TLFloatCurveHelper.CreateFromCurve(Curve.Through(shape, [.. points]), float.MaxValue)!.keys!;
    }
}
