using Vantrel.Skeletal;

namespace Tessary.Battle.UI;

/// <summary>
/// Spells a text on the bones of a figure: each sign is a small figure whose skin bears the sign's name.
/// </summary>
public sealed class SkeletalAttachHelper : IDisposable
{
    /// <summary>In the skeleton's units.</summary>
    public readonly record struct AttachParam(float rightMargin = 0, float ofsX = 0);

    readonly record struct Info(SkeletonGraphic item, float width, float rightMargin);

    const float MinSize = 0.05f;

    Info[] infos = [];
    float totalWidth, maxHeight;

    public int numColumns { get; private set; }

    /// <summary>Signs beyond that many are left out.</summary>
    public void Initialize(int maxColumns)
    {
        if (infos.Length == 0) infos = new Info[maxColumns];
    }

    /// <param name="template">Serves as the first sign; the others are its copies.</param>
    public void AttachSkin(SkeletonGraphic parent, string boneName, SkeletonGraphic template, string skinName,
        AttachParam param = default)
    {
        if (numColumns >= infos.Length) return;
        var item = numColumns == 0 ? template : SceneObject.Copy(template, parent.Transform);
        item.Owner.Active = true;
        item.Skin = skinName;
        if (item.Figure.Skeleton is not { } skeleton) return;
        skeleton.SetSlotsToRest();
        skeleton.Offset = new Vector2(param.ofsX, 0);
        item.Replay("anim");
        item.Figure.Step(0);

        var follower = item.Owner.GetOrAdd<BoneFollower>();
        follower.Figure = parent;
        follower.BoneName = boneName;
        follower.FollowsScale = true;

        var size = skeleton.Bounds.Size;
        infos[numColumns++] = new Info(item, Math.Max(size.X, MinSize), param.rightMargin);
        totalWidth += size.X + param.rightMargin;
        maxHeight = Math.Max(maxHeight, Math.Max(size.Y, MinSize));
    }

    /// <summary>One sign for each character, side by side.</summary>
    public void Attach(SkeletonGraphic parent, string boneName, SkeletonGraphic template, string text,
        AttachParam param = default)
    {
        foreach (var sign in text)
        {
            var column = numColumns;
            AttachSkin(parent, boneName, template, sign.ToString(), param);
            param = param with { ofsX = param.ofsX + GetColumnWidth(column) };
        }
    }

    public float GetColumnWidth(int iColumn) => iColumn >= 0 && iColumn < numColumns ? infos[iColumn].width : 0;

    public void LayoutCenter(bool centerY, float offsetX)
    {
        var at = new Vector2(GetColumnWidth(0) / 2 - totalWidth / 2 + offsetX, centerY ? -maxHeight / 2 : 0);
        foreach (var column in infos.AsSpan(0, numColumns))
        {
            column.item.Figure.Skeleton!.Offset = at;
            at.X += column.width + column.rightMargin;
        }
    }

    /// <param name="start">The first sign to destroy: 1 keeps the template.</param>
    public void Clear(int start)
    {
        for (var i = start; i < numColumns; i++)
            if (infos[i].item != null) EngineObject.Destroy(infos[i].item.Owner);
        numColumns = 0;
        totalWidth = 0;
        maxHeight = 0;
    }

    public void Dispose() => Clear(1);
}
