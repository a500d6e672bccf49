namespace Tessary.Data;

/// <summary>Volumes in percent.</summary>
public struct SoundSetting
{
    const int DefaultVolume = 90;

    public int masterVolume;
    public int bgmVolume;
    public int seVolume;
    public int voiceVolume;

    public SoundSetting() => Init();

    /// <summary>The values came from the stored text or from the define master.</summary>
    public bool IsLoaded { get; set; }

    public void Init()
    {
        masterVolume = bgmVolume = seVolume = voiceVolume = DefaultVolume;
        IsLoaded = false;
    }

    /// <param name="value">In steps of ten percent.</param>
    public void SetDefineMstValue(int value)
    {
        IsLoaded = true;
        bgmVolume = seVolume = voiceVolume = value * 10;
    }

    public void ParseString(string? text)
    {
        Init();
        IsLoaded = !string.IsNullOrEmpty(text);
        foreach (var piece in (text ?? "").Split('-'))
        {
            if (piece.Split(':') is not [var key, var value, ..]
                || !int.TryParse(value, CultureInfo.InvariantCulture, out var volume))
                continue;
            volume = Math.Min(volume, 100);
            switch (key)
            {
                case "0": masterVolume = volume; break;
                case "1": bgmVolume = volume; break;
                case "2": seVolume = volume; break;
                case "3": voiceVolume = volume; break;
            }
        }
    }

    public readonly string GetString() => $"0:{masterVolume}-1:{bgmVolume}-2:{seVolume}-3:{voiceVolume}";
}
