/*
 * Compares two units side by side and answers through the callback. Yes answers true and leaves
 * the page open; Cancel takes the same way as the back button, which closes the page and then
 * answers false.
 */
namespace Tessary.UI.Unit;

/// <summary>Shows who is in a place and who would replace them, and asks.</summary>
public sealed class UIUnitConfirmPage : QuestRoadPage<UIUnitConfirmPage>
{
    /// <summary>After a yes the page stays until the caller removes it.</summary>
    public delegate void ConfirmCallback(bool sure);

    [Authored] UIRect NewUnitRect;
    [Authored] UIUnitPanel currentUnitPanel;
    [Authored] UIProxyButton OkButton;
    [Authored] UIProxyButton CancelButton;

    UIUnitPanel newUnitPanel;
    ConfirmCallback callback;

    public void StartQuery(UIUnitData currentUnit, UIUnitData newUnit, int arkID, ConfirmCallback callback)
    {
        this.callback = callback;
        Init();
        // Both panels get the same ark, so any difference between them comes from the units.
        currentUnitPanel.SetUnit(currentUnit, arkID);
        newUnitPanel.SetUnit(newUnit, arkID);
        UIPageManager.Instance.AddPage(this, default(PageContext));
        Show(true);
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        callback(false);
    }

    protected override void OnInit()
    {
        base.OnInit();
        // The callback field is read at the click, so buttons bound once here serve each later
        // query.
        OkButton.SetClickCallback(() => callback(true));
        CancelButton.SetClickCallback(() => HideByBackButton(default));
        // Only one panel is authored and the other is its copy, so StartQuery has to call Init
        // before it fills newUnitPanel.
        newUnitPanel = SceneObject.Copy(currentUnitPanel, NewUnitRect);
        currentUnitPanel.SetFrameColor(true);
        newUnitPanel.SetFrameColor(false);
    }
}
