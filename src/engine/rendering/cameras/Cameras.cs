/*
 * Keeps the enabled cameras and draws a frame from them. Cameras enter and leave through their
 * OnEnabled and OnDisabled; a new one or a changed depth only marks the list unsorted, and the
 * next read of Ordered sorts it. RenderAll copies the sorted list, opens the device's frame,
 * passes over screen cameras whose picture would be wiped, draws the others, runs their
 * after-render calls and closes the frame.
 */
namespace Vantrel.Rendering;

/// <summary>All active cameras; each frame draws them by depth, each followed by its after-render calls.</summary>
static class Cameras
{
    static readonly List<Camera> ordered = [];
    static readonly List<Camera> drawing = [];
    static bool isOrdered = true;

    public static List<Camera> Ordered
    {
        get
        {
            if (!isOrdered) Sort();
            return ordered;
        }
    }

    /// <summary>This frame's picture isn't shown.</summary>
    public static bool IsResting { get; set; }

    public static void Add(Camera camera)
    {
        ordered.Add(camera);
        isOrdered = false;
    }

    /// <summary>
    /// The flag stays as it is, since taking one out doesn't disturb the order of the others.
    /// </summary>
    public static void Remove(Camera camera) => ordered.Remove(camera);

    public static void OrderChanged() => isOrdered = false;

    public static Camera? FindTagged(string tag)
    {
        foreach (var camera in ordered)
            if (camera.Owner.Tag == tag && !camera.IsDestroyed) return camera;
        return null;
    }

    public static void RenderAll()
    {
        if (IsResting) return;
        // After-render calls may switch cameras.
        drawing.AddRange(Ordered);
        Graphics.Device?.BeginFrame();
        var firstSeen = FindFirstSeen();
        for (var i = 0; i < drawing.Count; i++)
        {
            var camera = drawing[i];
            // Cameras with a texture still draw, because a later wipe of the screen doesn't touch
            // their target.
            if (i < firstSeen && camera.Target == null) continue;
            // Asked anew for each camera, since the calls after an earlier one may have disabled
            // or destroyed it.
            if (!camera.IsActiveAndEnabled || camera.IsDestroyed) continue;
            Draw(camera);
            TellRendered(camera);
        }
        drawing.Clear();
        Graphics.Device?.EndFrame();
    }

    /// <summary>What cameras before this one put on the screen is wiped out again before anybody has looked.</summary>
    static int FindFirstSeen()
    {
        // With screen cameras A, B and C, where only B wipes colour over the full viewport, the
        // result is 1 and A is skipped. If A has an active after-render component, the loop stops
        // at A and returns 0, as that component may read A's picture.
        var first = 0;
        for (var i = 0; i < drawing.Count; i++)
        {
            var camera = drawing[i];
            if (camera.Target != null || !camera.IsActiveAndEnabled || camera.IsDestroyed) continue;
            if (camera.ClearMode == ClearMode.Color && camera.Viewport == Rect.Unit) first = i;
            if (IsWatched(camera)) break;
        }
        return first;
    }

    static bool IsWatched(Camera camera)
    {
        var components = camera.Owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].Traits.AfterRender && components[i].IsActiveAndEnabled) return true;
        return false;
    }

    static void Draw(Camera camera)
    {
        if (Graphics.Device is not { } device) return;
        camera.Items.Fill(camera);
        device.Draw(camera, camera.Items);
        if (PostVolume.Active.Count > 0 && camera.Get<PostLayer>() is { IsActiveAndEnabled: true } layer)
            layer.Apply(camera, device);
    }

    static void TellRendered(Camera camera)
    {
        using var snapshot = new Snapshot<Component>(camera.Owner.Components);
        foreach (var component in snapshot.Items)
            if (component.Traits.AfterRender && component.IsActiveAndEnabled)
                Guard.Run(component, static c => c.OnAfterRender());
    }

    public static void Reset()
    {
        ordered.Clear();
        drawing.Clear();
        isOrdered = true;
    }

    /// <summary>Equal depths keep the order in which the cameras were enabled.</summary>
    static void Sort()
    {
        // Insertion sort: depths 0, 2, 1 become 0, 1, 2 by moving the 2 up one slot. The strict
        // comparison stops at equal depths, which keeps them stable.
        for (var i = 1; i < ordered.Count; i++)
        {
            var camera = ordered[i];
            var at = i;
            for (; at > 0 && ordered[at - 1].Depth > camera.Depth; at--) ordered[at] = ordered[at - 1];
            ordered[at] = camera;
        }
        isOrdered = true;
    }
}
