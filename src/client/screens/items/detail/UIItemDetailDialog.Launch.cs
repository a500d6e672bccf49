/*
 * Decides what the window's decide button offers and carries it out. SetupDecideButton shows and
 * labels the button from Launches; OnDecide picks the page for the same value, or closes the
 * window, and for a book with a bookmark asks first where to begin. The pages open through Launch,
 * which suspends the window, and each page is given Resume as its callback.
 */
namespace Tessary.UI;

/// <summary>Important items open as pages of their own; the window waits for them out of sight.</summary>
public sealed partial class UIItemDetailDialog
{
    const int OpenMusic = 30500315, OpenQuiz = 30500111, OpenLock = 30500318, OpenOther = 30500317;
    const int BookmarkTitle = 30500300, BookmarkQuestion = 30500301, FromStart = 30500302, FromBookmark = 30500303;

    [Authored("asks where a book is to begin")] UITwoButtonDialog twoBtnDialogTemplate;

    /// <summary>
    /// Without the launch flag the item counts as None, whatever its master row says, so that
    /// label, notice icon and action agree.
    /// </summary>
    DetailSystemType Launches => Shows(SHOW_FLAG_ENABLE_LAUNCH_BUTTON) ? facts.detailSystemType : DetailSystemType.None;

    void SetupDecideButton()
    {
        // The button is also needed when closing is disabled: with nothing to launch it gets no
        // label here, and a press reaches Close in OnDecide.
        decideButton.Owner.Active = Launches != DetailSystemType.None || Shows(SHOW_FLAG_DISABLE_CLOSE);
        if (Launches == DetailSystemType.None) return;
        decideButton.se = SeId.Decision;
        decideButton.Owner.Need<Image>("Scale").Color = UIConst.OrangeGradColor;
        decideButton.Owner.Need<Label>("Scale/text_decide").Text = Wording.Of(Launches switch
        {
            DetailSystemType.DetailSystemTypeScore => OpenMusic,
            DetailSystemType.DetailSystemTypeQuiz => OpenQuiz,
            DetailSystemType.DetailSystemTypeUnlock => OpenLock,
            _ => OpenOther,
        });
        decideButtonNoticeIcon.Active =
            Launches == DetailSystemType.DetailSystemTypeScore && ItemUtil.GetNewMusicScoreNum() > 0;
    }

    void OnDecide()
    {
        switch (Launches)
        {
            // If the file is not found, the guard fails and the press falls to the default, which
            // closes the window. The model case below works the same way.
            case DetailSystemType.DetailSystemTypeImg
                when MasterUtil.GetResourceFile(facts.itemParamNum, out var file, out var archive):
                Launch<UIItemImageViewer>(UIPageManager.Page.ImageViewer,
                    page => page.Setup(facts.itemName, archive ?? "", file, Resume));
                break;
            case DetailSystemType.DetailSystemType3d
                when MasterUtil.GetResourceFile(facts.itemParamNum, out var file, out var archive):
                Launch<UIItem3DViewer>(UIPageManager.Page.ModelViewer,
                    page => page.Setup(facts.itemName, archive ?? "", file, Resume));
                break;
            case DetailSystemType.DetailSystemTypeScore:
                decideButtonNoticeIcon.Active = false;
                Launch<UIItemMusicCasePage>(UIPageManager.Page.MusicCase, page => page.Setup(Resume));
                break;
            case DetailSystemType.DetailSystemTypeQuiz:
                Launch<UIItemQuizPage>(UIPageManager.Page.Quiz, page => page.Setup(facts.itemParamNum, Resume));
                break;
            case DetailSystemType.DetailSystemTypeUnlock:
                Launch<UIItemUnlockPage>(UIPageManager.Page.ItemUnlock,
                    page => page.Setup(facts.itemParamNum, Resume));
                break;
            case >= DetailSystemType.DetailSystemTypeBookV and <= DetailSystemType.DetailSystemTypeBookC:
                AskForBookmark();
                break;
            default:
                Close();
                break;
        }
    }

    void AskForBookmark()
    {
        UIItemBookViewer.CheckBookmark(item.itemId, out _, out var pageId);
        // Below 1 there is no place to return to, so the book opens at 0 without a question. A
        // bookmark at 5 brings up the dialog, with 0 and 5 as the choices.
        if (pageId < 1) OpenBook(0);
        else
            UITwoButtonDialog.CreateInstance(twoBtnDialogTemplate).EnterModal(LayerTypes.High,
                Wording.Of(BookmarkTitle), Wording.Of(BookmarkQuestion), Wording.Of(FromStart),
                Wording.Of(FromBookmark), () => OpenBook(0), () => OpenBook(pageId), null);
    }

    void OpenBook(int pageId) => Launch<UIItemBookViewer>(UIPageManager.Page.BookViewer,
        page => page.Setup(facts.detailSystemType, item.itemId, facts.itemParamNum, pageId, Resume));

    void Launch<T>(UIPageManager.Page kind, Action<T> setup) where T : UISingletonPageBase<T>
    {
        // Suspend comes only after the page exists. If none could be made, the window stays as it
        // is, for there would be no page to call Resume.
        if (UISingletonPageBase<T>.CreateInstance() is not { } page) return;
        Suspend();
        var pages = UIPageManager.Instance;
        // The active page is changed only when it is Home; otherwise the new page is set up
        // without touching it.
        if (pages.activePage == UIPageManager.Page.Home) pages.SetActivePage(kind);
        setup(page);
    }
}
