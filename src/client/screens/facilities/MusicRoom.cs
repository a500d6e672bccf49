/*
 * Puts the members who have joined on a stage and lets them play together at a tap. Open copies a
 * figure and requests the sound for each of them, and Perform starts all parts, waits out the tune
 * and returns the figures to their normal motion. FallSilent ends the sound both after a full tune
 * and when the room is disabled. Survey lists the members who are missing too, with a count of 0
 * and without any claim.
 */
using Tessary.Master;

namespace Tessary.UI.Facilities;

/// <summary>The band's stage. Each member has a part of the one tune, so it grows fuller with each who joins.</summary>
public sealed class MusicRoom : FacilityRoom
{
    /// <summary>A member's part is the sound of this number plus its own.</summary>
    const uint FirstPart = 180000;
    const float TuneSeconds = 17, FadeTime = 0.4f;

    [Authored("copied for each member")] UnitFigure playerTemplate;
    [Authored] UIProxyButton playButton;

    readonly List<(MusicCorpsMst Member, UnitFigure Figure)> players = [];
    /// <summary>
    /// What PlaySe returned for each part, needed to stop it later. While this isn't empty, the
    /// background music is turned down.
    /// </summary>
    readonly List<uint> parts = [];

    public override FacilityType Kind => FacilityType.FacilityTypeMusic;

    static Accessor<MusicCorpsMst> Members => MasterUtil.GetMusicCorpsMstAccessor();

    public override void Open(AreaFacilityMst facility)
    {
        base.Open(facility);
        foreach (var member in Members.Where(HasJoined))
        {
            // Each call adds to players without clearing it, so a second Open would put every
            // member on stage twice.
            var figure = SceneObject.Copy(playerTemplate, playerTemplate.Transform.Parent);
            figure.Owner.Active = true;
            figure.Owner.Rect.AnchoredPosition = PictureOffset.Read(member.POSITIONValue(Members)).AsVector2();
            figure.ShowCharacter(CharacterOf(member.ADV_CHARACTER_ID), member.MOTION_NORMValue(Members)!);
            // Asked for ahead of the performance. Member 3, for example, has sound 180003.
            GameSound.RequestLoadAudio(PartOf(member));
            players.Add((member, figure));
        }
        playButton.SetSelectable(players.Count > 0, true);
        playButton.SetClickCallback(() => StartRoutine(Perform()));
    }

    public override List<FacilityEntry> Survey() => [.. Members.Select(static member => new FacilityEntry(
        HasJoined(member) ? member.NAMEValue(Members) : Wording.Of(FacilityMsg.Unknown),
        Wording.Of(HasJoined(member) ? FacilityMsg.Joined : FacilityMsg.NotJoined), HasJoined(member) ? 1 : 0, 1)
    {
        Icon = (IconCollectionType.monster, MasterUtil.GetCharacterMst(CharacterOf(member.ADV_CHARACTER_ID))
            .SERIAL_NUM),
    })];

    protected override void OnDisabled() => FallSilent();

    IEnumerator Perform()
    {
        // Locked until the tune is over, so that two performances can't overlap.
        playButton.SetSelectable(false, true);
        GameSound.MoveBgmVol(FadeTime, 0);
        // There is no yield within this loop: all parts start in the same frame and so keep time
        // with each other.
        foreach (var (member, figure) in players)
        {
            parts.Add(GameSound.PlaySe(PartOf(member)));
            figure.Rest(member.MOTION_PLAYValue(Members)!);
        }
        for (var played = 0f; played < TuneSeconds; played += Time.Delta) yield return null;
        foreach (var (member, figure) in players) figure.Rest(member.MOTION_NORMValue(Members)!);
        FallSilent();
        playButton.SetSelectable(true, true);
    }

    void FallSilent()
    {
        // After a finished tune there is nothing left to stop, so a later OnDisabled leaves the
        // music's volume alone.
        if (parts.Count == 0) return;
        foreach (var part in parts) GameSound.StopSe(part, FadeTime);
        parts.Clear();
        GameSound.MoveBgmVol(FadeTime, 1);
    }

    static bool HasJoined(MusicCorpsMst member) => IsOn(member.SWITCH_NEEDValue(Members), true);

    static uint PartOf(MusicCorpsMst member) => FirstPart + (uint)member.MUSIC_CORPS_ID;
}
