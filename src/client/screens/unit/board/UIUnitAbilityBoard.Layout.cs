/*
 * Builds the board's pieces from the master rows and the dress's saved flags, then lights the
 * background parts that belong to them. MakeNodes has to run before ApplyNodesDependency, which
 * walks the icons it has put in abilityIcons and links each piece with those it depends on. When a
 * piece changes later, ApplyInfluence follows these links to refresh the pieces behind it.
 * Background parts are found by name and switched on by Reveal, which passes over missing ones.
 * Effects are held by their number, so a new one replaces the last of its kind.
 */
using Vantrel.Effects;

namespace Tessary.UI.Unit;

/// <summary>The pieces, and what the background and the effects show of them.</summary>
public sealed partial class UIUnitAbilityBoard
{
    enum EffectNo { CenterLoop = 0, CenterFlash = 1, Activate = 2, ShockWave = 3 }

    public const int MaximumLimitLv = 5;
    /// <summary>Pieces that are made in one frame.</summary>
    const int CreateMaxCount = 20;
    const int EffectLayerNo = 23, LargestBoard = 4;

    [Authored("holds all that is zoomed")] UIRect HandleAnchor;
    [Authored("each as far above the centre as its ring is wide")] Transform[] CircleNodes = [];
    [Authored("one for each shape")] UIUnitAbilityIcon[] AbilityIconTemplates = [];
    [Authored("in the order of their enumeration")] EffectInstance[] EffectTemplates = [];

    readonly Dictionary<int, UIUnitAbilityIcon> abilityIcons = [];
    readonly Dictionary<EffectNo, EffectInstance> effectInstances = [];

    public UIUnitAbilityIcon? GetAbilityIcon(int pieceNo) => abilityIcons.GetValueOrDefault(pieceNo);

    void ClearNodes()
    {
        // Destroying and clearing belong together: MakeNodes copies a template only for numbers
        // missing from abilityIcons, so a leftover entry would keep a destroyed piece in use.
        foreach (var icon in abilityIcons.Values) Destroy(icon.Owner);
        abilityIcons.Clear();
    }

    /// <summary>Makes the pieces that are missing, and tells all of them their state.</summary>
    IEnumerator MakeNodes()
    {
        var dress = Dress;
        var texts = MasterUtil.GetUnitDressAbilityPieceMstAccessor();
        var made = 0;
        foreach (var row in MasterUtil.GetUnitDressAbilityPieceMstList(curDressId))
        {
            var shape = UIUnitAbilityIcon.PieceTypeToIconShapeType((AbilityPieceType)row.ABILITY_PIECE_TYPE);
            var template = Array.Find(AbilityIconTemplates, icon => icon.GetShapeType() == shape);
            // A row is passed over when no template has its shape or no ring holds its number.
            if (template == null || BoardRings.PieceNOToCircle(row.PIECE_NO) is not { } ring) continue;
            var isSpecial = ring == BoardRings.Special;
            // Below level 5 the corner pieces are not made at all; a later run adds them, since it
            // makes whatever is missing.
            if (isSpecial && curLimitbreakLv < MaximumLimitLv) continue;

            if (!abilityIcons.TryGetValue(row.PIECE_NO, out var icon))
            {
                // The pause comes before every 20th new piece. All 108 pieces of the rings take
                // five pauses; pieces that exist already don't count.
                if (++made % CreateMaxCount == 0) yield return null;
                var node = CircleNodes[ring.CircleNo - 1];
                icon = abilityIcons[row.PIECE_NO] = SceneObject.Copy(template, node);
                icon.Owner.Name = $"piece_{row.PIECE_NO}";
                // The node's height above the centre is the ring's radius. PlaceOf counts from the
                // centre but the icon hangs on the node, so the node's position is taken off: with
                // a node at (0, 300) the top piece gets (0, 0), and the one a quarter further
                // (300, -300).
                icon.Transform.LocalPosition =
                    new Vector3(ring.PlaceOf(row.PIECE_NO, Math.Abs(node.LocalPosition.Y)), 0) - node.LocalPosition;
            }
            // A corner piece stays hidden until the opening of level 5 has been seen, because
            // MaximumLevelSequenceLv is what fades it in.
            var isShown = isSpecial && !IsNotYetWatchBoardOpenAnime(MaximumLimitLv);
            icon.Setup(this, new(row, ring.CircleNo, ring.LimitBreakLv,
                DataManager.Instance.IsSwitch(row.SWITCH_NEEDValue(texts), true),
                !AreSet(dress.AbilityPieceOpenInfo, row.OPEN_SWITCH_INDEXValue(texts)),
                AreSet(dress.AbilityPieceInfo, row.SWITCH_INDEXValue(texts)), isShown), OnClickAbilityPiece);
            icon.SetIconFadeReady(isShown || !isSpecial);
        }
    }

    /// <summary>
    /// Every listed index must be set. An empty or null list counts as set, since All is true when
    /// there is nothing to check.
    /// </summary>
    internal static bool AreSet(string? flags, string? indexes) =>
        (CommonUtil.SplitSwitchString(indexes) ?? []).All(index => CommonUtil.CheckDecryptor(flags, index));

    /// <summary>Lines and lights are off in the scene, which comes anew each time.</summary>
    IEnumerator ApplyNodesDependency()
    {
        // All icons get their data in this first pass, because DrawLine in the second asks them
        // whether they are within reach.
        foreach (var icon in abilityIcons.Values)
        {
            icon.ApplyData();
            if (icon.IsActivated) DrawActivateEffect(icon);
        }
        yield return null;

        foreach (var icon in abilityIcons.Values)
        {
            // A piece that depends on no other hangs on the centre, number 0: piece 1 gets the
            // line "line000_001".
            if (icon.GetDependencyPieceSet().Count == 0) DrawLine(0, icon, false);
            foreach (var before in IconsOf(icon.GetDependencyPieceSet()))
            {
                // Notes the link the other way round as well, for ApplyInfluence to go from a
                // piece to those that wait for it.
                before.AddInfluencePiece(icon.PieceNo);
                DrawLine(before.PieceNo, icon, false);
            }
        }
    }

    /// <summary>
    /// Numbers without an icon are dropped, such as corner pieces before level 5.
    /// </summary>
    IEnumerable<UIUnitAbilityIcon> IconsOf(IEnumerable<int> pieceNos) =>
        pieceNos.Where(abilityIcons.ContainsKey).Select(pieceNo => abilityIcons[pieceNo]);

    /// <summary>The pieces that wait for one that has changed show that, and so do the lines to them.</summary>
    void ApplyInfluence(UIUnitAbilityIcon icon)
    {
        foreach (var next in IconsOf(icon.GetInfluencePieceSet()))
        {
            next.ApplyData();
            // All lines into the waiting piece are drawn again, not just the one from the changed
            // piece, since its reach decides the light of each.
            foreach (var before in IconsOf(next.GetDependencyPieceSet())) DrawLine(before.PieceNo, next, true);
        }
    }

    /// <summary>It is lit when the piece that it leads to is within reach.</summary>
    /// <param name="isNewLine">Its light fades in.</param>
    void DrawLine(int srcPieceNo, UIUnitAbilityIcon dstIcon, bool isNewLine)
    {
        var line = BoardRings.LineName(srcPieceNo, dstIcon.PieceNo, out var isReverse);
        Reveal(GetBgLineObject(line, false));
        if (!dstIcon.IsDependencyCleared || !dstIcon.IsNeedSwitchCleared) return;
        if (Reveal(GetBgLineObject(line, true)) is not { } light) return;
        // The light has to run towards dstIcon, whichever way the line is named. In the first
        // ring, 8 to 1 and 1 to 8 share "line008_001"; the second runs in reverse.
        var flow = isReverse ? "on_reverse_anim" : "on_anim";
        // A new line plays its fade first and gets the flow as a trigger; a line that was lit
        // before starts with the flow.
        light.Play(isNewLine ? "abilityboard_line_on_fadein_anim" : $"abilityboard_line_{flow}", 0);
        if (isNewLine) light.SetTrigger(flow);
    }

    void DrawActivateEffect(UIUnitAbilityIcon icon) => Reveal(GetBgBlinkObject(icon.PieceNo));

    void InitBgBoardOpen(int limitBreakLv)
    {
        // The animations are numbered 1 to 4, so level 5 shows the fourth and 0 the first.
        if (Reveal(GetBgBoardOpenNode()) is { } veil)
            veil.Play($"abilityboard_board{Math.Clamp(limitBreakLv, 1, LargestBoard)}_anim");
    }

    void ToggleBgBoardOpenAnime(int limitBreakLv)
    {
        // The trigger bears the number of the board that is left: reaching level 2 fires
        // "abilityboard_board1_open".
        if (Reveal(GetBgBoardOpenNode()) is { } veil) veil.SetTrigger($"abilityboard_board{limitBreakLv - 1}_open");
    }

    Transform? GetBgRootNode(string path) => BgRootObject != null ? BgRootObject.Find(path) : null;
    Transform? GetBgBoardOpenNode() => GetBgRootNode("board_open");
    Transform? GetBgLineObject(string line, bool isOnNode) => GetBgRootNode($"line/{line}_{(isOnNode ? "on" : "off")}");
    Transform? GetBgBlinkObject(int pieceNo) => GetBgRootNode($"open_eff/{BoardRings.BlinkName(pieceNo)}");

    /// <returns>Its animator; null when it has none, or is missing.</returns>
    static Animator? Reveal(Transform? part)
    {
        if (part == null) return null;
        part.Owner.Active = true;
        return part.Owner.Get<Animator>();
    }

    /// <summary>It gains something with every second level.</summary>
    /// <param name="stepwise">Also what the levels before have brought.</param>
    void SetBoardCenterEffect(int limitbreakLv, bool stepwise)
    {
        if (!effectInstances.TryGetValue(EffectNo.CenterLoop, out var centre))
            centre = CreateEffectInstance(EffectNo.CenterLoop, HandleAnchor);
        // The division drops the remainder: levels 2 and 3 kick trigger 1, levels 4 and 5 trigger
        // 2, and level 1 none. Stepwise to level 4 kicks 1, 1 and 2.
        for (var level = stepwise ? 1 : limitbreakLv; level <= limitbreakLv; level++)
            if (level > 1) centre.KickTrigger(level / 2);
    }

    /// <summary>It plays at once, and goes when it has ended.</summary>
    EffectInstance CreateEffectInstance(EffectNo no, Transform parent)
    {
        // An effect that has ended destroys itself but leaves its entry here, hence the test
        // before it is destroyed.
        if (effectInstances.TryGetValue(no, out var last) && last != null) Destroy(last.Owner);
        var effect = effectInstances[no] = SceneObject.Copy(EffectTemplates[(int)no], parent);
        effect.Owner.Layer = EffectLayerNo;
        effect.Owner.Active = true;
        effect.PlayEnded += static ended => Destroy(ended.Owner);
        effect.Play();
        return effect;
    }

    void DestroyEffects()
    {
        foreach (var effect in effectInstances.Values)
            if (effect != null) Destroy(effect.Owner);
        effectInstances.Clear();
    }
}
