namespace Vantrel;

/// <summary>One finger in this frame, in pixels from the bottom left.</summary>
public readonly record struct Touch(int Finger, Vector2 Position, Vector2 Delta, TouchPhase Phase)
{
    public bool IsOver => Phase is TouchPhase.Ended or TouchPhase.Cancelled;
}

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }
