/*
 * Shows a soul spot on the map in the colour and filling state its record gives. SetMst binds the
 * row, label and effect once; UpdateInfo then reads the player's record and hands level and
 * filling figures to SetInfo of the base class. ApplyShape turns the state into an atlas block,
 * the label's icon and text, and triggers for the effect. The balloon class below only switches
 * what the entity tells it to.
 */
using Tessary.Master;
using Tessary.UI.AreaMap;
using Vantrel.Effects;

namespace Tessary.AreaMap;

/// <summary>A well that gathers blue or red souls.</summary>
public sealed class SoulSpotEntity : FillingEntity
{
    enum SpotEffectTrigger
    {
        /// <summary>
        /// The numbers go to the effect as they are, through Kick, so they have to match the
        /// triggers it knows.
        /// </summary>
        NotFound = 1, Found = 2, Charge = 3, Full = 4, SupplementFadeout = 8, Discovery = 11, Levelup = 12, Get = 13,
    }

    const int BlocksOfAKind = 3;
    const float GatherTime = 1.3f;

    [Authored("blue and red, off")] EffectInstance[] spotEffects = [];
    [Authored] SoulSpotGet spotGet;

    SoulSpotInfoUI infoUI;

    public SoulSpotMst Mst { get; private set; }

    /// <summary>The first level's while it is closed.</summary>
    public SoulSpotLvMst LvMst { get; private set; }

    public SoulType SoulType => (SoulType)Mst.SOUL_TYPE;

    public void SetMst(SoulSpotMst row, SoulSpotInfoUI label)
    {
        Id = row.SOUL_SPOT_ID;
        // Needed before the lines below, since SoulType is read from Mst. UpdateInfo comes last
        // because it looks the spot up by Id.
        Mst = row;
        Interactable = true;
        infoUI = label;
        infoUI.Init(SoulType);
        spot = spotEffects[SoulType.Index()];
        spot.Owner.Active = true;
        UpdateInfo();
    }

    /// <summary>From the player's record.</summary>
    public void UpdateInfo()
    {
        var isOwned = DataManager.Instance.FindSoulSpot(Id, out var record);
        // A spot without a record takes its figures from level 1 but passes 0 as its level, which
        // tells it apart from an owned spot of level 1.
        var level = LvMst = MasterUtil.GetSoulSpotLvMst(Id, isOwned ? record.Lv : 1);
        SetInfo(isOwned ? level.LV : 0,
            new(record.LastRetrieveTime, level.ACCUMULATE, level.ACCUMU_SEC, level.CAPACITY));
    }

    public void InfoActive(bool active) => infoUI.Owner.Active = active;

    public void PlayDiscoveryEffect() => Show(SpotEffectTrigger.Discovery, (uint)SeId.Release);

    public void PlayLevelupEffect() => Show(SpotEffectTrigger.Levelup, (uint)SeId.Release);

    /// <summary>The souls gather, and fly into the header.</summary>
    public void PlayGetEffect(Action cameraCallback, Action counted)
    {
        Show(SpotEffectTrigger.Get, UISoundIDs.AreaMapHarvest);
        // The flight waits GatherTime, 1.3, for the gathering effect, and both callbacks are
        // handed on to it. Owned by the spot, the delay is tied to this entity.
        Tweens.After(GatherTime, () => spotGet.PlayGetEffect(SoulType, Transform.Position, cameraCallback, counted))
            .OwnedBy(this);
    }

    /// <summary>
    /// Blocks lie in groups of three per colour, counted from Empty. For colour index 1, Empty
    /// gives 1 * 3 + 0 = 3 and a state one above it gives 4; Closed is held at 0 and shares the
    /// block of Empty. The index must be set before the base call, which builds the quad from it.
    /// </summary>
    public override void ApplyShape()
    {
        // A blue spot is only a glimmer until it is found.
        useBlockIndex = state == State.Closed && SoulType == SoulType.SoulTypeBlue
            ? NoBlock
            : SoulType.Index() * BlocksOfAKind + Math.Max(state - State.Empty, 0);
        base.ApplyShape();
        infoUI.SetHarvestIcon(state >= State.Charging);
        infoUI.SetFullText(state == State.Full);
        spot.IfExists?.Play();
        Kick((int)(state == State.Closed ? SpotEffectTrigger.NotFound : SpotEffectTrigger.Found));
        // A closed spot has had its NotFound trigger and stops here; a found one gets a second
        // trigger for how full it is.
        if (state == State.Closed) return;
        Kick((int)(state switch
        {
            State.Empty => SpotEffectTrigger.SupplementFadeout,
            State.Charging => SpotEffectTrigger.Charge,
            _ => SpotEffectTrigger.Full,
        }));
    }

    void Show(SpotEffectTrigger trigger, uint sound)
    {
        Kick((int)trigger);
        GameSound.PlaySe(sound);
    }
}

/// <summary>The balloon over a spot that holds souls.</summary>
public sealed class SoulSpotInfoUI : MapButton
{
    [Authored("blue and red, in the balloon")] ChangeSpriteImage icon;
    [Authored] SceneObject maxText;

    public void Init(SoulType soulType) => icon.SetImageSprite(soulType.Index());

    /// <summary>
    /// Switches the icon's parent, so the whole balloon comes and goes and not just the picture in
    /// it.
    /// </summary>
    public void SetHarvestIcon(bool active) => icon.Owner.Parent!.Active = active;

    public void SetFullText(bool active) => maxText.Active = active;
}
