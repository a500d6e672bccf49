namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    /// <summary>Where the next item goes, from the middle of the content.</summary>
    protected struct Positioner
    {
        /// <summary>Top left corner of the items, or of those of the page.</summary>
        public Vector2 contentOfs;
        /// <summary>Centre of the next item.</summary>
        public Vector2 contentPos;
        /// <summary>From an item's top left corner to its centre.</summary>
        public Vector2 pivot;
        public int iCol, iRow;

        public void ResetPage()
        {
            contentPos = contentOfs + pivot;
            iCol = 0;
            iRow = 0;
        }
    }

    /// <param name="topItem">The first item; in pages, the page's place in the row of pages.</param>
    protected virtual void InitPositioner(ref Positioner cursor, int topItem)
    {
        cursor.pivot = new Vector2(itemSize.X, -itemSize.Y) * 0.5f;
        cursor.contentOfs = new Vector2(
            clippedLeftMargin - totalItemSize.x - clippedRightMargin,
            totalItemSize.y + clippedBottomMargin - clippedTopMargin) * 0.5f;
        if (Pagenate)
        {
            cursor.contentOfs.X += (viewSize.X - pageWidth) * 0.5f;
            cursor.contentOfs += PageStep * topItem;
            cursor.ResetPage();
            return;
        }
        cursor.iCol = VertArrange ? topItem / numRowsInPage : topItem % numColumnsInPage;
        cursor.iRow = VertArrange ? topItem % numRowsInPage : topItem / numColumnsInPage;
        var half = new Vector2((int)(itemSize.X * 0.5f), (int)(itemSize.Y * 0.5f));
        var step = itemSize + gap;
        cursor.contentPos = cursor.contentOfs
            + new Vector2(step.X * cursor.iCol + half.X, -(step.Y * cursor.iRow + half.Y));
    }

    /// <summary>From one page to the next.</summary>
    Vector2 PageStep => VertArrange ? new Vector2(0, -(pageHeight + PageGap)) : new Vector2(viewSize.X + PageGap, 0);

    void NextItemPosition(ref Positioner cursor)
    {
        var step = itemSize + gap;
        if (VertArrange)
        {
            cursor.contentPos.Y -= step.Y;
            if (++cursor.iRow < numRowsInPage) return;
            cursor.iRow = 0;
            cursor.iCol++;
            cursor.contentPos = new Vector2(cursor.contentPos.X + step.X, cursor.contentOfs.Y + cursor.pivot.Y);
        }
        else
        {
            cursor.contentPos.X += step.X;
            if (++cursor.iCol < numColumnsInPage) return;
            cursor.iCol = 0;
            cursor.iRow++;
            cursor.contentPos = new Vector2(cursor.contentOfs.X + cursor.pivot.X, cursor.contentPos.Y - step.Y);
        }
    }

    /// <summary>Centre of an item in the content.</summary>
    public Vector2 GetLinePosition(int topItem)
    {
        var cursor = new Positioner();
        InitPositioner(ref cursor, topItem);
        return cursor.contentPos;
    }
}
