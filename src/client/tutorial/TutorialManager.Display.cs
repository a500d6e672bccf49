/*
 * Loads the templates for tips and guide, and takes one lesson at a time from request to closing.
 * LoadAsset comes first, then IsDone is asked until it is true, which also makes the guide that
 * the focus methods need. ShowTutorialDialog only notes the request, quiets the sound and asks for
 * the pictures. UpdatePendingDialog counts the delay down and opens the dialog, and
 * OnCloseTutorialDialog restores the sound and reports to the caller.
 */
using Tessary.Resources;
using static Tessary.UI.ButtonFocusGuide;

namespace Tessary.UI;

/// <summary>What lessons put on the screen: tips, and the guide that points at a button.</summary>
public sealed partial class TutorialManager
{
    const string assetGroupName = "tutorialManager", Archive = "ui", SortingLayer = "Cover";
    const string TipsTemplate = "TipsDialog", GuideTemplate = "ButtonFocusGuide";
    const int DuckOwner = 1;
    /// <summary>Seconds that a dialog waits for its pictures, and then opens without.</summary>
    const float Patience = 3;

    static readonly string[] loadAssetNames = [TipsTemplate, GuideTemplate];

    AssetBundleLoadAssetContainerOperation? operationGroup;
    /// <summary>
    /// Null until IsDone has made it and again after ReleaseAsset; the focus methods use it
    /// unchecked.
    /// </summary>
    ButtonFocusGuide? buttonFocusGuide;
    UITipsDialog? tipsInstance;
    /// <summary>
    /// Set back to 0 on closing, which also tells late pictures that their lesson is over.
    /// </summary>
    int currentTutorID;
    Action<int>? currentTutorCallback;
    /// <summary>Held until the lesson is over, so that a dialog opens with its picture.</summary>
    readonly List<Sprite> pictures = [];
    /// <summary>
    /// Requests still unanswered, whether or not they will bring a picture.
    /// </summary>
    int missingPictures;
    float tutorDelay;
    bool shouldBeShowPopup, tipsShouldBeDestroy;

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    public void LoadAsset()
    {
        Groups.AddArray(assetGroupName, Archive, loadAssetNames, typeof(SceneObject));
        operationGroup = Groups.LoadGroupAsync(assetGroupName);
    }

    /// <summary>The templates have come, and the guide stands ready.</summary>
    public bool IsDone()
    {
        // Also false when nothing was loaded or the group has been released, as the operation is
        // null then.
        if (operationGroup is not { IsDone: true }) return false;
        if (buttonFocusGuide == null) CreateInitialInstance();
        return true;
    }

    public void ReleaseAsset()
    {
        if (buttonFocusGuide != null) Destroy(buttonFocusGuide.Owner);
        if (operationGroup is not null) Groups.RemoveGroup(assetGroupName);
        // With both fields null, a new LoadAsset followed by IsDone builds a fresh guide.
        buttonFocusGuide = null;
        operationGroup = null;
    }

    /// <param name="callback">Gets the id when the player has closed the tips; at once when there are none.</param>
    /// <param name="pauseSe">Sounds stand still meanwhile.</param>
    public void ShowTutorialDialog(
        int tutorialID, float delaySec, Action<int>? callback, bool pauseSe, bool shouldBeDestroy)
    {
        // An unknown lesson shows by a row whose id differs. It is reported before any state or
        // sound is touched, so there is nothing to undo.
        if (MasterUtil.GetTutorialMst(tutorialID).TUTORIAL_ID != tutorialID)
        {
            callback?.Invoke(tutorialID);
            return;
        }
        currentTutorID = tutorialID;
        currentTutorCallback = callback;
        tipsShouldBeDestroy = shouldBeDestroy;
        if (pauseSe) GameSound.Pause(true, seOnly: true);
        GameSound.DuckInBgm(DuckOwner);
        var pages = PagesOf(tutorialID);
        tutorDelay = delaySec;
        shouldBeShowPopup = true;
        // Set before the requests go out, so that an answer that comes at once is counted too.
        missingPictures = pages.Length;
        foreach (var page in pages)
        {
            UIPageManager.Instance.LoadIcon(IconCollectionType.tips, page, 0, (_, sprite, _, _) =>
            {
                // An answer for a lesson that has closed or been replaced must not lower the count
                // of the present one.
                if (currentTutorID != tutorialID) return;
                // Counted before the sprite is checked, so a picture that failed does not hold the
                // dialog back.
                missingPictures--;
                if (sprite != null) pictures.Add(sprite);
            });
        }
    }

    /// <summary>False while its pictures are still on their way.</summary>
    public bool IsDialogOpen => tipsInstance != null;

    public void DestroyTutorialDialog()
    {
        if (tipsInstance != null) Destroy(tipsInstance.Owner);
        tipsInstance = null;
    }

    /// <summary>False while no such button is on the screen.</summary>
    public bool FocusButton(string findObjName, ButtonParam btnParam, FocusParam fcsParam, ArrowParam? arwParam) =>
        buttonFocusGuide!.FocusButton(findObjName, btnParam, fcsParam, arwParam);

    public bool FocusButton(SceneObject targetObj, ButtonParam btnParam, FocusParam fcsParam, ArrowParam? arwParam) =>
        buttonFocusGuide!.FocusButton(targetObj, btnParam, fcsParam, arwParam);

    /// <summary>Lets the click through that the guide has held back.</summary>
    public void FocusCallAndClose()
    {
        buttonFocusGuide!.ForceClickFocusButton();
        CloseFocus();
    }

    public void CloseFocus() => buttonFocusGuide!.Close();

    void CreateInitialInstance()
    {
        var common = CommonUIManager.Instance;
        buttonFocusGuide = CreateInstance<ButtonFocusGuide>(GuideTemplate, common.CoverLayer);
        buttonFocusGuide.Transform.SetAsLastSibling();
        var canvas = buttonFocusGuide.Owner.Need<Canvas>("");
        canvas.Camera = common.CommonCanvas.Camera;
        canvas.SortingLayerName = SortingLayer;
        // Starts closed, and shows only once a button is focused.
        buttonFocusGuide.Close();
    }

    /// <summary>
    /// Needs the finished load operation, as the asset is taken from it without a check.
    /// </summary>
    T CreateInstance<T>(string assetName, Transform? parent) where T : Component =>
        operationGroup!.GetAsset<SceneObject>(Archive, assetName)!.Copy(parent).Need<T>("");

    /// <summary>
    /// Has to be called every frame while a dialog is pending, since it takes the frame's time off
    /// the delay.
    /// </summary>
    void UpdatePendingDialog()
    {
        if (!shouldBeShowPopup) return;
        Veil.Keep();
        tutorDelay -= Time.Delta;
        // The delay runs on below zero while pictures are missing. With a delay of 0.5 the dialog
        // opens after 0.5 seconds if all have answered, as soon as the last one does after that,
        // or after 3.5 seconds at the latest.
        if (tutorDelay > (missingPictures > 0 ? -Patience : 0)) return;
        // Cleared first, so that one request opens one dialog.
        shouldBeShowPopup = false;
        ShowDialog();
    }

    void ShowDialog()
    {
        var row = MasterUtil.GetTutorialMst(currentTutorID);
        var texts = MasterUtil.GetTutorialMstAccessor();
        tipsInstance = CreateInstance<UITipsDialog>(TipsTemplate, null);
        tipsInstance.OutlastsScene = true;
        if (GetTutorialType(currentTutorID) == TutorialKind.BattleScript) tipsInstance.Deafness = 0.5f;
        tipsInstance.EnterModal(row.NAMEValue(texts) ?? "", PagesOf(currentTutorID), tipsShouldBeDestroy,
            OnCloseTutorialDialog);
    }

    /// <summary>
    /// A lesson without pictures gives an empty array, so its dialog waits for the delay alone.
    /// </summary>
    static int[] PagesOf(int tutorialID) => CommonUtil.SplitParamString(
        MasterUtil.GetTutorialMst(tutorialID).IMG_INFOValue(), UtilityConst.Connma)
        ?? [];

    void OnCloseTutorialDialog()
    {
        // The request is copied and cleared, and the sound restored, before the callback runs. The
        // callback may then ask for the next lesson without having its id wiped or its ducking
        // undone here.
        var id = currentTutorID;
        var callback = currentTutorCallback;
        currentTutorID = 0;
        currentTutorCallback = null;
        GameSound.Pause(false, seOnly: true);
        GameSound.DuckOutBgm(DuckOwner);
        callback?.Invoke(id);
    }
}
