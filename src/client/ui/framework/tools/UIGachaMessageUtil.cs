/*
 * Runs a small state machine that fades messages through one label, for a caller that keeps a
 * BlinkWork and passes it by ref to UpdateBlinkText with the time gone by. A message goes through
 * Begin, FadeIn, Hold and FadeOut and then back to Begin, and Fade works out the alpha for both
 * fades. The caller sets the label and both times, and the index must lie within the list whenever
 * Begin is reached.
 */
namespace Tessary.UI;

/// <summary>Short messages that take turns in one label.</summary>
public static class UIGachaMessageUtil
{
    public enum ColorType { Normal = 0, Sian = 1 }

    public struct MessageDefine(string message, ColorType colorType)
    {
        public string message = message;
        public ColorType colorType = colorType;
    }

    public struct BlinkWork
    {
        public const int Stopped = -1, Begin = 0, FadeIn = 1, Hold = 2, FadeOut = 3;

        public Label? targetText;
        /// <summary>The message that shows.</summary>
        public int index;
        public int phase;
        /// <summary>Seconds in the phase.</summary>
        public float elapsed;
        public float fadetime, holdtime;

        /// <summary>
        /// Stopped has no case in UpdateBlinkText, so a cleared work stays idle even once a label
        /// is set, whereas a plain default value would start at Begin.
        /// </summary>
        public void Clear() => this = default(BlinkWork) with { phase = Stopped };
    }

    static readonly ColorGradient sian = new()
    {
        TopLeft = UIConst.NormalColor, TopRight = UIConst.NormalColor,
        BottomLeft = new Color32(153, 254, 255), BottomRight = new Color32(153, 254, 255),
    };

    public static void SetTextColor(Label target, ColorType colorType)
    {
        if (colorType == ColorType.Normal) target.Color = UIConst.NormalColor;
        else if (colorType == ColorType.Sian) target.Gradient = sian;
        target.UseGradient = colorType == ColorType.Sian;
    }

    /// <summary>Fades each message in and out in turn; a single one stays.</summary>
    public static void UpdateBlinkText(ref BlinkWork work, IReadOnlyList<MessageDefine> msgList, float deltaTime)
    {
        if (work.targetText is not { Exists: true } label || msgList.Count == 0) return;
        work.elapsed += deltaTime;
        switch (work.phase)
        {
            case BlinkWork.Begin:
                SetTextColor(label, msgList[work.index].colorType);
                label.Text = msgList[work.index].message;
                // Comes after SetTextColor, which for a normal message overwrites the whole
                // colour, alpha included.
                label.Color = label.Color with { A = 0 };
                (work.phase, work.elapsed) = (BlinkWork.FadeIn, 0);
                break;
            case BlinkWork.FadeIn:
                if (Fade(label, work, isOut: false)) (work.phase, work.elapsed) = (BlinkWork.Hold, 0);
                break;
            case BlinkWork.Hold when work.elapsed >= work.holdtime && msgList.Count > 1:
                // The index moves on while the old text still fades out; Begin then writes the new
                // one. With three messages, 2 is followed by 0.
                work.index = (work.index + 1) % msgList.Count;
                (work.phase, work.elapsed) = (BlinkWork.FadeOut, 0);
                break;
            case BlinkWork.FadeOut:
                if (Fade(label, work, isOut: true)) work.phase = BlinkWork.Begin;
                break;
        }
    }

    static bool Fade(Label label, in BlinkWork work, bool isOut)
    {
        // With a fade time of 0.5 and 0.2 elapsed the share is 0.4, so alpha is 0.4 going in and
        // 0.6 going out. A fade time of zero ends the fade at once instead of dividing by it.
        var share = work.fadetime > 0 ? MathF.Min(work.elapsed / work.fadetime, 1) : 1;
        label.Color = label.Color with { A = isOut ? 1 - share : share };
        return share >= 1;
    }
}
