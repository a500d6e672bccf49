namespace Tessary.UI;

/// <summary>Takes the quick drags of a <see cref="QHUIScrollRectEx"/>. What they do is up to subclasses.</summary>
public class FlickChangeUIController : CustomComponent, IBeginDrag, IDrag, IEndDrag
{
    [Authored("pixels in a frame that count as a flick; 0 for none")]
    float horizontalJudgmentValue, verticalJudgmentValue;

    /// <summary>The last answer of <see cref="Judgment(Vector2)"/>.</summary>
    public bool JudgmentResult { get; private set; }

    public bool Judgment(Vector2 eventDataDelta) =>
        JudgmentResult = Judgment(eventDataDelta, horizontalJudgmentValue, verticalJudgmentValue);

    /// <summary>
    /// Whether the larger part of a movement is beyond its threshold. A threshold of 0 is never reached.
    /// </summary>
    public static bool Judgment(Vector2 delta, float horizontal, float vertical)
    {
        var x = MathF.Abs(delta.X);
        var y = MathF.Abs(delta.Y);
        return x > y ? horizontal > 0 && x > horizontal : vertical > 0 && y > vertical;
    }

    public virtual void OnBeginDrag(PointerEvent e) { }

    public virtual void OnDrag(PointerEvent e) { }

    public virtual void OnEndDrag(PointerEvent e) { }
}
