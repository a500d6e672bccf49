namespace Tessary.UI.Data;

/// <summary>An amount of an item, read from a text such as "41:1001:5".</summary>
public class SimpleItemData
{
    public CmnItemType type;
    public int id;
    public int quantity;

    public SimpleItemData(string? str) => Parse(str);

    public void Parse(string? str)
    {
        var numbers = new PackedText(str);
        type = (CmnItemType)numbers.Number(0);
        id = numbers.Number(1);
        quantity = numbers.Number(2);
    }
}
