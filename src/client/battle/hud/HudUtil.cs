using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>What the parts of the battle display do alike.</summary>
static class HudUtil
{
    /// <summary>The display counts some times in frames of this rate, whatever the window's is.</summary>
    public const float FramesPerSecond = 60;

    /// <summary>Below this share of its width a text is hard to read.</summary>
    const float LeastNarrow = 0.85f;

    /// <summary>0 where there is no maximum.</summary>
    public static float Ratio(float now, float max) => max > 0 ? now / max : 0;

    /// <summary>1 at whole numbers of periods, 0 between them.</summary>
    public static float Pulse(float time, float period) => 0.5f + 0.5f * MathF.Cos(MathF.Tau * time / period);

    public static float HpRatio(this BattleUnit unit) =>
        Ratio(unit.Status.GetHp(), unit.GetMaxStatus(StatusType.Hp, true));

    /// <summary>The fallen have none.</summary>
    public static float EtherRatio(this BattleUnit unit) => unit.Status.IsAlive
        ? Ratio(unit.Status.GetNowStatus(StatusType.Ether, true), unit.GetMaxStatus(StatusType.Ether, true))
        : 0;

    public static Color Grey(float level) => new(level, level, level);

    public static string OneLine(string text) => text.Replace("<br>", "").Replace("\n", "");

    public static void SetX(this UIRect rect, float x) => rect.AnchoredPosition = rect.AnchoredPosition with { X = x };

    public static void SetY(this UIRect rect, float y) => rect.AnchoredPosition = rect.AnchoredPosition with { Y = y };

    /// <summary>Makes a text that is too long for its line narrower.</summary>
    public static void SetFitted(this Label label, string text)
    {
        label.Text = text;
        var room = label.Owner.Rect.Width;
        var needed = label.PreferredWidth;
        label.Transform.LocalScale = new Vector3(needed > room ? room / needed : 1, 1, 1);
    }

    /// <summary>On two lines, if one would be much narrower and the text can be parted.</summary>
    public static void SetParted(this Label label, string text)
    {
        label.SetFitted(text);
        if (label.Transform.LocalScale.X > LeastNarrow) return;
        var lines = Enumerable.Range(1, text.Length - 1).Where(at => EndsWord(text[at - 1], text[at])).Reverse()
            .Select(at => (Upper: text[..at].TrimEnd(), Lower: text[at..]))
            .OrderBy(static lines => Math.Max(lines.Upper.Length, lines.Lower.Length)).FirstOrDefault();
        if (lines.Upper is not null) label.SetFitted($"{lines.Upper}\n{lines.Lower}");
    }

    /// <summary>In Japanese, where hiragana end and other letters begin.</summary>
    static bool EndsWord(char last, char next) => last is ' ' or '・' or '、'
        || (last is >= 'ぁ' and <= 'ん' && next is (>= 'ァ' and <= 'ヺ') or (>= '一' and <= '龯'));

    /// <summary>Plays a clip from its start; the default one without a name.</summary>
    public static void Replay(this ClipPlayer player, string? name = null, float speed = 1)
    {
        name ??= player.DefaultClip != null ? player.DefaultClip.Name : null;
        if (name is null) return;
        var clip = player[name];
        clip.Time = 0;
        clip.Speed = speed;
        player.Play(name);
    }

    /// <summary>Plays an animation from its start on track 0. Playing the same one again makes no garbage.</summary>
    public static void Replay(this SkeletonGraphic graphic, string name, bool loop = false)
    {
        if (graphic.Figure.Tracks is not { } tracks) return;
        if (tracks[0] is { } entry && entry.Animation.Name == name)
        {
            entry.Time = 0;
            entry.Loops = loop;
        }
        else tracks.Set(0, name, loop);
    }

    /// <summary>Shows a figure and plays its animation, or hides it.</summary>
    public static void ShowPlaying(this SkeletonGraphic? graphic, bool shown, string name, bool loop = false)
    {
        graphic.SetShown(shown);
        if (shown && graphic != null) graphic.Replay(name, loop);
    }
}

/// <summary>Throws something about, ever less. Unlike a tween it makes no garbage: it runs with each hit.</summary>
struct Shake(float seconds, Vector2 strength)
{
    readonly float length = seconds;
    float left = seconds;

    public readonly bool IsRunning => left > 0;

    /// <returns>How far from its place the thing is now; zero at the end.</returns>
    public Vector2 Step(float delta)
    {
        left = Math.Max(left - delta, 0);
        return new Vector2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * strength * HudUtil.Ratio(left, length);
    }
}
