using System.Numerics;
using Tessary.UI.Base;
using Vantrel;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>The six buttons of the footer, and the light that marks the current one.</summary>
sealed class CommonFooter
{
    readonly Dictionary<FooterButton, UIFooterButton> buttons = [];
    readonly SkeletonGraphic? selectAnim;
    /// <summary>−1 before the first choice.</summary>
    int currentId = -1;

    public CommonFooter(SceneObject footer)
    {
        foreach (var id in Enum.GetValues<FooterButton>())
            if (footer.FindBelow($"footer_bt_0{(int)id}_off") is { } place && place.Get<UIFooterButton>() is { } button)
                buttons.Add(id, button);
        if (footer.FindBelow("footer_select_skeletal") is { } light) selectAnim = light.Get<SkeletonGraphic>();
    }

    public bool IsSelectAnimValid => selectAnim == null || selectAnim.Figure.IsValid;

    /// <summary>Gives the number of the button that was current, −1 for none.</summary>
    public int Apply(FooterButton buttonId, bool force)
    {
        var previous = currentId;
        if (previous == (int)buttonId && !force) return previous;
        currentId = (int)buttonId;
        foreach (var (id, button) in buttons)
        {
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
        if (buttons.TryGetValue(buttonId, out var button)) Select(button.Owner);
    }

    /// <summary>Puts the light below the uppermost part of the button.</summary>
    public void Select(SceneObject button)
    {
        if (selectAnim == null) return;
        selectAnim.Owner.Active = true;
        selectAnim.Transform.SetParent(button.Transform, keepWorld: true);
        selectAnim.Transform.SiblingIndex = Math.Max(0, button.Transform.ChildCount - 2);
        selectAnim.Transform.LocalPosition = Vector3.Zero;
        selectAnim.Transform.LocalScale = Vector3.One;
        if (selectAnim.Figure.Tracks?[0] is { } entry) entry.Time = 0;
    }

    /// <param name="callback">Told whether it was a long press.</param>
    public void SetCallback(FooterButton buttonId, Action<bool>? callback)
    {
        if (!buttons.TryGetValue(buttonId, out var button)) return;
        button.callback = callback is null ? null : (e, _, _) =>
        {
            if (e is EventType.Click or EventType.LongPress) callback(e == EventType.LongPress);
            return false;
        };
    }

    /// <summary>As if it had been tapped.</summary>
    public void Click(FooterButton buttonId)
    {
        if (buttons.TryGetValue(buttonId, out var button)) button.callback?.Invoke(EventType.Click, button, null);
    }

    public void SetNotice(FooterButton buttonId, int num, bool isSymbol)
    {
        if (buttons.TryGetValue(buttonId, out var button)) button.SetNotice(num, isSymbol);
    }
}
