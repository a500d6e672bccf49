/*
 * Pairs a key index with a direction as mutable state, which is either duplicated through the copy
 * constructor or overwritten in place by CopyFrom, so that those sharing an instance see the
 * change.
 */
namespace Tessary.UI;

public partial class UISortDialogBase
{
    public enum SortOrder
    {
        Ascending = 0,
        Descending = 1,
    }

    /// <summary>The chosen key of a list and its direction.</summary>
    public class SortParameter(int index = 0, SortOrder order = SortOrder.Ascending)
    {
        public int Index = index;
        public SortOrder Order = order;

        public SortParameter(SortParameter param) : this(param.Index, param.Order) { }

        public void CopyFrom(SortParameter param)
        {
            Index = param.Index;
            Order = param.Order;
        }

        /// <summary>
        /// An overload, not an override: == and calls through object still compare references.
        /// </summary>
        public bool Equals(SortParameter param) => Index == param.Index && Order == param.Order;
    }
}
