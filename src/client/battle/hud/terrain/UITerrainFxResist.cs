/*
 * Shows a queue of items one at a time over a main clip and a skeletal figure. Init clears the
 * queue, AddItem fills it and loads the pictures, and Show may follow once IsLoaded is true. The
 * Event methods then put up each item, pause and resume the main clip, and report Disparse, Popup
 * and Finish to the callback given to Init. Skip takes a shorter way through the same queue: it
 * enlarges the current item, holds it briefly, and goes on.
 */
using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>Holds up the items that the party brought against a terrain, one after the other.</summary>
public class UITerrainFxResist : Component
{
    public enum ResistType { Effect = 0, Resist = 1, Invalid = 2 }

    public enum AnimEvent { Disparse = 0, Popup = 1, Finish = 2 }

    readonly record struct ItemImage(Material? material, Sprite? sprite);

    const string MainAnimName = "terrainFxResistMain", MainAnimName2 = "terrainFxInvalidMain";
    const string ItemAnimName = "terrainFxResistItem";
    const int InvalidateSeId = 201020, ReductionSeId = 201010, MainLayer = 1, ItemLayer = 2;

    /// <summary>A skipped item is held up this long and this large.</summary>
    const float SkipHoldSeconds = 0.5f, SkipHoldScale = 2;

    [Authored] SkeletalAnimationController skeletalController;
    [Authored("shows the item")] Image image;
    [Authored] ClipPlayer anim;
    [Authored("loaded beforehand", Optional = true)] public int[] seIds = [];

    readonly List<ItemImage> items = [];
    Action<AnimEvent>? callback;
    ResistType resistType;
    /// <summary>
    /// Pictures still awaited, the index of the next item to put up (so also how many have been),
    /// and popups reported for the current item.
    /// </summary>
    int loadCount, iItem, numPopups;
    bool showItem, fadeItem;
    float skipTimer;

    string mainAnimName => resistType == ResistType.Invalid ? MainAnimName2 : MainAnimName;

    public void Init(ResistType type, Action<AnimEvent> heard)
    {
        resistType = type;
        callback = heard;
        loadCount = 0;
        items.Clear();
        skeletalController.EventCallback = OnSkeletalEvent;
        // Separate layers let an item's clip run while the main clip holds its place.
        anim[mainAnimName].Layer = MainLayer;
        anim[ItemAnimName].Layer = ItemLayer;
    }

    public void AddItem(UIItemData item)
    {
        // Each request keeps its own slot, so the items stay in the order they were added even if
        // their pictures arrive in another.
        var index = items.Count;
        items.Add(default);
        // Counted before the request, so the count is right even if the answer comes during the
        // call.
        loadCount++;
        var isAsked = UIItemIcon.LoadItemIconImage(item.category, item.id, (_, sprite, material, _) =>
        {
            // The list may have been cleared by Init since the request was made.
            if (index < items.Count) items[index] = new ItemImage(material, sprite);
            loadCount--;
        });
        // No request means no answer to wait for. The slot stays empty, and PutNextItem then shows
        // no image for it.
        if (!isAsked) loadCount--;
    }

    public bool IsLoaded() => loadCount <= 0;

    public void Show()
    {
        Owner.Active = true;
        image.Enabled = false;
        iItem = 0;
        numPopups = 0;
        showItem = false;
        fadeItem = false;
        skipTimer = 0;
        anim.Stop();
        anim.Replay(mainAnimName);
        skeletalController.Resume();
        skeletalController.Play(resistType == ResistType.Invalid ? "terrain_invalid" : "terrain_guard", loop: false);
        if (resistType != ResistType.Effect)
            BattleUtils.PlaySe(resistType == ResistType.Invalid ? InvalidateSeId : ReductionSeId);
    }

    public void Skip()
    {
        anim.Stop(ItemAnimName);
        // Nothing has been put up since Show, so the first item is fetched now to have something
        // to hold.
        if (!showItem && iItem < items.Count) PutNextItem();
        showItem = true;
        // Reports the item's popup if it has not come yet, so skipping does not lose the time that
        // the item adds.
        if (numPopups == 0 && iItem > 0) EventPopupExtend();
        // The item is already fading or held by an earlier skip, so this one moves to the next
        // item or the end.
        if (fadeItem)
        {
            GoOn();
            return;
        }
        fadeItem = true;
        // OnUpdate counts this down and calls GoOn when it runs out.
        skipTimer = SkipHoldSeconds;
        image.Color = Color.White;
        image.Transform.LocalScale = new Vector3(SkipHoldScale, SkipHoldScale, 1);
        skeletalController.Resume();
    }

    void OnSkeletalEvent(TrackEntry entry, SkeletonEvent mark)
    {
        if (mark.Name != "text") return;
        skeletalController.Play(1, resistType switch
        {
            ResistType.Effect => "terrain_eff_text",
            ResistType.Resist => "terrain_guard_text",
            _ => "terrain_invalid_text",
        }, loop: false);
    }

    public void EventPause() => Pause(true);

    public void EventShowItem()
    {
        // Only opens the queue; later items are put up by EventFinishShowItem.
        if (!showItem) EventFinishShowItem();
    }

    public void EventFadeItem()
    {
        if (fadeItem) return;
        fadeItem = true;
        // The main clip runs on only after the last item. With two items, the first leaves iItem
        // at 1 and the pause holds; the second makes it 2 and lifts it.
        if (iItem >= items.Count) Pause(false);
    }

    public void EventFinishShowItem()
    {
        if (iItem >= items.Count) return;
        numPopups = 0;
        showItem = true;
        fadeItem = false;
        PutNextItem();
        image.Color = Color.White.WithAlpha(0);
        anim.Replay(ItemAnimName);
    }

    public void EventDisparse() => callback?.Invoke(AnimEvent.Disparse);

    public void EventPopupExtend()
    {
        numPopups++;
        callback?.Invoke(AnimEvent.Popup);
    }

    public void EventFinishMain()
    {
        Owner.Active = false;
        callback?.Invoke(AnimEvent.Finish);
    }

    void Pause(bool pause)
    {
        anim[mainAnimName].Speed = pause ? 0 : 1;
        skeletalController.Freeze(pause);
    }

    /// <summary>
    /// Callers check that an item is left. The index moves on at once, so it is past the shown item
    /// from here on.
    /// </summary>
    void PutNextItem()
    {
        (image.Material, image.Sprite) = items[iItem++];
        image.Enabled = image.Sprite != null;
        image.SetNativeSize();
    }

    void GoOn()
    {
        image.Enabled = false;
        skipTimer = 0;
        if (iItem < items.Count)
        {
            EventFinishShowItem();
            return;
        }
        anim.Stop();
        EventFinishMain();
    }

    protected override void OnUpdate()
    {
        // A timer at 0 is idle, and GoOn sets it back to 0, so each hold ends once.
        if (skipTimer > 0 && (skipTimer -= Time.Delta) <= 0) GoOn();
    }
}
