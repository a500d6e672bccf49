/*
 * Shows a skill's name on a strip until the clip calls EndAnimeEvent; Init takes the same way out,
 * so it starts as hidden as it ends.
 */
namespace Tessary.Battle.UI;

/// <summary>Calls out the name of a skill.</summary>
public class SkillHeadLine : Component
{
    [Authored] Label skillNameLabel;
    [Authored("for the player's side, for the others")] ChangeSpriteImage strip;
    [Authored("who uses it")] DoerFace by;
    [Authored] CanvasGroup canvasGroup;
    [Authored("brings the alpha up, and calls EndAnimeEvent")] ClipPlayer anime;

    public void Init() => EndAnimeEvent();

    public void Draw(string skillName, BattleUnit? user = null, Sprite? face = null)
    {
        Owner.Active = true;
        // Only an existing unit of the other side gets sprite 1; without a user it is 0.
        strip.SetImageSprite(user is { Exists: true, IsPlayers: false } ? 1 : 0);
        by.Show(face, user);
        skillNameLabel.SetFitted(HudUtil.OneLine(skillName));
        anime.Replay();
    }

    public void EndAnimeEvent()
    {
        canvasGroup.Alpha = 0;
        anime.Stop();
        Owner.Active = false;
    }
}
