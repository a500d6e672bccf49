namespace Tessary.UI;

/// <summary>Takes the place of a list that has nothing to show.</summary>
public class UIListEmptyPlate : UIBase
{
    [Authored(Optional = true)] public Image? ListEmptyPlate;
    [Authored(Optional = true)] public Label? Message;

    public void SetUp(int messageID) => Message.IfExists?.Text = Wording.Of(messageID);
}
