namespace Tessary.UI;

public partial class UIFilterDialogBase
{
    /// <summary>The chosen toggles of each group; a group with none chosen doesn't filter.</summary>
    public class FilterParameter
    {
        public List<bool[]> Patterns = [];
    }
}
