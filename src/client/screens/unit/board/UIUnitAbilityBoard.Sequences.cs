/*
 * Plays the board's timed sequences, with waits that set camera moves, effects and sounds against
 * each other. Each Start method wraps its sequence in Demonstrate, which locks the board until the
 * sequence is over. The opening goes through the unread levels and then reports them to the
 * server. Unlocking and activating play their own effect, then share ApplyPiece to refresh the
 * piece, the board and the pieces that wait for it, and end with the player's rank.
 */
using static Ovrane.Easing;

namespace Tessary.UI.Unit;

/// <summary>
/// What the board plays: its opening after each limit break, and a piece that is unlocked or activated.
/// </summary>
public sealed partial class UIUnitAbilityBoard
{
    const uint ActivationSe = (uint)SeId.Release, CondenseSe = 100480, SpreadSe = 100480;

    /// <summary>Seconds that the wave takes to the new rings, from the second level on.</summary>
    static readonly float[] waveTimes = [0.5f, 0.9f, 1.15f];
    /// <summary>
    /// In the order of the corner pieces. These move the board, not the eye, so the signs are
    /// turned: (-840, -620) brings the upper right corner at (780, 780) into view.
    /// </summary>
    static readonly Vector2[] cornerViews = [new(-840, -620), new(-840, 620), new(840, 620), new(840, -620)];

    /// <summary>The levels whose opening is still to be shown, from the lowest.</summary>
    List<int> unreadExpandLimitbreakLVs = [];

    /// <summary>The player's rank before the piece was paid for.</summary>
    UserTeamInfo beforeUserTeamInfo;

    /// <summary>Nothing can be touched meanwhile, and the back key rests.</summary>
    public bool IsDemonstration { get; private set; }

    string SwitchEffectOf(int limitBreakLv) => MasterUtil.GetUnitDressLimitbreakMst(curDressId, limitBreakLv)
        .SWITCH_EFFECTValue() ?? "";

    /// <summary>
    /// A level counts as seen once its switch is set, which is what RequestBoardEnhance asks of the
    /// server.
    /// </summary>
    bool IsNotYetWatchBoardOpenAnime(int limitBreakLv) =>
        !DataManager.Instance.IsSwitch(SwitchEffectOf(limitBreakLv), true);

    /// <summary>
    /// Level 1 has no opening and is skipped. For level 3 this checks 2 and 3; for level 1 the list
    /// is empty.
    /// </summary>
    List<int> CheckNotYetWatchBoardOpenAnimeList(int currentLimitBreakLv) =>
        [.. Enumerable.Range(1, currentLimitBreakLv).Skip(1).Where(IsNotYetWatchBoardOpenAnime)];

    /// <summary>
    /// Needs at least one unread level, as it takes the first and the last of the list.
    /// </summary>
    void StartExpandBoardSequence() =>
        StartRoutine(Demonstrate(ExpandBoardSequence(unreadExpandLimitbreakLVs[0], unreadExpandLimitbreakLVs[^1])));

    void StartPieceUnlockSequence(UIUnitAbilityIcon icon) => StartRoutine(Demonstrate(PieceUnlockSequence(icon)));

    void StartPieceActivateSequence(UIUnitAbilityIcon icon) => StartRoutine(Demonstrate(PieceActivateSequence(icon)));

    IEnumerator Demonstrate(IEnumerator sequence)
    {
        IsDemonstration = true;
        SetBoardSelectable(false);
        // Waits for the whole sequence, so the board stays locked during the server call that ends
        // an opening too.
        yield return sequence;
        IsDemonstration = false;
        SetBoardSelectable(true);
    }

    IEnumerator ExpandBoardSequence(int startLv, int endLv)
    {
        for (var level = startLv; level <= endLv; level++)
            yield return level == MaximumLimitLv ? MaximumLevelSequenceLv() : ExpandBoardSequenceLv(level);
        // Sent only after the last level has played; an opening that is broken off earlier stays
        // unread.
        yield return RequestBoardEnhance(unreadExpandLimitbreakLVs.ConvertAll(SwitchEffectOf));
    }

    /// <summary>It goes out at once: the back key is dead while a request waits in the queue.</summary>
    static ServerCall RequestBoardEnhance(List<string> checkedEffects) =>
        ServerCall.Send(new UpdateSwitchInfoRequest(checkedEffects));

    IEnumerator ExpandBoardSequenceLv(int level)
    {
        // The next move comes after 4.25 seconds and starts from wherever the view is by then, so
        // it cuts off the end of this one.
        RequestMoveCamera(Vector2.Zero, scaleMax, 4.5f, null, OutCubic);
        yield return Wait.Seconds(2.5f);
        CreateEffectInstance(EffectNo.CenterFlash, HandleAnchor);
        GameSound.PlaySe(CondenseSe);
        yield return Wait.Seconds(1.5f);
        CreateEffectInstance(EffectNo.ShockWave, HandleAnchor);
        GameSound.PlaySe(SpreadSe);
        yield return Wait.Seconds(0.2f);
        SetBoardCenterEffect(level, false);
        yield return Wait.Seconds(0.05f);
        RequestMoveCamera(Vector2.Zero, scaleMin, 0.75f, null, OutQuint);
        // Level 2 waits 0.5 seconds, level 3 0.9 and level 4 1.15; a level outside the table would
        // wait 0.
        yield return Wait.Seconds(waveTimes.ElementAtOrDefault(level - 2));
        ToggleBgBoardOpenAnime(level);
        yield return Wait.Seconds(1);
        RequestMoveCamera(Vector2.Zero, scaleMax, 2.5f, null, InOutQuad);
        // Shorter than the 2.5 seconds of the move, so whatever follows begins while the view is
        // still closing in.
        yield return Wait.Seconds(1.3f);
    }

    IEnumerator MaximumLevelSequenceLv()
    {
        RequestMoveCamera(Vector2.Zero, scaleMax, 4.4f, null, OutCubic);
        // The first corner takes the camera over after 2 of the 4.4 seconds.
        yield return Wait.Seconds(2);
        foreach (var (pieceNo, view) in BoardRings.SpecialPieceNOs.Zip(cornerViews))
        {
            if (!abilityIcons.TryGetValue(pieceNo, out var icon)) continue;
            RequestMoveCamera(view, scaleMax, 2, InOutCubic, null);
            yield return Wait.Seconds(2.5f);
            // MakeNodes has left the corner hidden, as its opening was unread; here it appears,
            // once the camera has arrived.
            icon.StartIconFade(1, 1);
            icon.SetAnimeSpecial(true);
            GameSound.PlaySe(ActivationSe);
            yield return Wait.Seconds(1.5f);
        }
        RequestMoveCamera(Vector2.Zero, scaleMax, 2.5f, InOutQuad, InOutQuad);
        yield return Wait.Seconds(2.5f);
    }

    IEnumerator PieceUnlockSequence(UIUnitAbilityIcon icon)
    {
        yield return Wait.Seconds(0.5f);
        icon.SetAnimeUnlock(true);
        GameSound.PlaySe(ActivationSe);
        yield return null;
        icon.SetLocked(false);
        yield return Wait.Seconds(1.65f);
        yield return ApplyPiece(icon);
        TellRankGain();
    }

    IEnumerator PieceActivateSequence(UIUnitAbilityIcon icon)
    {
        if (icon.GetShapeType() == UIUnitAbilityIcon.ShapeType.Skill)
            GameSound.PlayVoiceTag(curDressId, VoiceTag.ability_enhance);
        yield return Wait.Seconds(0.5f);
        // The effect hangs on the piece, so it moves and zooms with the board.
        CreateEffectInstance(EffectNo.Activate, icon.Transform);
        GameSound.PlaySe(ActivationSe);
        yield return Wait.Seconds(0.6f);
        // The piece takes its new state before ApplyPiece refreshes those that wait for it.
        icon.SetActivated(true);
        yield return ApplyPiece(icon);
        DrawActivateEffect(icon);
        yield return Wait.Seconds(0.25f);
        TellRankGain();
    }

    IEnumerator ApplyPiece(UIUnitAbilityIcon icon)
    {
        icon.ApplyData();
        // The board's own data, not the icon's, which the line before has applied. The waiting
        // pieces follow a frame later.
        ApplyData();
        yield return null;
        ApplyInfluence(icon);
        yield return Wait.Seconds(0.25f);
    }

    /// <summary>
    /// Called last in both piece sequences, so the rank waits until the piece has had its show.
    /// </summary>
    void TellRankGain() =>
        CommonUtil.TryLaunchPlayerRankExpSequence(beforeUserTeamInfo, DataManager.Instance.UserTeamInfo);
}
