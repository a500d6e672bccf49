namespace Tessary;

/// <summary>How long the screen takes to go dark before a scene change and to come back after it, in seconds.</summary>
public record struct FaderParam(float fadeOutDuration, float fadeInDuration)
{
    public void Init() => this = new(1, 1);
}
