namespace Vantrel.Skeletal;

/// <summary>Which pictures the slots hold, by slot and the picture's name.</summary>
public sealed class Skin(string name)
{
    readonly Dictionary<(int Slot, string Name), Attachment> attachments = [];

    public string Name { get; } = name;

    public IEnumerable<Attachment> Attachments => attachments.Values;

    public Attachment? Find(int slot, string attachment) => attachments.GetValueOrDefault((slot, attachment));

    internal void Add(int slot, Attachment attachment) => attachments[(slot, attachment.Name)] = attachment;
}
