namespace Tessary.Battle.UI;

/// <summary>Calls out the name of a skill.</summary>
public class SkillHeadLine : Component
{
    [Authored] Label skillNameLabel;
    [Authored("for the player's side, for the others")] ChangeSpriteImage strip;
    [Authored("who uses it")] DoerFace by;
    [Authored] CanvasGroup canvasGroup;
    [Authored("brings the alpha up, and calls EndAnimeEvent")] ClipPlayer anime;

    bool isBosses;

    public void Init() => EndAnimeEvent();

    /// <summary>A boss's concerns everybody: it isn't cut short by others.</summary>
    public void Draw(string skillName, BattleUnit? user = null, Sprite? face = null)
    {
        var isByBoss = user is { Exists: true } && user.IsBoss();
        if (isBosses && !isByBoss) return;
        (Owner.Active, isBosses) = (true, isByBoss);
        strip.SetImageSprite(user is { Exists: true, IsPlayers: false } ? 1 : 0);
        by.Show(face, user);
        skillNameLabel.SetFitted(HudUtil.OneLine(skillName));
        anime.Replay();
    }

    public void EndAnimeEvent()
    {
        canvasGroup.Alpha = 0;
        anime.Stop();
        Owner.Active = isBosses = false;
    }
}
