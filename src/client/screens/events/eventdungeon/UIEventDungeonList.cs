/*
 * Fills the event page, switches it between open and sealed dungeons, and plays an event's own
 * music. Setup reads the rows once through EventSchedules and hands them to the item; later
 * switches reuse them. Change fades the canvas out, runs the given action unseen and fades back
 * in, while IsBusy keeps a tap on the sealed button from starting a second switch.
 */
using System.Diagnostics.CodeAnalysis;
using static Tessary.UI.EventDungeon.UIEventDungeonConst;

namespace Tessary.UI.EventDungeon;

/// <summary>The page's list, which shows either what is open or what is sealed, and its music.</summary>
public sealed class UIEventDungeonList : Component
{
    const float FadeOutTime = 0.2f, FadeInTime = 0.3f, MusicFade = 1.5f;

    [Authored] UIEventDungeonItem item;
    [Authored] UIProxyButton sealedBtn;
    [Authored] Label sealedKeyText;
    [Authored("as high as an open quest area")] UIRect questBgSize;
    [Authored("fades between the two displays")] CanvasGroup changeCanvas;
    [Authored("the template of a quest's window")] SceneObject detail;

    UIEventDungeonItem.LayoutParam rows = new([], [], []);
    /// <summary>
    /// The music to return to; null while no event's music has replaced it.
    /// </summary>
    uint? prevBgm;
    bool isChanging;

    public ListType ListDispType { get; private set; }

    public bool IsBusy => isChanging || item.IsAnim;

    public void Setup(UIQuestSelectPage.SelectedCallback callback, Action cycleUpdate, bool isHome)
    {
        sealedBtn.SetClickCallback(OnSealedClick);
        rows = EventSchedules.Read(new()
        {
            selectCallback = callback, cycleUpdate = cycleUpdate, isHome = isHome, questBgSize = questBgSize,
            detail = detail,
        });
        SetSealedKey();
        ListDispType = ListType.Nomal;
        item.Setup(rows, ListDispType, sealedBtn);
        ChangeBgm();
    }

    public bool GetLimitedEventParam(int eventId, [NotNullWhen(true)] out UIEventDungeonItem.Parameter? param)
    {
        param = rows.limitedList.Find(row => row.LimitedEventId == eventId);
        return param is not null;
    }

    /// <param name="callback">While nothing can be seen.</param>
    public void OnBackBtn(Action callback) => Change(ListType.Nomal, callback);

    public void PutBackBgm()
    {
        if (prevBgm is { } music) GameSound.PlayBgm(music, fadeOutTime: MusicFade);
        prevBgm = null;
    }

    /// <summary>Lets go of the banners' pictures. The next <see cref="Setup"/> reads them again.</summary>
    public void PageExit() => this.ReleaseBanners();

    void SetSealedKey() => sealedKeyText.ShowKeys(rows.sealedList, Color.White);

    void OnSealedClick()
    {
        if (!IsBusy) Change(ListType.Sealed, () => item.ChangeListType(ListType.Sealed));
    }

    void Change(ListType type, Action unseen)
    {
        // Changes at once, before the fade, whereas the rows are swapped by unseen. On the way
        // back that swap is left to the caller's action.
        ListDispType = type;
        SetBusy(true);
        changeCanvas.FadeTo(0, FadeOutTime).OnComplete(() =>
        {
            unseen();
            changeCanvas.FadeTo(1, FadeInTime).OnComplete(() => SetBusy(false));
        });
    }

    void SetBusy(bool busy)
    {
        isChanging = busy;
        // Blocks touches on the canvas for both fades, 0.5 seconds in all.
        changeCanvas.BlocksRaycasts = !busy;
    }

    /// <summary>The first row with music of its own has its way.</summary>
    void ChangeBgm()
    {
        // Limited events come before sessions, each in display order. Sealed rows have no say.
        var music = (uint)rows.limitedList.Concat(rows.sessionList).Select(static row => row.SpecialBgm)
            .FirstOrDefault(static music => music != 0);
        if (music == 0) PutBackBgm();
        if (music == 0 || GameSound.IsSameBgm(music)) return;
        // Keeps the first value: if a later Setup goes from one event's music to another's, the
        // music from before both is still remembered.
        prevBgm ??= GameSound.GetCurrentBgmID();
        GameSound.PlayBgm(music, fadeOutTime: MusicFade);
    }
}
