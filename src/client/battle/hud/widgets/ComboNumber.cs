/*
 * Lays out a whole number as a row of digit images centred on its own place. Setup makes the
 * digits, picks their sprites and measures them, and leaves the total width and the digit count
 * for its callers. Each frame the two public floats, which a clip can drive, are passed on to the
 * images.
 */
namespace Tessary.Battle.UI;

/// <summary>A number of large digits that clips can light up, centred on its place.</summary>
public class ComboNumber : Component
{
    const int MaxDigits = 10;

    [Authored("the first digit, with sprites 0 to 9; the others are its copies")] ChangeSpriteImage image;
    [Authored] public float imgIntensity = 1, imgHalfTransparency;

    readonly List<ChangeSpriteImage> images = [];
    int lastValue = -1;

    public int width { get; private set; }
    public int numUsed { get; private set; }

    public void Setup(int value)
    {
        if (value == lastValue) return;
        lastValue = value;
        Span<char> digits = stackalloc char[MaxDigits];
        // Negative values show as 0. The largest int, 2147483647, has ten digits, so the buffer
        // always suffices.
        Math.Max(value, 0).TryFormat(digits, out var count, provider: CultureInfo.InvariantCulture);
        numUsed = count;
        while (images.Count < count) images.Add(images.Count == 0 ? image : SceneObject.Copy(image, Transform));

        var sum = 0f;
        for (var i = 0; i < images.Count; i++)
        {
            // Surplus digits are only hidden, and serve again for a longer number.
            images[i].SetShown(i < count);
            if (i >= count) continue;
            images[i].SetImageSprite(digits[i] - '0');
            sum += images[i].Owner.Rect.Width;
        }
        Owner.Rect.SetSize(0, sum);
        width = (int)sum;

        // Three digits 40 wide give a sum of 120: x starts at -60 and the centres fall on -40, 0
        // and 40.
        var x = -sum / 2;
        for (var i = 0; i < count; i++)
        {
            var digit = images[i].Owner.Rect;
            digit.AnchoredPosition = new Vector2(x + digit.Width / 2, 0);
            x += digit.Width;
        }
    }

    protected override void OnUpdate() => ApplySample(imgIntensity, imgHalfTransparency);

    void ApplySample(float intensity, float halfTrans)
    {
        foreach (var digit in images)
            if (digit.Image is BattleImage lit)
            {
                lit.intensity = intensity;
                lit.halfTransparency = halfTrans;
            }
    }
}
