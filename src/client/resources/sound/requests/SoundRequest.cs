namespace Ovrane.Sound;

/// <summary>A bank: sounds that are registered together, each under a number of its own.</summary>
public sealed class SoundRequest : IEnumerable<Element>
{
    readonly List<Element> elements = [];
    readonly Dictionary<uint, Element> byNumber = [];

    public SoundRequest(uint crc32, string name, IEnumerable<Element> elements)
    {
        Crc32 = crc32;
        Name = name;
        AddElements(elements);
    }

    public uint HandleID { get; } = SoundManager.GetNewSoundId();

    /// <summary>The owner's code and name for it.</summary>
    public uint Crc32 { get; }
    public string Name { get; }

    /// <summary>Its sounds can play: it is registered, and all that it was told to wait for has come.</summary>
    public bool IsReady => IsRegistered && AwaitedLoads == 0;

    internal bool IsRegistered { get; set; }

    internal int AwaitedLoads { get; set; }

    /// <summary>Has to be registered again afterwards. Sounds whose number is taken are left out.</summary>
    public void AddElements(IEnumerable<Element> added)
    {
        foreach (var element in added)
        {
            if (!byNumber.TryAdd(element.ReqNo, element)) continue;
            elements.Add(element);
            IsRegistered = false;
        }
    }

    public Element? GetElement(uint reqNo) => byNumber.GetValueOrDefault(reqNo);

    public IEnumerator<Element> GetEnumerator() => elements.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
