/*
 * Lists the materials to be sold in a single text field.
 */
namespace Tessary.Data;

public struct OpeItemSell
{
    public string ItemMaterialInfo;
}
