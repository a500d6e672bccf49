using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>What the screens of events, missions and the arena do alike.</summary>
static class EventParts
{
    /// <summary>A fresh window with its texts. It lies on a common layer, but goes when its opener does.</summary>
    public static T CopyWindow<T>(this Component opener, SceneObject template) where T : Component
    {
        var window = template.Copy(CommonUIManager.Instance.GetLayer(LayerTypes.High)).Get<T>()!;
        window.BindTexts();
        return WindowOwner.Keep(opener, window);
    }

    /// <summary>The icon counts the reward, not what the player has.</summary>
    public static void ShowReward(this UIItemIcon icon, ItemParam reward)
    {
        if (reward.type is >= CmnItemType.CmnItemTypeItemEquip and <= CmnItemType.CmnItemTypeItemUnitSoul)
        {
            icon.Setup(reward.type, reward.itemID, reward.amount, selectable: true, null);
            icon.SetItemNameText(null, false);
            icon.SetPossesionNumText(reward.amount, true, false);
            return;
        }
        icon.Setup(new UIItemIcon.Parameter());
        UIPageManager.Instance.LoadIcon(reward, icon.Expect((_, sprite, material, pivot) =>
            icon.SetupSimpleIcon(sprite, material, new(pivot, 0), null, reward.amount)));
    }

    /// <summary>Shows the figure and plays from the start.</summary>
    public static void Begin(this SkeletalAnimationController figure, string animation, bool loop = false)
    {
        figure.Owner.Active = true;
        figure.Play(animation, loop);
    }

    /// <summary>Shows the figure as the animation leaves it.</summary>
    public static void ShowEnd(this SkeletalAnimationController figure, string animation)
    {
        figure.StartToEnd = true;
        figure.Begin(animation);
    }

    public static void ReleaseBanners(this Component list)
    {
        foreach (var banner in list.Owner.GetAllBelow<UIResourceImage>(includeInactive: true)) banner.Release();
    }

    public static void SetHeight(this UIRect rect, float height) => rect.SetSize(1, height);

    /// <summary>For a rectangle that hangs from the top of its parent.</summary>
    public static void HangAt(this UIRect rect, float depth) =>
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = -depth };
}

/// <summary>Copies of a template beside it, which are used again and grow in number as needed.</summary>
sealed class Copies<T>(T template) where T : Component
{
    readonly List<T> idle = [];

    public List<T> InUse { get; } = [];

    public T Take()
    {
        T copy;
        if (idle is [.., var last])
        {
            idle.RemoveAt(idle.Count - 1);
            copy = last;
        }
        else
        {
            copy = SceneObject.Copy(template, template.Transform.Parent);
            copy.BindTexts();
        }
        copy.Owner.Active = true;
        InUse.Add(copy);
        return copy;
    }

    public void ReturnAll()
    {
        foreach (var copy in InUse) copy.Owner.Active = false;
        idle.AddRange(Enumerable.Reverse(InUse));
        InUse.Clear();
    }
}

/// <summary>The twinkling sign of how far the player has come in a quest or a dungeon.</summary>
public sealed class EventStatusMark : Component
{
    [Authored("new, clear, complete")] SceneObject[] statusAnim = [];

    public void Show(UIQuestData.Status status)
    {
        foreach (var (i, sign) in statusAnim.Index()) sign.Active = i == (int)status;
    }
}
