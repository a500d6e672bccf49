namespace Ovrane;

public partial class Touchpane
{
    public enum Occasion
    {
        Current = 0,
        Previous = 1,
        Last = 2,
        First = 3,
    }

    [Flags]
    public enum Finger
    {
        ID1 = 1,
        ID2 = 2,
        ID3 = 4,
        ID4 = 8,
        ID5 = 16,
    }

    /// <summary>One quantity over time.</summary>
    public struct Stat<T> where T : struct
    {
        /// <summary>In this frame.</summary>
        public T cur;

        /// <summary>In the frame before; the same as now where a change would not be a movement.</summary>
        public T prev;

        /// <summary>Before the latest frame with a touch or, once it is over, at its end.</summary>
        public T last;

        /// <summary>When the touch or the pinch began.</summary>
        public T first;

        public readonly T this[Occasion occasion] => occasion switch
        {
            Occasion.Current => cur,
            Occasion.Previous => prev,
            Occasion.Last => last,
            Occasion.First => first,
            _ => default,
        };
    }

    /// <summary>One finger slot.</summary>
    public struct FingerPrint
    {
        public Stat<Vector2> pos;

        /// <summary>The slot's <see cref="Finger"/> bit; −1 while it is free.</summary>
        public int id;

        /// <summary>Frames the finger has been down; 0 while the slot is free.</summary>
        public int count;

        /// <summary>The platform's name for the finger.</summary>
        internal int touch;

        public readonly bool IsDown => count >= 1;
    }

    /// <summary>The whole hand.</summary>
    public struct TouchInfo
    {
        public FingerPrint[] fingers;

        /// <summary>The middle of the fingers down; stays where it was after they lifted.</summary>
        public Stat<Vector2> pos;

        public Stat<int> numFingers;

        /// <summary>Between exactly two fingers, in pixels.</summary>
        public Stat<float> distPinching;

        /// <summary>Of exactly two fingers, in radians.</summary>
        public Stat<float> anglPinching;

        /// <summary>Around two fingers or more.</summary>
        public Stat<Rect> bounds;
    }
}
