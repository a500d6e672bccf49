/*
 * Adds, removes and turns icons in the two orders of the row. Left to right, the list keeps its
 * order and dispIdx says which icon stands in the first slot; InSlot and SlotOf convert between
 * slots and list indices. Right to left, dispIdx is left alone and the list itself is reordered,
 * so an index is also a slot. AddIcon shows the new icon after these methods have placed it, and
 * CloseUp settles the window after a wait.
 */
using static Tessary.Battle.UI.BtlIconBase;

namespace Tessary.Battle.UI;

public partial class BtlIconRotator
{
    BtlIconBase InSlot(int slot) => icons[(dispIdx + slot) % icons.Count];

    /// <summary>
    /// With 5 icons and dispIdx 3, index 0 is in slot (0 + 5 - 3) % 5 = 2. The list must not be
    /// empty.
    /// </summary>
    int SlotOf(int index) => (index + icons.Count - dispIdx) % icons.Count;

    /// <summary>Where the window must begin to show an icon that lies outside it.</summary>
    int WindowFor(int index) => index < dispIdx ? index : index - maxColumns + 1;

    void AddIconLeftToRight(BtlIconBase inst, int index)
    {
        var isNew = index < 0;
        if (isNew)
        {
            // Unsorted, it goes to the end; sorted, behind those that compare equal.
            index = sort ? 0 : icons.Count;
            while (index < icons.Count && Identifier.Compare(icons[index].ids, inst.ids) <= 0) index++;
            icons.Insert(index, inst);
            // Keeps the same icon in the first slot.
            if (index < dispIdx) dispIdx++;
        }
        if (SlotOf(index) >= maxColumns) ScrollIcons(WindowFor(index), 1, isNew ? index : -1);
        else if (isNew) InsertIcons(index);
        if (isNew) SetIconPosition(inst, SlotOf(index));
    }

    /// <summary>Makes room for a new icon.</summary>
    void InsertIcons(int targIdx)
    {
        var place = SlotOf(targIdx);
        // Centred places depend on how many icons are visible, so those before the new one move
        // too.
        if (alignment == Alignment.center)
            for (var slot = 0; slot < place; slot++) TweenIcon(InSlot(slot), slot);
        for (var slot = place + 1; slot < NumVisible; slot++) SlideIn(InSlot(slot), slot - 1, slot);
        if (icons.Count > maxColumns) PushOut(InSlot(maxColumns), maxColumns);
    }

    /// <param name="dir">Above 0 the icons come from the right.</param>
    /// <param name="targIdx">An icon that its caller places.</param>
    void ScrollIcons(int newDispIdx, int dir, int targIdx)
    {
        dispIdx = newDispIdx;
        for (var i = 0; i < icons.Count; i++)
        {
            var slot = SlotOf(i);
            if (slot >= maxColumns) icons[i].Disappear(false, true);
            else if (i != targIdx) SlideIn(icons[i], dir > 0 ? slot + 1 : slot - 1, slot);
        }
    }

    void SlideIn(BtlIconBase icon, int from, int to)
    {
        InitIconPosition(icon, from);
        AppearAndTweenIcon(icon, to, false);
    }

    void RemoveIconLeftToRight(int index, bool immediately)
    {
        var inst = icons[index];
        var isHidden = SlotOf(index) >= maxColumns;
        // Brings a hidden icon into view to be seen going, which needs it still in the list.
        if (isHidden) ScrollIcons(WindowFor(index), 1, -1);
        icons.RemoveAt(index);
        if (index < dispIdx) dispIdx--;
        if (dispIdx >= icons.Count) dispIdx = 0;
        if (isHidden) inst.AppearAndDisappear(true);
        else inst.Disappear(true, immediately);
    }

    void RotateLeftToRight()
    {
        PushOut(InSlot(0), -0.5f);
        dispIdx = (dispIdx + 1) % icons.Count;
        // Each starts one slot to the right, the last one outside the window, and CloseUp then
        // slides them in.
        for (var slot = 0; slot < maxColumns; slot++) InitIconPosition(InSlot(slot), slot + 1);
    }

    void AddIconRightToLeft(BtlIconBase inst, int index)
    {
        if (index >= 0 && index < maxColumns) return;
        if (index >= 0) icons.RemoveAt(index);
        icons.Insert(0, inst);
        SetIconPosition(inst, 0);
        SlideRight(1, 0);
    }

    /// <summary>Slides the icons from an index on into the slots of their indices, plus a shift.</summary>
    void SlideRight(int first, int shift)
    {
        for (var i = first; i < icons.Count; i++)
            if (i + shift < maxColumns) TweenIcon(icons[i], i + shift);
            else PushOut(icons[i], i + shift);
    }

    void RemoveIconRightToLeft(int index, bool immediately)
    {
        var inst = icons[index];
        icons.RemoveAt(index);
        // A hidden icon shows itself in the first slot before it goes, unless it must go
        // immediately; the whole window then settles anew from index 0.
        if (index < maxColumns || immediately) inst.Disappear(true, immediately);
        else
        {
            SlideRight(0, 1);
            SetIconPosition(inst, 0);
            inst.AppearAndDisappear(true);
            index = 0;
        }
        for (var i = index; i < NumVisible; i++) AppearAndTweenIcon(icons[i], i, true);
    }

    /// <summary>
    /// The row turns only with more icons than maxColumns, so the last index lies outside the
    /// window and the early return is not taken.
    /// </summary>
    void RotateRightToLeft() => AddIconRightToLeft(icons[^1], icons.Count - 1);
}
