using System.Diagnostics.CodeAnalysis;

namespace Tessary.UI;

/// <summary>Lines up pieces of a row anew after their widths have changed.</summary>
public static class UILayoutUtil
{
    /// <summary>
    /// FIX leaves the heights; the others bring the pieces to the top, middle or bottom. CENTER puts them above each
    /// other, CENTER_L and CENTER_R make a centred row that begins at the left or the right.
    /// </summary>
    public enum HolizontalAlign
    {
        FIX_LEFT = 0, FIX_RIGHT = 1, FIX_CENTER = 2, FIX_CENTER_L = 3, FIX_CENTER_R = 4,
        TOP_LEFT = 5, TOP_RIGHT = 6, TOP_CENTER = 7, TOP_CENTER_L = 8, TOP_CENTER_R = 9,
        MID_LEFT = 10, MID_RIGHT = 11, MID_CENTER = 12, MID_CENTER_L = 13, MID_CENTER_R = 14,
        BTM_LEFT = 15, BTM_RIGHT = 16, BTM_CENTER = 17, BTM_CENTER_L = 18, BTM_CENTER_R = 19,
    }

    const int Columns = 5;

    static readonly float[] AnchorFactorX = [0, 1, 0.5f, 0, 1];

    /// <summary>By row; none for the pieces' own heights.</summary>
    static readonly float?[] AnchorFactorY = [null, 1, 0.5f, 0];

    /// <summary>The active children, in their order.</summary>
    public static void LayoutHolizontal(HolizontalAlign align, SceneObject? target, float gap)
    {
        if (target != null) LayoutHolizontal(align, [.. target.Transform.Children.OfType<UIRect>()], gap);
    }

    /// <summary>Leaves out what is missing or inactive.</summary>
    public static void LayoutHolizontal(HolizontalAlign align, UIRect?[]? targets, float gap)
    {
        if (targets is null) return;
        var column = (HolizontalAlign)((int)align % Columns);
        var way = column is HolizontalAlign.FIX_RIGHT or HolizontalAlign.FIX_CENTER_R ? -1 : 1;
        var isCentredRow = column is HolizontalAlign.FIX_CENTER_L or HolizontalAlign.FIX_CENTER_R;
        var pivot = AnchorFactorX[(int)column];
        var anchor = isCentredRow ? 0.5f : pivot;
        var x = isCentredRow ? -way * Measure(targets, gap) / 2 : 0;
        foreach (var piece in targets)
        {
            if (!IsShown(piece)) continue;
            piece.Pivot = piece.Pivot with { X = pivot };
            piece.AnchorMin = piece.AnchorMin with { X = anchor };
            piece.AnchorMax = piece.AnchorMax with { X = anchor };
            piece.AnchoredPosition = piece.AnchoredPosition with { X = x };
            if (AnchorFactorY[(int)align / Columns] is { } height) SetHeight(piece, height);
            if (column != HolizontalAlign.FIX_CENTER) x += way * (WidthOf(piece) + gap);
        }
    }

    static void SetHeight(UIRect piece, float share)
    {
        piece.Pivot = piece.Pivot with { Y = share };
        piece.AnchorMin = piece.AnchorMin with { Y = share };
        piece.AnchorMax = piece.AnchorMax with { Y = share };
        piece.AnchoredPosition = piece.AnchoredPosition with { Y = 0 };
    }

    static float Measure(UIRect?[] pieces, float gap)
    {
        var total = -gap;
        foreach (var piece in pieces)
            if (IsShown(piece)) total += WidthOf(piece) + gap;
        return total;
    }

    static float WidthOf(UIRect piece) => piece.Width * piece.LocalScale.X;

    static bool IsShown([NotNullWhen(true)] UIRect? piece) => piece != null && piece.Owner.Active;
}
