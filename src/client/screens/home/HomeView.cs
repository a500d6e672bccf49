namespace Tessary.UI.Home;

/// <summary>
/// Lets the player look around: a finger moves what is near more than what is far, and the view swings back.
/// </summary>
public sealed class HomeView : Component, IBeginDrag, IDrag, IEndDrag
{
    [AuthoredRecord]
    public struct Layer
    {
        public UIRect Rect;
        /// <summary>Canvas units to each side.</summary>
        public float Reach;
    }

    const float SwingTime = 0.25f, RestTime = 0.9f, Stillness = 0.0005f;
    /// <summary>What a screen twice as tall as the design adds to the size, and how far it moves things down.</summary>
    const float DesignHeight = 1280, Nearness = 0.5f, Descent = 1000;

    [Authored] Layer[] layers = [];

    /// <summary>From −1 at the left to 1.</summary>
    float view, goal, speed;
    bool isHeld;
    float fittedHeight;

    public void OnBeginDrag(PointerEvent e) => isHeld = true;

    public void OnDrag(PointerEvent e) =>
        goal = Math.Clamp(goal - e.Delta.X * 2 / Vantrel.Rendering.Screen.Width, -1, 1);

    public void OnEndDrag(PointerEvent e)
    {
        isHeld = false;
        goal = 0;
    }

    protected override void OnUpdate()
    {
        if (Owner.Rect.Height != fittedHeight) Fit(Owner.Rect.Height);
        if (MathF.Abs(goal - view) < Stillness && MathF.Abs(speed) < Stillness) return;
        view = Damp(view, goal, isHeld ? SwingTime : RestTime);
        foreach (var layer in layers)
            layer.Rect.AnchoredPosition = layer.Rect.AnchoredPosition with { X = -view * layer.Reach };
    }

    /// <summary>On tall screens one stands nearer, or bare paving would fill the lower third.</summary>
    void Fit(float height)
    {
        fittedHeight = height;
        var excess = MathF.Max(height / DesignHeight - 1, 0);
        Transform.LocalScale = new Vector3(1 + excess * Nearness);
        Owner.Rect.AnchoredPosition = new Vector2(0, -excess * Descent);
    }

    /// <summary>A spring that doesn't swing over its goal.</summary>
    float Damp(float from, float to, float seconds)
    {
        var omega = 4 / seconds;
        var step = Time.Delta;
        var offset = from - to;
        var decay = MathF.Exp(-omega * step);
        var push = (speed + omega * offset) * step;
        speed = (speed - omega * push) * decay;
        return to + (offset + push) * decay;
    }
}
