/*
 * Plays the opening of an arena battle as a timed chain of phases. Setup fills both cards,
 * SetCallback names the listener, and Show starts the chain. OnUpdate then counts time, moves the
 * wipe and, when a phase is over, advances to the next and calls Leave with the one that ended.
 * Leave does the visible work and raises the events. Skip merely sets a flag, which the next
 * update uses to end a phase early. The listener is dropped after the finish, so it has to be set
 * again for another showing.
 */
using Tessary.Master;

namespace Tessary.Battle.UI;

/// <summary>Opens an arena battle: the attacker, the defender, and the word to fight. A tap skips a step.</summary>
public sealed class UIArenaStart : Component
{
    /// <summary>
    /// The order is the running order, since OnUpdate goes on by adding 1. A new phase needs its
    /// place here, its time in Duration and, if something happens at its end, a case in Leave.
    /// </summary>
    public enum Phase
    {
        Idle = 0,
        Start = 1,
        ShowOffense = 2,
        Wipe1Out = 3,
        Wipe1In = 4,
        DefInterval = 5,
        ShowDefense = 6,
        Wipe2Out = 7,
        Wipe2In = 8,
        CinescoOut = 9,
        ShowFight = 10,
        Finally = 11,
    }

    /// <summary>
    /// Raised as a phase ends, not as the phase of a similar name begins: ShowDefense comes at the
    /// end of Wipe1Out.
    /// </summary>
    public enum Event
    {
        ShowDefense = 1,
        ShowCenter = 2,
        CinescoOut = 3,
        ShowFight = 4,
        Finish = 5,
    }

    /// <summary>
    /// One side's card. Its face and name ride on slots of the two figures, whose events show and hide them.
    /// </summary>
    [AuthoredRecord]
    public sealed class CutInSet
    {
        const float NarrowestName = 20, WidestName = 300, NameMargin = 4;

        public UIRect root;
        public SkeletalAnimationController skeletalBack, skeletalFront;
        public Image thumbnail;
        public SkeletalGraphicSlotPicker thumbnailSlotPicker, nameSlotPicker;
        public CanvasGroup nameGroup;
        public PlainText userName;
        public ChangeSpriteImage leagueIcon;

        public void Setup(PublicUserInfo user, int unitDressID, bool isRight)
        {
            leagueIcon.ShowLeague(user.LeagueID);
            userName.Text = user.HandleName ?? "";
            // The text's width is held between 20 and 300 before the margin: 150 becomes 154, and
            // 400 becomes 304.
            userName.Owner.Rect.SetSize(0, Math.Clamp(userName.PreferredWidth, NarrowestName, WidestName) + NameMargin);
            var plate = nameGroup.Owner.Rect;
            // Half of what the children's widths exceed the plate by, in whole units: 260 on a
            // plate of 200 gives 30, used with opposite signs for the two sides. It is measured
            // after the name has been resized.
            var shift = MathF.Floor((plate.Children.Sum(static part => part.Owner.Rect.Width) - plate.Width) / 2);
            plate.SetX(isRight ? -shift : shift);
            var face = MasterUtil.GetCharacterMst(UnitUtil.GetCharacterId(unitDressID, 0));
            UIPageManager.Instance.LoadIcon(IconCollectionType.unitTab, face.SERIAL_NUM, face.LIST_ICON_AB_ID,
                thumbnail.Expect());
            Rewind();
        }

        /// <summary>
        /// Face and name are switched off separately from the root, so that a replayed card begins
        /// without them until their events arrive.
        /// </summary>
        public void Rewind() => thumbnail.Owner.Active = nameSlotPicker.Owner.Active = root.Owner.Active = false;

        public void Play(bool forDefense)
        {
            root.Owner.Active = true;
            // These words become part of the clip names, so their spelling must match the clips.
            var side = forDefense ? "deffence" : "attack";
            var suffix = forDefense ? "2" : "";
            // Both layers are wired before either clip is played, so that no early event is
            // missed.
            Carry(skeletalBack, thumbnailSlotPicker, "unit", thumbnail.Owner,
                alpha => thumbnail.Color = thumbnail.Color.WithAlpha(alpha));
            Carry(skeletalFront, nameSlotPicker, "name", nameSlotPicker.Owner, alpha => nameGroup.Alpha = alpha);
            skeletalBack.Play($"ot_cutin_{side}_back", false);
            skeletalFront.Play($"ot_cutin_{side}_front", false);

            void Carry(SkeletalAnimationController layer, SkeletalGraphicSlotPicker picker, string slot,
                SceneObject shown, Action<float> fade)
            {
                // The defence uses the slots "unit2" and "name2", while the event names carry no
                // suffix on either side.
                picker.SlotName = slot + suffix;
                picker.OnUpdateCallback = carrier => fade(carrier.Color.A);
                picker.SkeletalGraphic = layer.GetSkeletalGraphic();
                picker.Initialize();
                // Assigning rather than adding replaces the handler of an earlier play. Events
                // other than this slot's in and out change nothing.
                layer.EventCallback = (_, raised) =>
                {
                    if (raised.Name == $"{slot}_in" || raised.Name == $"{slot}_out")
                        shown.Active = raised.Name == $"{slot}_in";
                };
            }
        }
    }

    [Authored] CutInSet attackCutIn = new(), defenseCutIn = new();
    [Authored] SkeletalAnimationController fight;
    [Authored] FadeImage wipe;

    // In seconds; a wipe's are those of each half.
    [Authored] float offenseInterval = 0.2f, offenseTime = 2.5f, wipe1Time = 0.2f;
    [Authored] float defenseInterval = 0.1f, defenseTime = 2.5f, wipe2Time = 0.2f;
    [Authored] float cinescoOutTime = 0.5f, showFightTime = 0.2f, finishTime = 1.2f;

    Action<Event>? eventCallback;
    float elapsed;
    bool skipped;

    public Phase phase { get; private set; }

    /// <summary>
    /// With the authored defaults the whole chain takes 8 seconds. Idle would fall to the last
    /// case, but OnUpdate returns before asking.
    /// </summary>
    float Duration => phase switch
    {
        Phase.Start => offenseInterval,
        Phase.ShowOffense => offenseTime,
        Phase.Wipe1Out or Phase.Wipe1In => wipe1Time,
        Phase.DefInterval => defenseInterval,
        Phase.ShowDefense => defenseTime,
        Phase.Wipe2Out or Phase.Wipe2In => wipe2Time,
        Phase.CinescoOut => cinescoOutTime,
        Phase.ShowFight => showFightTime,
        _ => finishTime,
    };

    public void Setup(PublicUserInfo defender, PublicUserInfo attacker, int defenderUnitDressID,
        int attackerUnitDressID)
    {
        defenseCutIn.Setup(defender, defenderUnitDressID, isRight: false);
        attackCutIn.Setup(attacker, attackerUnitDressID, isRight: true);
        Owner.Active = false;
    }

    public void SetCallback(Action<Event>? callback) => eventCallback = callback;

    public void Show()
    {
        attackCutIn.Rewind();
        defenseCutIn.Rewind();
        Owner.Active = true;
        fight.Owner.Active = false;
        wipe.Owner.Active = false;
        phase = Phase.Start;
        elapsed = 0;
        skipped = false;
    }

    public void Skip() => skipped = true;

    protected override void OnUpdate()
    {
        if (phase == Phase.Idle) return;
        elapsed += Time.Delta;
        // A tap can't shorten the lead-in, the fight word's lead time or the ending; these run
        // their full time.
        var isOver = elapsed >= Duration || skipped && phase is not (Phase.Start or Phase.ShowFight or Phase.Finally);
        // A phase with a duration of 0 is over at once and takes the share 1, so there is no
        // division by zero.
        var share = isOver ? 1 : elapsed / Duration;
        if (phase is Phase.Wipe1Out or Phase.Wipe2Out) wipe.Range = share;
        else if (phase is Phase.Wipe1In or Phase.Wipe2In) wipe.Range = 1 - share;
        if (!isOver) return;
        var over = phase;
        // The phase has already moved on when Leave raises an event, so a listener reading it sees
        // the next one.
        phase = over == Phase.Finally ? Phase.Idle : over + 1;
        elapsed = 0;
        // A tap before the first card counts for that.
        skipped = skipped && over == Phase.Start;
        Leave(over);
    }

    void Leave(Phase over)
    {
        switch (over)
        {
            case Phase.Start: attackCutIn.Play(forDefense: false); break;
            case Phase.DefInterval: defenseCutIn.Play(forDefense: true); break;
            // Prepares the wipe for the half about to start, with Range at 0 so that an earlier
            // wipe's end state doesn't show for a frame.
            case Phase.ShowOffense or Phase.ShowDefense:
                wipe.ChangeMaskTexture(0);
                wipe.Owner.Active = true;
                wipe.HorzReverse = true;
                wipe.Color = Color.White;
                wipe.Range = 0;
                break;
            // The wipe's Range is at 1 here, the turning point: the card is removed and the
            // listener told before the second half runs back to 0.
            case Phase.Wipe1Out or Phase.Wipe2Out:
                (over == Phase.Wipe1Out ? attackCutIn : defenseCutIn).Rewind();
                wipe.HorzReverse = false;
                eventCallback?.Invoke(over == Phase.Wipe1Out ? Event.ShowDefense : Event.ShowCenter);
                break;
            case Phase.Wipe2In: wipe.Owner.Active = false; break;
            case Phase.CinescoOut: eventCallback?.Invoke(Event.CinescoOut); break;
            case Phase.ShowFight:
                PlayFight();
                break;
            case Phase.Finally:
                eventCallback?.Invoke(Event.Finish);
                eventCallback = null;
                Owner.Active = false;
                break;
        }
    }

    void PlayFight()
    {
        fight.Owner.Active = true;
        fight.Play("anim_fight", false);
        eventCallback?.Invoke(Event.ShowFight);
    }
}
