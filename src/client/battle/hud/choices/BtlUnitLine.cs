namespace Tessary.Battle.UI;

/// <summary>A line to a panel, drawn at an even speed. Each of its stretches grows from its pivot.</summary>
public sealed class BtlUnitLine : Component
{
    [Authored("in the order of drawing")] ChangeSpriteImage[] lines = [];

    float duration, elapsed;

    public bool IsShowing => elapsed < duration;

    public void SetImageSprite(int index)
    {
        foreach (var line in lines) line.SetImageSprite(index);
    }

    public void Hide()
    {
        Owner.Active = false;
        duration = 0;
    }

    public void Show(float seconds)
    {
        Owner.Active = true;
        duration = seconds;
        elapsed = 0;
        Draw(seconds > 0 ? 0 : 1);
    }

    protected override void OnUpdate()
    {
        if (IsShowing) Draw(Math.Min((elapsed += Time.Delta) / duration, 1));
    }

    void Draw(float share)
    {
        var left = 0f;
        foreach (var line in lines) left += line.Owner.Rect.Width * share;
        foreach (var line in lines)
        {
            var width = line.Owner.Rect.Width;
            line.Owner.Active = left > 0;
            line.Transform.LocalScale = new(Math.Clamp(left / width, 0, 1), 1, 1);
            left -= width;
        }
    }
}

/// <summary>The sight on the unit in question.</summary>
public sealed class BtlSeeker : Component
{
    [Authored] ChangeSpriteImage[] sprites = [];

    public void SetColor(int index)
    {
        foreach (var sprite in sprites) sprite.SetImageSprite(index);
    }
}

/// <summary>Hints that one can swipe, and can be tapped instead.</summary>
public sealed class BtlScreenArrow : Component
{
    [Authored] ClipPlayer anime;

    public void Show(bool show)
    {
        Owner.Active = show;
        if (show) anime.Replay();
    }

    public bool IsAt(Vector2 point) => Owner.Active && UIBase.IsInRect(point, this);
}
