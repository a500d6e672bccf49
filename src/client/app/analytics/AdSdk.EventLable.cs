namespace Tessary;

public partial class AdSdk
{
    /// <param name="name">What the service calls the event or the value.</param>
    /// <param name="value">The names of the event's properties.</param>
    /// <param name="checkOnce">Told once a run.</param>
    sealed class EventLable(string name, string[]? value = null, bool checkOnce = false)
    {
        public readonly string name = name;
        public readonly string[] value = value ?? [];
        public readonly bool checkOnce = checkOnce;
    }
}
