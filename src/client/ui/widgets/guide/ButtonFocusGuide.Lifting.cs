/*
 * Lifts a target out of its screen onto focusObjRoot, and puts it back later. FocusObject first
 * undoes any earlier lift, then moves the target, lights its image, spreads the touch area and
 * places the arrow. The fields remember a single target with its old parent, place and tweens, so
 * PutBack has to run before they are overwritten. While cacheTf is set, OnLateUpdate holds the
 * target at its lifted position.
 */
namespace Tessary.UI;

public partial class ButtonFocusGuide
{
    const float SwingTime = 0.75f, ArrowWay = 30;
    const float GlowLow = 0.2f, GlowScale = 1.1f;

    [Authored("where the target is lifted to, above the mask")] UIRect focusObjRoot;
    [Authored("stands for the focused button wherever else the light falls")] UIProxyButton lit;
    [Authored("takes the touches there")] UIRect light;
    [Authored("dims the screen")] SceneObject maskObj;
    [Authored] UIGlowImage glow;
    [Authored] SceneObject arrow;
    [Authored("beside the target")] UIRect arrowRoot;

    /// <summary>
    /// Null while nothing is lifted; PutBack and OnLateUpdate both go by this.
    /// </summary>
    UIRect? cacheTf;
    Transform? origParent;
    int origSiblingIndex;
    Vector3 origPosition, origScale, liftedPosition;
    Quaternion origRotation;
    SceneObject? replacedDummyObj;
    Tween? glowTweener, arrowTweener;
    Color cacheGlowColor;

    /// <summary>Leaves the buttons as they are. Without the mask the object stays in its place, too.</summary>
    public void FocusObject(SceneObject obj, FocusParam fcsParam, ArrowParam? arwParam)
    {
        // Needed even without the mask, since an earlier target may still be lifted and its saved
        // place would be lost by the next Lift.
        PutBack();
        Owner.Active = true;
        maskObj.Active = fcsParam.maskEnable;
        if (!fcsParam.maskEnable) return;
        Veil.Take();
        Lift(obj.Rect);
        ShowGlow(obj.Rect, FindPart(obj, fcsParam.imagePath));
        SpreadLight(obj.Rect);
        ShowArrow(obj.Rect, arwParam);
    }

    void Lift(UIRect target)
    {
        // Saved before the move, because SetParent and the lines after it change these values.
        origPosition = target.Position;
        origRotation = target.LocalRotation;
        origScale = target.LocalScale;
        origParent = target.Parent;
        origSiblingIndex = target.SiblingIndex;
        // Keeps the target's place relative to its canvas, now measured from this guide. With the
        // canvas at x 100, the guide at 0 and the target at 130, the offset is 100 and the target
        // lands at 30.
        var offset = target.Owner.GetAbove<Canvas>() is { } canvas
            ? canvas.Transform.Position - Transform.Position
            : Vector3.Zero;
        // Comes before SetParent, because the placeholder goes under the parent that the target
        // has now.
        KeepPlace(target);
        target.SetParent(focusObjRoot, keepWorld: true);
        target.Position = origPosition - offset;
        target.LocalScale = origScale;
        target.LocalPosition = target.LocalPosition with { Z = 0 };
        cacheTf = target;
        // Read after all moves, as OnLateUpdate restores exactly this value.
        liftedPosition = target.LocalPosition;
    }

    /// <summary>A list that is laid out anew places its items, wherever they are.</summary>
    protected override void OnLateUpdate()
    {
        if (cacheTf != null && cacheTf.LocalPosition != liftedPosition) cacheTf.LocalPosition = liftedPosition;
    }

    /// <summary>Something of the same size, so that the screen's layout doesn't close up.</summary>
    void KeepPlace(UIRect target)
    {
        replacedDummyObj = new SceneObject(nameof(replacedDummyObj), target.Owner.Parent, rect: true);
        var place = replacedDummyObj.Rect;
        place.AnchorMin = target.AnchorMin;
        place.AnchorMax = target.AnchorMax;
        place.Pivot = target.Pivot;
        place.Position = origPosition;
        place.LocalScale = origScale;
        place.SiblingIndex = origSiblingIndex;
        var element = replacedDummyObj.Add<LayoutElement>();
        element.MinWidth = target.SizeDelta.X;
        element.MinHeight = target.SizeDelta.Y;
    }

    void ShowGlow(UIRect target, SceneObject? lit)
    {
        // Without an image the glow stays hidden, as PutBack left it.
        if (lit == null || lit.Get<Image>() is not { } image) return;
        var place = glow.Owner.Rect;
        var source = lit.Rect;
        // Converts the image's size to the target's scale: an image at world scale 2 in a target
        // at scale 1 gets a glow twice its own size.
        place.SizeDelta = source.Size * (source.WorldScale.X / target.WorldScale.X);
        place.Position = source.ToWorld(new Vector3(source.Rect.Center, 0));
        place.LocalRotation = target.LocalRotation;
        place.LocalScale = new Vector3(GlowScale);
        place.SetAsFirstSibling();
        glow.SetSprite(image.Sprite, image.MaterialForDrawing.MainTexture);
        glow.ApplyRect();
        glow.Show(true);
        cacheGlowColor = glow.Color with { A = GlowLow };
        glow.SetColor(cacheGlowColor);
        // The tween reads the alpha from cacheGlowColor and writes it through SetGlowAlpha,
        // swinging between 0.2 and 1.
        glowTweener = Tweens.To(() => cacheGlowColor.A, SetGlowAlpha, 1, SwingTime).Looped(mode: LoopMode.BackAndForth)
            .OwnedBy(this);
    }

    /// <summary>Over the target with all its parts, and the glow.</summary>
    void SpreadLight(UIRect target)
    {
        // Starts from the target's own rectangle, so that a target without graphics still gets a
        // touch area. The glow counts as well, which is why ShowGlow runs first.
        var area = focusObjRoot.Owner.GetAllBelow<Graphic>()
            .Aggregate(AreaOf(target), (area, part) => area.Include(AreaOf(part.Owner.Rect)));
        light.LocalPosition = area.Center;
        light.SizeDelta = area.Size.AsVector2();
        light.Owner.Active = true;

        // Goes from the part's space to the world and then into focusObjRoot's space, where the
        // areas can be joined.
        Bounds AreaOf(UIRect part) => new Bounds(new Vector3(part.Rect.Center, 0), new Vector3(part.Rect.Size / 2, 0))
            .Transform(part.LocalToWorld * focusObjRoot.WorldToLocal);
    }

    void SetGlowAlpha(float alpha)
    {
        cacheGlowColor.A = alpha;
        glow.SetColor(cacheGlowColor);
    }

    void ShowArrow(UIRect target, ArrowParam? parameter)
    {
        arrow.Active = parameter is not null;
        if (parameter is null) return;
        // Uses the lifted local position, so Lift must have run. With an offset of -80 and a lower
        // edge at -50 the arrow is flipped; an offset of -40 leaves it upright.
        arrowRoot.LocalPosition = target.LocalPosition + new Vector3(parameter.offset, 0);
        // From below it points up.
        arrowRoot.LocalScale = new Vector3(1, parameter.offset.Y < target.Rect.YMin ? -1 : 1, 1);
        arrowRoot.SetAsLastSibling();
        arrow.Rect.AnchoredPosition = Vector2.Zero;
        arrowTweener = Tweens.To(() => arrow.Rect.AnchoredPosition.Y, SetArrowHeight, ArrowWay, SwingTime)
            .Looped(mode: LoopMode.BackAndForth).OwnedBy(this);
    }

    void SetArrowHeight(float height) => arrow.Rect.AnchoredPosition = new Vector2(0, height);

    void PutBack()
    {
        // Stopped first, or the tweens would go on writing to the glow and the arrow after the
        // reset.
        glowTweener?.Kill();
        arrowTweener?.Kill();
        // Its screen may have gone meanwhile.
        if (cacheTf != null && origParent != null)
        {
            // The parent comes first, since the sibling index counts among its children and the
            // local rotation and scale are relative to it.
            cacheTf.SetParent(origParent, keepWorld: true);
            cacheTf.Position = origPosition;
            cacheTf.LocalRotation = origRotation;
            cacheTf.LocalScale = origScale;
            cacheTf.SiblingIndex = origSiblingIndex;
        }
        else if (cacheTf != null) Destroy(cacheTf.Owner);
        Destroy(replacedDummyObj);
        // Ends the hold in OnLateUpdate and makes a second PutBack skip the target.
        cacheTf = null;
        origParent = null;
        replacedDummyObj = null;
        glowTweener = null;
        arrowTweener = null;
        if (glow != null)
        {
            glow.SetSprite(null);
            glow.Show(false);
        }
        light.IfExists?.Owner.Active = false;
        arrow.IfExists?.Active = false;
    }
}
