/*
 * Shows a findable object on the map as an atlas quad, an embedded model or a copied model, and
 * changes its look once it is found. SetMst has to come first, because the type and both shapes
 * are read from the row and info it stores. Opened then ends the interaction and applies the look
 * for afterwards. Quads change or vanish through SetShape, models through AFTER_VISIBLE.
 */
using Tessary.Master;

namespace Tessary.AreaMap;

public enum AreaObjectType
{
    /// <summary>A quad from the atlas.</summary>
    AreaObjectType2d = 0,

    /// <summary>A model that is part of the ground's scene.</summary>
    AreaObjectTypeEmbed = 1,

    /// <summary>A model from the map's archive.</summary>
    AreaObjectTypeSkeletal = 2,
}

/// <summary>The rows of the objects' atlas.</summary>
public enum AreaObjectShapeType { None = -1, Bottle = 0, TreasureBox = 1, OpenTreasure = 2 }

/// <summary>Something small that lies about for the player to find.</summary>
public sealed class AreaObjectEntity : TextureMesh
{
    const float Sway = 0.01f, SwayTime = 2, ModelScale = 2.5f, CellHeight = 30, OpenCellHeight = 38;
    const int VanishesWhenFound = 1;

    AreaObjectInfo place;
    SceneObject? skeletalObj, embedObj;
    Tween? bottleAnim;

    public AreaObjectMst Mst { get; private set; }

    protected override float Width => 2;

    AreaObjectType Type => (AreaObjectType)Mst.AREA_OBJECT_TYPE;

    /// <param name="source">The embedded model, or the template of the skeletal one.</param>
    public void SetMst(AreaObjectInfo info, AreaObjectMst row, SceneObject? source)
    {
        // The order matters: SetAreaObject reads the type from Mst, SetShape reads place, and a
        // shape of None must be able to turn Interactable off again.
        place = info;
        Mst = row;
        Id = info.ObjectId;
        Interactable = true;
        SetAreaObject(source);
        SetShape(info.ShapeType);
    }

    public void Opened()
    {
        Interactable = false;
        bottleAnim?.Kill();
        SetShape(place.AfterShapeType);
        // Only models are hidden below. A quad has neither model set and vanishes when its
        // AfterShapeType is None.
        if (Mst.AFTER_VISIBLE != VanishesWhenFound) return;
        skeletalObj.IfExists?.Active = false;
        // The ground's culling switches its objects, not their renderers.
        if (embedObj != null && embedObj.Get<MeshRenderer>() is { } renderer) renderer.Enabled = false;
    }

    void SetAreaObject(SceneObject? source)
    {
        switch (Type)
        {
            case AreaObjectType.AreaObjectType2d:
                // One loop takes 8 s: 2 s to 0.01, 4 s across to -0.01 and 2 s back to 0, where
                // the next loop starts without a jump.
                bottleAnim = new Sequence().OwnedBy(this).Looped()
                    .Append(Transform.MoveXTo(Sway, SwayTime).With(Ease.InQuad))
                    .Append(Transform.MoveXTo(-Sway, 2 * SwayTime).With(Ease.InOutQuad))
                    .Append(Transform.MoveXTo(0, SwayTime).With(Ease.OutQuad));
                break;
            // The embedded model is used as it is, not copied, so hiding it in Opened acts on the
            // ground's own object.
            case AreaObjectType.AreaObjectTypeEmbed: embedObj = source; break;
            case AreaObjectType.AreaObjectTypeSkeletal when source != null:
                skeletalObj = source.Copy(Transform);
                skeletalObj.SetLayer(Owner.Layer, recursive: true);
                skeletalObj.Transform.LocalScale = new Vector3(ModelScale);
                break;
        }
    }

    void SetShape(AreaObjectShapeType shape)
    {
        if (Type != AreaObjectType.AreaObjectType2d) return;
        // None is -1 and no atlas row, so it has to return before the cast below.
        if (shape == AreaObjectShapeType.None)
        {
            Owner.Active = Interactable = false;
            return;
        }
        var block = new BlockData();
        var row = (int)shape;
        // The shape's number is its atlas row: OpenTreasure reads row 2 with a height of 38,
        // Bottle row 0 with 30.
        block.BlockSizeInPixel.Y = shape == AreaObjectShapeType.OpenTreasure ? OpenCellHeight : CellHeight;
        block.ColorBlock.Y = row;
        block.AlphaBlock.Y = row;
        block.MaskBlock = new Vector2(place.MaskBlock.x, row);
        blockData = [block];
        useBlockIndex = 0;
        ApplyShape();
    }
}
