/*
 * Holds one piece's state and draws it, from its master record and from the pieces it depends on.
 * Setup stores the data, collects the dependencies and draws what stays fixed. ApplyData then
 * works out tint, lock mark and focus, for which it asks the board for the other icons, so it can
 * run only once they exist. After SetActivated it has to run again, here and on the icons that
 * wait for this piece.
 */
using Tessary.Master;
using static Tessary.Constants.Game.AbilityPieceType;

namespace Tessary.UI.Unit;

/// <summary>
/// A piece of the ability board: grey until it is within reach, pulsing then, and ringed once active.
/// </summary>
public sealed class UIUnitAbilityIcon : UIBase
{
    public enum ShapeType { Unknown = 0, Status = 1, Resistance = 2, SkillCost = 3, Skill = 4, UnitStory = 5 }

    /// <param name="LimitBreakLv">Which the outfit needs for it.</param>
    public record struct Parameter(UnitDressAbilityPieceMst AbilityPieceMst, int CircleNo, int LimitBreakLv,
        bool NeedSwitchCleared, bool Locked, bool Activated, bool IsDrawSpecialEffect);

    public delegate void ClickCallback(UIUnitAbilityIcon icon);

    /// <summary>A moving mark, copied when it is first shown.</summary>
    [AuthoredRecord]
    public sealed class Anime
    {
        public SceneObject? template;
        public Transform node = null!;

        public void Show(bool show)
        {
            // The child count tells whether the copy was made, so showing again reuses it and
            // hiding makes none. Without a template only the node is switched.
            if (show && template != null && node.ChildCount == 0) template.Copy(node);
            node.Owner.Active = show;
        }
    }

    const int MostDependencies = 6;

    /// <summary>
    /// Set on the template, not derived from the record. DrawPiece reads the piece's numbers by it,
    /// so it has to match the piece's type.
    /// </summary>
    [Authored] ShapeType shapeType;
    [Authored] UIProxyButton IconButton;
    [Authored] CanvasGroup fadeAlphaGroup;
    [Authored] ChangeSpriteImage IconImageCS;
    [Authored("over an active piece")] Image IconAlphaImage;
    [Authored] Image LockIconImage;
    [Authored(Optional = true)] Label? AbilityNameText, AbilityValueText;
    [Authored("for the levels above the first", Optional = true)] Image[] Stars = [];
    [Authored] Anime animeFocus, animeUnlock, animeSpecial;

    readonly HashSet<int> dependencyPieceSet = [], influencePieceSet = [];
    UIUnitAbilityBoard baseBoard;
    /// <summary>
    /// PieceNo, PieceType and Param read from this record, so none of them can be used before
    /// Setup.
    /// </summary>
    UnitDressAbilityPieceMst abilityPieceMst;

    public int PieceNo => abilityPieceMst.PIECE_NO;
    public AbilityPieceType PieceType => (AbilityPieceType)abilityPieceMst.ABILITY_PIECE_TYPE;
    internal PackedText Param => new(abilityPieceMst.PARAMValue(Texts));
    public int CircleNo { get; private set; }
    public int LimitBreakLv { get; private set; }
    public bool IsLocked { get; private set; }
    public bool IsActivated { get; private set; }
    public bool IsNeedSwitchCleared { get; private set; }
    public bool IsDependencyCleared { get; private set; }

    /// <summary>
    /// Tells SkillLooks.Find which kind of skill the piece's first number refers to.
    /// </summary>
    public bool IsPassive =>
        PieceType is AbilityPieceTypePersonalLearn or AbilityPieceTypePersonalEnhance
            or AbilityPieceTypePassiveSkillLearn;

    static IAccessHelper Texts => MasterUtil.GetUnitDressAbilityPieceMstAccessor();

    /// <summary>
    /// The first arm is a range, so the types from Hp to Mnd must stay adjacent in the enum. Any
    /// defined type not named here counts as a skill, which a newly added type would do too; an
    /// undefined number becomes Unknown.
    /// </summary>
    public static ShapeType PieceTypeToIconShapeType(AbilityPieceType type) => type switch
    {
        >= AbilityPieceTypeHp and <= AbilityPieceTypeMnd => ShapeType.Status,
        AbilityPieceTypePassiveSkillCostLb or AbilityPieceTypeMagicCostLb => ShapeType.SkillCost,
        AbilityPieceTypeResistElem => ShapeType.Resistance,
        AbilityPieceTypeUnitStory => ShapeType.UnitStory,
        AbilityPieceTypeCenter => ShapeType.Unknown,
        _ => Enum.IsDefined(type) ? ShapeType.Skill : ShapeType.Unknown,
    };

    public void Setup(UIUnitAbilityBoard board, Parameter inData, ClickCallback clickCallback)
    {
        baseBoard = board;
        abilityPieceMst = inData.AbilityPieceMst;
        CircleNo = inData.CircleNo;
        LimitBreakLv = inData.LimitBreakLv;
        IsNeedSwitchCleared = inData.NeedSwitchCleared;
        IsLocked = inData.Locked;
        IsActivated = inData.Activated;
        var before = new PackedText(abilityPieceMst.DEPENDENT_PIECE_INFOValue(Texts));
        // Needs abilityPieceMst to be set already, because each number is compared with the
        // piece's own.
        for (var i = 0; i < MostDependencies; i++) AddDependecyPiece(before.Number(i));
        IconButton.SetClickCallback(() => clickCallback(this));
        SetAnimeUnlock(false);
        SetAnimeSpecial(inData.IsDrawSpecialEffect);
        SetIconFadeReady(true);
        DrawPiece();
    }

    public ShapeType GetShapeType() => shapeType;
    public UnitDressAbilityPieceMst GetAbilityPieceMst() => abilityPieceMst;
    /// <summary>The pieces that must be active before it; in the next one those that wait for it.</summary>
    public IReadOnlySet<int> GetDependencyPieceSet() => dependencyPieceSet;
    public IReadOnlySet<int> GetInfluencePieceSet() => influencePieceSet;
    public void AddInfluencePiece(int pieceNo) => influencePieceSet.Add(pieceNo);

    /// <summary>
    /// Changes flag and mark together, whereas SetActivated changes only the flag and leaves the
    /// look to ApplyData.
    /// </summary>
    public void SetLocked(bool isLock) => LockIconImage.Owner.Active = IsLocked = isLock;
    public void SetActivated(bool isActivated) => IsActivated = isActivated;
    public void SetAnimeFocus(bool show) => animeFocus.Show(show);
    public void SetAnimeUnlock(bool show) => animeUnlock.Show(show);
    public void SetAnimeSpecial(bool show) => animeSpecial.Show(show);
    public void SetIconFadeReady(bool setVisible) => fadeAlphaGroup.Alpha = setVisible ? 1 : 0;
    public void StartIconFade(float destAlpha, float timespan) => fadeAlphaGroup.FadeTo(destAlpha, timespan);

    /// <summary>Once all pieces exist, and whenever it or one before it has changed.</summary>
    public void ApplyData()
    {
        // Only an icon that exists and is not active holds the piece back. If it needs 3 and 5,
        // with 3 active and 5 not on the board, it is cleared; so is a piece without dependencies.
        IsDependencyCleared = dependencyPieceSet.All(
            pieceNo => baseBoard.GetAbilityIcon(pieceNo) is not { Exists: true, IsActivated: false });
        // An active piece, too, stays grey until its switch is cleared. A locked one within reach
        // is lit, but doesn't pulse.
        var isLit = IsNeedSwitchCleared && (IsActivated || IsDependencyCleared);
        SetIconColor(UnitLooks.Tint(isLit));
        // Only activation ends clicking: locked pieces and those out of reach can still be
        // selected.
        IconButton.SetSelectable0(!IsActivated);
        SetActiveAddAlpha(IsActivated);
        // Setup merely stored the flag; this brings the lock mark into line with it.
        SetLocked(IsLocked);
        SetAnimeFocus(isLit && !IsLocked && !IsActivated);
    }

    /// <summary>
    /// Counts from Hp as 0, so it fits only the status types; the next one likewise counts from
    /// Fire.
    /// </summary>
    internal static int PieceTypeToStatusImgNo(AbilityPieceType type) => type - AbilityPieceTypeHp;
    internal static int ElementTypeToElementImgNo(int element) => element - (int)ElementType.Fire;

    static int PieceTypeToSkillIndex(AbilityPieceType type) => type switch
    {
        AbilityPieceTypePassiveSkillLearn => 1,
        AbilityPieceTypePersonalLearn or AbilityPieceTypePersonalEnhance => 2,
        AbilityPieceTypeMagicLearn => 3,
        _ => 0,
    };

    void AddDependecyPiece(int pieceNo)
    {
        // Zero names no piece, and a piece that waited for itself could never come within reach.
        // For piece 7 the numbers 3, 0, 7, 0, 0, 0 leave just 3.
        if (pieceNo != 0 && pieceNo != PieceNo) dependencyPieceSet.Add(pieceNo);
    }

    void SetActiveAddAlpha(bool enable) => IconAlphaImage.Owner.Active = enable;

    void SetIconColor(Color color)
    {
        foreach (var part in (ReadOnlySpan<Graphic?>)[IconImageCS.Image, AbilityNameText, AbilityValueText, .. Stars])
            part.IfExists?.Color = color;
    }

    void DrawPiece()
    {
        var first = Param.Number(0);
        var second = Param.Number(1);
        // Each shape has its own set of sprites, so the same index means different things: a
        // resistance counts elements, a cost piece its two types.
        IconImageCS.SetImageSprite(shapeType switch
        {
            ShapeType.Status => PieceTypeToStatusImgNo(PieceType),
            ShapeType.Resistance => ElementTypeToElementImgNo(first),
            ShapeType.SkillCost => PieceType - AbilityPieceTypePassiveSkillCostLb,
            _ => PieceTypeToSkillIndex(PieceType),
        });
        // A resistance keeps its element in the first number, so its amount is the second.
        AbilityValueText.ShowText(shapeType == ShapeType.Resistance ? $"{second}%" : $"{first}");
        if (shapeType == ShapeType.Skill) AbilityNameText.ShowText(SkillLooks.Find(first, IsPassive)?.ListName);
        // For a skill of level 3 the stars 0 and 1 are shown; at level 1 there are none.
        foreach (var (i, star) in Stars.Index()) star.Owner.Active = i < second - 1;
    }
}
