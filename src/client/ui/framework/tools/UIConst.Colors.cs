/*
 * Gives labels and message gradients one shared near-white for ordinary text.
 */
using Vantrel;

namespace Tessary.UI;

public static partial class UIConst
{
    public static readonly Color NormalColor = new Color32(248, 248, 248);
}
