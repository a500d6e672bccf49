/*
 * Holds a story's flat pictures in two layers: one background image, and a list of characters and
 * stills. The character layer creates a graphic when it is first asked for and later finds it by
 * type and number, so a character and a still may share a number. Lighting changes the drawing
 * order too: a lit figure comes to the front, and the stills are then put before it. A graphic can
 * remove itself while its entry stays in the list, so lookups pass over entries that no longer
 * exist.
 */
using Vantrel.Skeletal;

namespace Ovrane.Pelam;

/// <summary>A story's flat pictures: the background, and the characters and stills before it.</summary>
public sealed class PelamGraphicsController : Component
{
    [Authored] public Pelam2dBgGraphicLayer BgLayer;
    [Authored] public PelamCharacterGraphicLayer CharacterLayer;

    public void SetCharacterFaceData(int charaId, int faceId)
    {
        // Does nothing for a character who isn't there. With false, a moving figure plays the new
        // face from its very beginning.
        if (CharacterLayer.FindCharacter(charaId) is { Exists: true } character) character.SetFaceData(faceId, false);
    }

    public SceneObject? GetCharacterByName(string name) => CharacterLayer.GetCharacterObjectByName(name);
    public void RemoveAllCharacter() => CharacterLayer.RemoveAll();
}

/// <summary>One picture that reaches all edges of the screen.</summary>
public sealed class Pelam2dBgGraphicLayer : Component
{
    [Authored] RawImage image;

    public void SetImage(Texture texture)
    {
        image.Texture = texture;
        image.Owner.Active = true;
        // Gives the image the size of the new texture, which Cover needs for its measure.
        image.SetNativeSize();
        Cover();
    }

    public void OffBg() => image.Owner.Active = false;

    protected override void OnRectChanged() => Cover();

    void Cover()
    {
        var needed = Owner.Rect.Size / image.Owner.Rect.Size;
        // One factor for both sides keeps the proportions, and the larger one leaves no edge bare.
        // A 1600x900 area and a 1000x900 image give 1.6 and 1, so the scale is 1.6 and the height
        // overlaps. Larger images aren't shrunk.
        image.Transform.LocalScale = new Vector3(Math.Max(1, Math.Max(needed.X, needed.Y)));
    }
}

/// <summary>Holds characters and stills, and lights whoever speaks.</summary>
public sealed class PelamCharacterGraphicLayer : Component
{
    /// <summary>On screens this much wider than the design, everybody stands nearer.</summary>
    const float WideScreen = 0.8f, WideScale = 1.25f, WideDrop = 50;

    [Authored] Transform characterRoot;

    /// <summary>
    /// Entries leave only through RemoveAll, so those of destroyed graphics stay until then.
    /// </summary>
    readonly List<PelamGraphicObjectBase> graphics = [];

    public PelamGraphicCharacter? FindCharacter(int charaId) => Find<PelamGraphicCharacter>(charaId);

    public SceneObject? GetCharacterObjectByName(string name) =>
        graphics.Find(graphic => graphic != null && graphic.Name == name) is { Exists: true } found
            ? found.Owner
            : null;

    /// <summary>Somebody who is new can't be seen before they enter.</summary>
    public void SetUpCharacter(GraphicCommandImageParams imageParams, SceneObject template)
    {
        var id = imageParams.character!.id;
        // Somebody already present isn't set up again. The template is checked first because
        // SetCharacterData relies on finding a skeletal graphic in it.
        if (FindCharacter(id) == null && template.GetBelow<SkeletonGraphic>(includeInactive: true) != null)
            Create<PelamGraphicCharacter>(id, imageParams.charaName).SetCharacterData(imageParams, template);
    }

    /// <summary>
    /// A still that exists comes back as it is, with its old picture; filling it is up to the
    /// caller.
    /// </summary>
    public PelamGraphicImageObject SetUpSprite(int spriteId) =>
        Find<PelamGraphicImageObject>(spriteId) is { Exists: true } still
            ? still
            : Create<PelamGraphicImageObject>(spriteId, $"{spriteId}");

    /// <summary>Lights these and dims all others; the first stands in front.</summary>
    public void SetHighLightCharacterLayerNo(ReadOnlySpan<int> ids)
    {
        foreach (var graphic in graphics)
            if (graphic != null && !ids.Contains(graphic.Number)) graphic.SetHighlight(false, isForce: false);
        // Runs backwards because each lit figure moves to the front: for 3 and 7, first 7 and then
        // 3, which ends up before it. Ids without a character are passed over.
        for (var i = ids.Length - 1; i >= 0; i--) Highlight(FindCharacter(ids[i]), true);
    }

    /// <summary>The same, and it may hold against later speakers.</summary>
    public void SetForceHighlightCharacterByLayerNo(ReadOnlySpan<int> ids, bool highlightOn)
    {
        if (ids.IsEmpty) return;
        // With highlightOn, all graphics are locked as they are lit or dimmed here, and later
        // calls without isForce leave them so. Without it, the same pass unlocks them.
        foreach (var graphic in graphics)
            if (graphic != null)
                graphic.LockHighlight(highlightOn, graphic is PelamGraphicCharacter && ids.Contains(graphic.Number));
        SetHighLightCharacterLayerNo(ids);
    }

    /// <param name="charaId">0 for everybody.</param>
    public void SetHighLightCharacterId(int charaId, bool on)
    {
        foreach (var graphic in graphics)
            if (graphic is PelamGraphicCharacter && (charaId == 0 || graphic.Number == charaId)) Highlight(graphic, on);
    }

    public void RemoveAll()
    {
        // Graphics that have already removed themselves are skipped.
        foreach (var graphic in graphics)
            graphic.IfExists?.Remove();
        graphics.Clear();
    }

    protected override void OnStart()
    {
        // A higher value leaves the layout alone. At 0.8 or below, the root grows by a quarter and
        // drops by 50, which makes up for the larger figures.
        if (CameraFovAdjuster.GetFOVScaleH() > WideScreen) return;
        characterRoot.LocalScale *= WideScale;
        characterRoot.LocalPosition -= new Vector3(0, WideDrop, 0);
    }

    void Highlight(PelamGraphicObjectBase? lit, bool on)
    {
        if (lit == null) return;
        lit.SetHighlight(on, isForce: false);
        // Needed after each change, since lighting a figure puts it last among its siblings and so
        // before the stills.
        SiblingGraphics();
    }

    /// <summary>Stills stay in front of whoever comes forward.</summary>
    void SiblingGraphics()
    {
        foreach (var graphic in graphics)
            if (graphic != null && graphic is PelamGraphicImageObject) graphic.Transform.SetAsLastSibling();
    }

    T? Find<T>(int id) where T : PelamGraphicObjectBase
    {
        // Both type and number have to match, and destroyed graphics are passed over, so a new one
        // can be created under the same number.
        foreach (var graphic in graphics)
            if (graphic != null && graphic is T found && found.Number == id) return found;
        return null;
    }

    T Create<T>(int id, string name) where T : PelamGraphicObjectBase, new()
    {
        // The name given here is the one that GetCharacterObjectByName searches for; stills carry
        // their number as a name.
        var graphic = new SceneObject(name, characterRoot.Owner, rect: true) { Layer = Owner.Layer }.Add<T>();
        graphic.Number = id;
        graphics.Add(graphic);
        return graphic;
    }
}
