/*
 * Links each ActionType to an animation of anime. OnCreated turns actionIdNames into actionIds,
 * which the enum's values index, so it has to run before the other methods can name an animation.
 * startAnime plays Disabled in place of any action while the button isn't interactable, and its
 * false result lets callers fall back on something else.
 */
namespace Tessary.UI;

public partial class FlipButton
{
    /// <summary>
    /// The values are indexes into actionIds and follow the order of actionIdNames. A new action
    /// needs its name at the same position and a larger ButtonActionNum.
    /// </summary>
    public enum ActionType
    {
        Normal = 0,
        Click = 1,
        Highlight = 2,
        Online = 3,
        Offline = 4,
        FadeIn = 5,
        FadeOut = 6,
        Flash = 7,
        FlashRestore = 8,
        GetItem = 9,
        Selected = 10,
        Disabled = 11,
    }

    const int ButtonActionNum = 12;

    [Authored("the own object's without one", Optional = true)] UISelectableAnimation? anime;

    [Authored("the animation of each action")]
    string[] actionIdNames =
    [
        "Normal", "Click", "Highlight", "Online", "Offline", "FadeIn", "FadeOut", "Flash", "FlashRestore", "GetItem",
        "Selected", "Disabled",
    ];

    readonly uint[] actionIds = new uint[ButtonActionNum];

    public bool IsAnimPlaying => anime != null && anime.IsPlaying;

    public void stopAnime(ActionType action) => anime.IfExists?.StopAnime(actionIds[(int)action]);

    /// <summary>A button that can't be pressed always shows that.</summary>
    bool startAnime(ActionType action, Action? endCallback = null) =>
        anime != null && anime.StartAnime(actionIds[(int)(IsInteractable ? action : ActionType.Disabled)], endCallback);

    void StartSelected()
    {
        if (!startAnime(ActionType.Selected)) startAnime(ActionType.Highlight);
    }

    /// <summary>
    /// Runs when the click animation ends, or straight from Click if none could start.
    /// </summary>
    void OnEndClickAnime()
    {
        if (toggle && isOn) StartSelected();
        else startAnime(ActionType.Normal);
    }

    void StopAll()
    {
        if (anime == null) return;
        foreach (var id in actionIds) anime.StopAnime(id);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (anime == null) anime = Get<UISelectableAnimation>();
        // Authored names may differ in number: with 10 names the last two IDs stay 0, and names
        // after the twelfth are ignored.
        for (var i = 0; i < Math.Min(actionIdNames.Length, ButtonActionNum); i++)
            actionIds[i] = UISelectableAnimation.GetID(actionIdNames[i]);
        if (!IsInteractable) startAnime(ActionType.Disabled);
    }
}
