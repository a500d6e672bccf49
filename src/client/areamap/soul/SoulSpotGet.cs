/*
 * Picks the effect, scale, end points and header counter for a flight of souls and leaves the
 * flying to Fly of the base class. The map's flight ends at the header's soul icon and passes on
 * both callbacks; the list's flight goes between two transforms and has none.
 */
using Tessary.UI.AreaMap;

namespace Tessary.AreaMap;

/// <summary>Harvested souls on their way: from a spot to the header, or within the list.</summary>
public sealed class SoulSpotGet : HarvestFlight
{
    const float ListScale = 300;

    [Authored("templates, blue and red")] SceneObject[] getEffects = [];

    public void PlayGetEffect(SoulType type, Vector3 pos, Action cameraCallback, Action counted) =>
        Fly(getEffects[type.Index()], MapScale, OnScreen(pos), Header!.GetSoulIconPos((int)type), MapFlightTime,
            CountOf(type), cameraCallback, counted);

    public void PlayListGetEffect(SoulType type, Transform from, Transform to, float duration)
    {
        var page = Owner.GetAbove<Canvas>()!.Camera!;
        // The target is seen by the page's camera, so its position goes to the screen and from
        // there into the cover camera's world; the start stays a screen point.
        var cover = CommonUIManager.Instance.GetCoverCamera()!;
        Fly(getEffects[type.Index()], ListScale, page.WorldToScreen(from.Position).AsVector2(),
            cover.ScreenToWorld(page.WorldToScreen(to.Position)), duration, CountOf(type));
    }

    static HeaderRenderer.UpdateType CountOf(SoulType type) =>
        type == SoulType.SoulTypeBlue ? HeaderRenderer.UpdateType.BlueSouls : HeaderRenderer.UpdateType.RedSouls;
}
