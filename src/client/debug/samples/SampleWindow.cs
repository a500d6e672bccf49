namespace Tessary.UI.Sample;

/// <summary>Buttons to the sample page, the sample dialog and the show of a new rank.</summary>
public class SampleWindow : Component
{
    [Authored("copied")] SceneObject dialogTemplate;
    [Authored] UIProxyButton pageButton, dialogButton, rankButton;

    protected override void OnStart()
    {
        pageButton.SetClickCallback(static () => UISamplePage.CreateInstance()!.Setup(null));
        dialogButton.SetClickCallback(OpenDialog);
        rankButton.SetClickCallback(static () => CommonUIManager.Instance.StartRankUpEffect(1, null));
    }

    void OpenDialog()
    {
        var dialog = UISampleDialog.CreateInstance(dialogTemplate);
        dialog.Owner.Active = true;
        dialog.EnterModal(LayerTypes.High, null);
    }
}
