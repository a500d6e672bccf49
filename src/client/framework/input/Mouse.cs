/*
 * Keeps the buttons as masks with one bit each and compares this step's mask with the last one's.
 * UpdateLogic samples pointer, wheel and buttons and derives the pressed, released and held masks.
 * The button queries only read these, so they answer for the latest step. Init clears the masks
 * and times but leaves the positions alone.
 */
namespace Ovrane;

/// <summary>Three mouse buttons, stepped once a frame: down, just pressed, just released, held long.</summary>
public class Mouse
{
    public const int BtnNum = 3;
    public const float DefaultHoldTimeThreshold = 1f;

    public enum ButtonType
    {
        Left = 0,
        Right = 1,
        Middle = 2,
    }

    readonly float[] btnDownTimes = new float[BtnNum];
    int btnStatOn, btnStatPrev, btnStatTrg, btnStatRel, btnStatHold;

    /// <summary>Seconds.</summary>
    public float HoldTimeThreshold { get; set; } = DefaultHoldTimeThreshold;

    public Vector3 Position { get; private set; }
    public Vector3 PrevPosition { get; private set; }
    public Vector3 PointDelta { get; private set; }
    public Vector2 ScrollDelta { get; private set; }

    public void Init()
    {
        btnStatOn = btnStatPrev = btnStatTrg = btnStatRel = btnStatHold = 0;
        Array.Clear(btnDownTimes);
    }

    public void UpdateLogic(float deltatime)
    {
        PrevPosition = Position;
        Position = new Vector3(Input.PointerPosition, 0f);
        PointDelta = Position - PrevPosition;
        ScrollDelta = new Vector2(0f, Input.WheelDelta);

        // Saved before the mask is rebuilt, since presses and releases are the difference between
        // the two.
        btnStatPrev = btnStatOn;
        btnStatOn = btnStatHold = 0;
        for (var i = 0; i < BtnNum; i++)
        {
            if (!Input.IsButtonHeld(i))
            {
                btnDownTimes[i] = 0f;
                continue;
            }
            var bit = 1 << i;
            btnStatOn |= bit;
            btnDownTimes[i] += deltatime;
            // The button must have been down in the step before, too, so the step of the press is
            // never a hold, however long it took.
            if ((btnStatPrev & bit) != 0 && btnDownTimes[i] >= HoldTimeThreshold) btnStatHold |= bit;
        }
        // In binary, 101 now against 001 before gives 100 for pressed and 000 for released: the
        // middle button is new.
        btnStatTrg = btnStatOn & ~btnStatPrev;
        btnStatRel = btnStatPrev & ~btnStatOn;
    }

    public bool IsButtonDown(ButtonType b) => Has(btnStatOn, b);
    public bool IsButtonUp(ButtonType b) => !Has(btnStatOn, b);
    public bool IsButtonHold(ButtonType b) => Has(btnStatHold, b);
    public bool IsButtonTrigger(ButtonType b) => Has(btnStatTrg, b);
    public bool IsButtonRelease(ButtonType b) => Has(btnStatRel, b);

    static bool Has(int mask, ButtonType b) => (mask & 1 << (int)b) != 0;
}
