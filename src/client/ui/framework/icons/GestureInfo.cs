namespace Tessary.UI.Base;

/// <summary>The way of one finger, in screen pixels.</summary>
public class GestureInfo
{
    public Vector2 CurrentPosition { get; set; }
    public Vector2 FirstPosition { get; set; }
    public Vector2 DeltaPosition { get; set; }

    /// <summary>A finger has landed; whoever follows it clears this.</summary>
    public bool IsDown { get; set; }

    public bool IsUp { get; set; }
    public bool IsDrag { get; set; }

    /// <summary>Seconds since the finger landed.</summary>
    public float DeltaTime { get; set; }
}
