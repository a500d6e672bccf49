using Tessary.Scene;

namespace Tessary.UI.Shop;

/// <summary>
/// Sells something for crystals: the player chooses, confirms, and the server is asked. Its owner calls
/// <see cref="Start"/>, then <see cref="UpdateLogic"/> every frame while it is busy.
/// </summary>
public abstract class CrystalSaleModule
{
    const string Machine = "sale";

    [Authored("the module's own dialog")] SceneObject dialogTemplate;
    [Authored] SceneObject confirmTemplate;

    readonly MiniStateMachines msm = new();
    SceneObject? dialog;
    UICmnConfirmVariableDialog? confirmDialogInstance;

    public bool IsBusy { get; private set; }

    protected static int TotalDia => DataManager.Instance.UserDia.TotalDia;

    /// <summary>The last offer was bought, or the player has left for the crystal page.</summary>
    protected bool IsSettled { get; private set; }

    public void Start()
    {
        IsBusy = true;
        IsSettled = false;
        msm.Run(Machine, SelectFlow());
    }

    public void UpdateLogic()
    {
        msm.Update();
        if (IsBusy && !msm.IsActiveSM(Machine)) Clear();
    }

    /// <summary>Ends the sale where it stands.</summary>
    public void Clear()
    {
        IsBusy = false;
        msm.StopAllStateMachines();
        EngineObject.Destroy(dialog);
        if (confirmDialogInstance != null) EngineObject.Destroy(confirmDialogInstance.Owner);
    }

    protected abstract IEnumerator SelectFlow();

    protected T CreateDialog<T>() where T : UICommonWindow
    {
        dialog = dialogTemplate.Copy();
        return dialog.Get<T>()!;
    }

    /// <summary>The third field of an item's text.</summary>
    protected static int PriceOf(string? cost) => new SimpleItemData(cost).quantity;

    protected IEnumerator Offer(int price, UICmnConfirmVariableDialog.DialogParam question, BaseRequest request) =>
        price <= TotalDia ? DecideFlow(question, request) : PurchaseFlow();

    IEnumerator DecideFlow(UICmnConfirmVariableDialog.DialogParam question, BaseRequest request)
    {
        var ynResult = new Answer<UISimpleDialog.Result>();
        confirmDialogInstance = UICmnConfirmVariableDialog.CreateInstance(confirmTemplate)!;
        confirmDialogInstance.EnterModal(ynResult.Give,
            question with { lButton = Wording.Of(Wording.Cancel), layer = LayerTypes.High });
        yield return ynResult;
        IsSettled = ynResult.Value == UISimpleDialog.Result.Yes;
        if (IsSettled) yield return ServerCall.Send(request);
    }

    /// <summary>The crystals don't suffice: offers their page.</summary>
    IEnumerator PurchaseFlow()
    {
        var isYes = Flows.Await<bool>(static give => CommonUIManager.Instance.OfferCrystalShop(give));
        yield return isYes;
        IsSettled = isYes.Value;
    }
}
