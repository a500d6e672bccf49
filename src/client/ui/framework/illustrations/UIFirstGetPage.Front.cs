/*
 * Prepares and reveals what surrounds the illustration. While the page loads, SetLightAnimSkeletal
 * and SetupFrontUI hide and fill the parts, and isSetup tells the loading state that the name has
 * been answered. FrontShow then starts the lights, and after a delay TextUIShow brings in the
 * words and lets the player touch. The rarity in rare picks animations, delay and sound, so it
 * must be set before any of this runs.
 */
using Vantrel.Skeletal;

namespace Tessary.UI.Common;

/// <summary>What lies around the illustration: lights, rarity, name and words.</summary>
public partial class UIFirstGetPage
{
    /// <summary>
    /// GetRare casts the RARE column of the ark table to this, so the numbers must match the table.
    /// A value without a name here is treated as R by the switches.
    /// </summary>
    enum ArkRare
    {
        ArkRareR = 1,
        ArkRareSr = 2,
        ArkRareSsr = 3,
    }

    enum GachaSeId : uint
    {
        Unit = 100800,
        ArkR = 100810,
        ArkSR = 100820,
        ArkSSR = 100830,
    }

    const string VoiceTagName = "gacha";
    const float TextUiFadeTime = 0.5f;
    /// <summary>
    /// Seconds from FrontShow to the words. With the fade of 0.5, a touch counts about 1.5 seconds
    /// after the start for a unit and 3 for an SSR ark.
    /// </summary>
    const float TextUiDelayTimeUnit = 1, TextUiDelayTimeArkSSR = 2.5f, TextUiDelayTimeArkSR = 2.2f,
        TextUiDelayTimeArkR = 1.8f;

    [Authored] SkeletonGraphic backLightSkeletal, upLightSkeletal;
    [Authored("for arks")] SkeletonGraphic raritySkeletal;
    [Authored("of the rarity")] SkeletalAnimationController raritySkeletalAnimCtrl;
    [Authored("under the words")] SkeletonGraphic lineSkeletal;
    [Authored("name and words")] CanvasGroup uiCanvasGroup;
    [Authored] Image nameImage;
    [Authored("what the unit says")] Label detailText;

    ArkRare rare;

    /// <summary>As the animations are named.</summary>
    string RareName => rare switch { ArkRare.ArkRareSsr => "ssr", ArkRare.ArkRareSr => "sr", _ => "r" };

    /// <summary>Units shine like the rarest arks.</summary>
    ArkRare GetRare() => type switch
    {
        CmnItemType.CmnItemTypeUnitDress => ArkRare.ArkRareSsr,
        CmnItemType.CmnItemTypeArk => (ArkRare)MasterUtil.GetArkMst(targetId).RARE,
        _ => ArkRare.ArkRareR,
    };

    void SetLightAnimSkeletal()
    {
        // Stays hidden until FrontShow, though its loop is already set.
        backLightSkeletal.Owner.Active = false;
        backLightSkeletal.Figure.Play($"anim_gacha_result_{RareName}", loop: true);
        upLightSkeletal.Figure.Play($"anim_gacha_result_{RareName}_up_out", loop: false);
    }

    void SetRarityAnimSkeletal() => raritySkeletalAnimCtrl.Play($"anim_gacha_result_{RareName}_text", loop: true);

    void SetupFrontUI()
    {
        // Reset before the name is requested, so that the answer's true isn't overwritten.
        isSetup = false;
        playVoiceHandle = 0;
        upLightSkeletal.Owner.Active = raritySkeletal.Owner.Active = lineSkeletal.Owner.Active = false;
        uiCanvasGroup.Alpha = 0;
        nameImage.Owner.Active = false;
        detailText.Text = "";
        if (IsUnit)
        {
            LoadName(IconCollectionType.unitdressNameText, MasterUtil.GetCharacterMst(CharacterId).SERIAL_NUM);
            detailText.Text = FindWords();
        }
        else if (type == CmnItemType.CmnItemTypeArk)
        {
            SetRarityAnimSkeletal();
            // Leaves isSetup false; ShowName sets it when the answer comes.
            LoadName(IconCollectionType.arkNameText, MasterUtil.GetArkMst(targetId).SERIAL_NUM);
        }
        else isSetup = true;
    }

    string FindWords()
    {
        // The first voice with the tag wins; without one, or without a text, the label stays
        // empty.
        foreach (var voice in MasterUtil.GetUnitDressVoiceMstList(targetId))
            if (voice.VOICE_TAGValue() == VoiceTagName) return voice.SERIFValue() ?? "";
        return "";
    }

    void LoadName(IconCollectionType kind, int number)
    {
        // Remembers what the name was asked for. An answer that comes after the page has been
        // opened for another item would otherwise show the wrong name and end the new wait too
        // early.
        var wanted = (type, targetId);
        UIPageManager.Instance.LoadIcon(kind, number, 0, (_, sprite, material, pivot) =>
        {
            if (this != null && wanted == (type, targetId)) ShowName(sprite, material, pivot);
        });
    }

    void ShowName(Sprite? sprite, Material? material, Vector2 pivot)
    {
        // Set even when no picture came, so a missing name doesn't hold the page up until the time
        // limit.
        isSetup = true;
        if (sprite == null || material == null) return;
        nameImage.Sprite = sprite;
        nameImage.Material = material;
        nameImage.Owner.Active = true;
        // Needs the new sprite in place, since the size is taken from it.
        nameImage.SetNativeSize();
        nameImage.Owner.Rect.Pivot = pivot;
    }

    void FrontShow()
    {
        backLightSkeletal.Owner.Active = true;
        Restart(upLightSkeletal);
        raritySkeletal.Owner.Active = !IsUnit;
        var delay = IsUnit ? TextUiDelayTimeUnit : rare switch
        {
            ArkRare.ArkRareSsr => TextUiDelayTimeArkSSR,
            ArkRare.ArkRareSr => TextUiDelayTimeArkSR,
            _ => TextUiDelayTimeArkR,
        };
        Tweens.After(delay, TextUIShow).OwnedBy(this);
    }

    /// <summary>
    /// Units have a sound of their own, although GetRare rates them SSR.
    /// </summary>
    void PlaySe() => GameSound.PlaySe((uint)(IsUnit ? GachaSeId.Unit : rare switch
    {
        ArkRare.ArkRareSsr => GachaSeId.ArkSSR,
        ArkRare.ArkRareSr => GachaSeId.ArkSR,
        _ => GachaSeId.ArkR,
    }));

    void TextUIShow()
    {
        Restart(lineSkeletal);
        // The button was switched off in EnterModal; only the end of this fade switches it on.
        uiCanvasGroup.FadeTo(1, TextUiFadeTime).Unscaled().OnComplete(() => touchButton.Enabled = true);
        // For arks the handle stays 0, which tells the touch callback that there is no voice to
        // fade.
        if (IsUnit && targetId > 0) playVoiceHandle = GameSound.PlayVoiceTag(targetId, VoiceTag.gacha);
    }

    static void Restart(SkeletonGraphic figure)
    {
        figure.Owner.Active = true;
        // The animation may have been set while the page was loading, so it is rewound to begin
        // when it is seen.
        if (figure.Figure.Tracks?[0] is { } entry) entry.Time = 0;
    }
}
