/*
 * Finds the footer's buttons by name, switches their online and offline looks, and moves one
 * shared light to the chosen button. Apply remembers the current button, while Select moves the
 * light alone and leaves that memory untouched. Callbacks and notices go through the same map, so
 * a button that wasn't found is passed over silently.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>The six buttons of the footer, and the light that marks the current one.</summary>
sealed class CommonFooter
{
    readonly Dictionary<FooterButton, UIFooterButton> FooterButtonMap = [];
    readonly SkeletonGraphic? footerSelectAnim;
    /// <summary>−1 before the first choice.</summary>
    int currentFooterId = -1;

    public CommonFooter(SceneObject footer)
    {
        // The enum's number is part of the object's name: value 1 looks for footer_bt_01_off. An
        // entry enters the map only if that object exists and carries a UIFooterButton.
        foreach (var id in Enum.GetValues<FooterButton>())
            if (footer.FindBelow($"footer_bt_0{(int)id}_off") is { } place && place.Get<UIFooterButton>() is { } button)
                FooterButtonMap.Add(id, button);
        if (footer.FindBelow("footer_select_skeletal") is { } light) footerSelectAnim = light.Get<SkeletonGraphic>();
    }

    /// <summary>
    /// A footer without the light counts as valid, so a caller waiting for it isn't held up.
    /// </summary>
    public bool IsSelectAnimValid => footerSelectAnim == null || footerSelectAnim.Figure.IsValid;

    /// <summary>Gives the number of the button that was current, −1 for none.</summary>
    public int Apply(FooterButton buttonId, bool force)
    {
        var previous = currentFooterId;
        // Force repeats the work for the current button, which puts the light back after Select
        // has moved it elsewhere.
        if (previous == (int)buttonId && !force) return previous;
        currentFooterId = (int)buttonId;
        foreach (var (id, button) in FooterButtonMap)
        {
            // Without a scale target there are no looks to switch, and the light doesn't move to
            // this button either.
            if (button.scaleTargetButton == null) continue;
            var look = button.scaleTargetButton.Owner;
            look.Need("bg_offline").Active = id != buttonId;
            look.Need("bg_online").Active = id == buttonId;
            if (id == buttonId) Select(button.Owner);
        }
        return previous;
    }

    public void Select(FooterButton buttonId)
    {
        if (FooterButtonMap.TryGetValue(buttonId, out var button)) Select(button.Owner);
    }

    /// <summary>Puts the light below the uppermost part of the button.</summary>
    public void Select(SceneObject button)
    {
        if (footerSelectAnim == null) return;
        footerSelectAnim.Owner.Active = true;
        footerSelectAnim.Transform.SetParent(button.Transform, keepWorld: true);
        // ChildCount already includes the light, since it has just been attached. With four
        // children it gets index 2, below the last one at 3; as an only child, 1 - 2 is raised to
        // 0.
        footerSelectAnim.Transform.SiblingIndex = Math.Max(0, button.Transform.ChildCount - 2);
        footerSelectAnim.Transform.LocalPosition = Vector3.Zero;
        footerSelectAnim.Transform.LocalScale = Vector3.One;
        // Restarts the running animation from its beginning, if there is a track.
        if (footerSelectAnim.Figure.Tracks?[0] is { } entry) entry.Time = 0;
    }

    public void SetCallback(FooterButton buttonId, CommonUIManager.PressButtonCallback? callback)
    {
        if (!FooterButtonMap.TryGetValue(buttonId, out var button)) return;
        // Replaces the earlier callback, and null clears it. Events other than click and long
        // press are ignored.
        button.callback = callback is null ? null : (e, _, _) =>
        {
            if (e is EventType.Click or EventType.LongPress) callback(e == EventType.LongPress);
            return false;
        };
    }

    /// <summary>As if it had been tapped.</summary>
    public void Click(FooterButton buttonId)
    {
        if (FooterButtonMap.TryGetValue(buttonId, out var button))
            button.callback?.Invoke(EventType.Click, button, null);
    }

    public void SetNotice(FooterButton buttonId, int num, bool isSymbol)
    {
        if (FooterButtonMap.TryGetValue(buttonId, out var button)) button.SetNotice(num, isSymbol);
    }
}
