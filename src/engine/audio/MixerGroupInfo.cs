namespace Vantrel.Audio;

/// <summary>A group of a mixer as content describes it.</summary>
[AuthoredRecord]
public sealed class MixerGroupInfo
{
    public string Name = "";
    public string Parent = "";
    public bool Reverb;
}
