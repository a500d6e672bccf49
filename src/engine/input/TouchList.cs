/*
 * Keeps one record per finger from its landing until the frame after it ended or was cancelled.
 * BeginFrame drops the finished ones and makes the rest stationary; Land, Move and CancelAll then
 * write this frame's changes, and All shows them. CanChange is to be asked before Move, which
 * overwrites the phase unasked.
 */
using System.Runtime.InteropServices;

namespace Vantrel;

/// <summary>The fingers on the screen, in the order they landed. A finger changes its phase once a frame.</summary>
sealed class TouchList
{
    readonly List<Touch> touches = [];

    /// <summary>
    /// A view of the list's own storage: take it anew after Land, BeginFrame or Clear.
    /// </summary>
    public ReadOnlySpan<Touch> All => CollectionsMarshal.AsSpan(touches);

    public void BeginFrame()
    {
        touches.RemoveAll(static touch => touch.IsOver);
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
            touch = touch with { Delta = Vector2.Zero, Phase = TouchPhase.Stationary };
    }

    /// <summary>False when the finger landed or lifted in this very frame: the change must wait.</summary>
    public bool CanChange(int finger)
    {
        var index = Find(finger);
        return index < 0 || (touches[index].Phase != TouchPhase.Began && !touches[index].IsOver);
    }

    public bool AnyNew => touches.Exists(static touch => touch.Phase == TouchPhase.Began);

    public void Land(int finger, Vector2 position)
    {
        if (Find(finger) < 0) touches.Add(new Touch(finger, position, Vector2.Zero, TouchPhase.Began));
    }

    public void Move(int finger, Vector2 position, TouchPhase phase)
    {
        var index = Find(finger);
        if (index < 0) return;
        var touch = touches[index];
        // A move to the same place leaves the phase alone; an end there still counts.
        if (phase == TouchPhase.Moved && position == touch.Position) return;
        // Deltas add up within a frame: from 10 to 14, then to 13, gives 4 − 1 = 3.
        touches[index] = new Touch(finger, position, touch.Delta + position - touch.Position, phase);
    }

    public void CancelAll()
    {
        foreach (ref var touch in CollectionsMarshal.AsSpan(touches))
            if (!touch.IsOver) touch = touch with { Phase = TouchPhase.Cancelled };
    }

    public void Clear() => touches.Clear();

    int Find(int finger)
    {
        for (var i = 0; i < touches.Count; i++)
            if (touches[i].Finger == finger) return i;
        return -1;
    }
}
