/*
 * Holds one array of flags per group, in which true is a chosen toggle. Copies are deep, so a
 * dialog can change its own while the caller's stays put, and the setters report real changes so
 * that needless updates can be skipped. Group and toggle indexes must exist, as they go straight
 * to the arrays.
 */
namespace Tessary.UI;

public partial class UIFilterDialogBase
{
    /// <summary>The chosen toggles of each group; a group with none chosen doesn't filter.</summary>
    public class FilterParameter
    {
        public List<bool[]> Patterns = [];

        public FilterParameter() { }

        /// <summary>Nothing is chosen.</summary>
        public FilterParameter(List<FilterDescriptorGroup> groups) =>
            Patterns = groups.ConvertAll(static group => new bool[group.NumElements]);

        public FilterParameter(FilterParameter param) => CopyFrom(param);

        /// <summary>
        /// Clones the arrays too; a copied list alone would share its flags with the source. A null
        /// group becomes an empty one.
        /// </summary>
        public void CopyFrom(FilterParameter param) =>
            Patterns = param.Patterns.ConvertAll(static pattern => pattern is null ? [] : (bool[])pattern.Clone());

        /// <summary>
        /// Hands out the live array, not a copy: writing to it changes the filter without a report.
        /// </summary>
        public bool[] GetFilterPattern(int group) => Patterns[group];

        public bool GetFilterPattern(int group, int index) => Patterns[group][index];

        /// <summary>True when that changes it.</summary>
        public bool SetFilterPattern(int group, int index, bool enable)
        {
            if (Patterns[group][index] == enable) return false;
            Patterns[group][index] = enable;
            return true;
        }

        /// <summary>True when that changes any.</summary>
        public bool SetFilterPattern(int group, bool[] pattern)
        {
            var isChanged = false;
            // The |= calls the setter even after a change was found, so no flag is left out. The
            // given pattern needs at least as many flags as the group.
            for (var i = 0; i < Patterns[group].Length; i++) isChanged |= SetFilterPattern(group, i, pattern[i]);
            return isChanged;
        }

        public bool HasAnyFiltered(int group) => Patterns[group].AsSpan().Contains(true);

        public bool HasAnyFiltered() => Patterns.Exists(static pattern => pattern.AsSpan().Contains(true));

        /// <summary>
        /// Clears in place: the arrays keep their lengths, and those handed out earlier see it too.
        /// </summary>
        public void Reset() => Patterns.ForEach(static pattern => pattern.AsSpan().Clear());

        /// <summary>The same toggles of the same groups are chosen.</summary>
        public bool Equals(FilterParameter param)
        {
            // Groups are compared in order, and a null group equals nothing, not even another
            // null.
            if (param.Patterns is null || param.Patterns.Count != Patterns.Count) return false;
            for (var i = 0; i < Patterns.Count; i++)
                if (Patterns[i] is null || param.Patterns[i] is null
                    || !Patterns[i].AsSpan().SequenceEqual(param.Patterns[i]))
                    return false;
            return true;
        }
    }
}
