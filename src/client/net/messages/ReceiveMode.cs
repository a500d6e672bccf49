namespace Tessary.Connect;

/// <summary>How a reply table changes the store: it replaces, merges or removes.</summary>
public enum ReceiveMode
{
    Default = 1,
    Update = 2,
    Delete = 3,
}
