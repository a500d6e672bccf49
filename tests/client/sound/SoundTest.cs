using Ovrane.Sound;
using Vantrel.Audio;

namespace Vantrel.Tests.Sound;

/// <summary>
/// A sound system whose output can be read. The sounds of its bank are constant, so that the output tells their level.
/// </summary>
public abstract class SoundTest : GameTest
{
    protected SoundTest()
    {
        ResetVolumes();
        Manager = SoundManager.Create(new SceneObject("game"));
        Manager.RegisterSoundRequest(Bank);
        SoundMixer.Listener = samples =>
        {
            for (var i = 0; i < samples.Length; i += 2) Output.Add(samples[i] * 2);
        };
    }

    protected SoundManager Manager { get; }

    protected SoundRequest Bank { get; } = new(1, "test", []);

    /// <summary>The left side of all that was mixed.</summary>
    protected List<float> Output { get; } = [];

    /// <summary>The player's choices outlast the sound system.</summary>
    internal static void ResetVolumes()
    {
        foreach (var category in Enum.GetValues<SoundCategory>())
        {
            SoundManager.SetCategoryMasterVolume(category, 1, 0);
            SoundManager.SetCategoryVolumeScaler(category, 1, 0);
        }
    }

    protected static AudioClip Tone(float seconds) =>
        new(Enumerable.Repeat((short)(short.MaxValue / 2), (int)(seconds * SoundMixer.Rate)).ToArray(), 1,
            SoundMixer.Rate);

    protected Element Add(uint reqNo, float volume = 1, float seconds = 10, float delay = 0)
    {
        var element = new Element
        {
            ReqNo = reqNo,
            Command = SoundCommand.Play,
            Category = SoundCategory.Se,
            Volume = volume,
            DelayTime = delay,
            AudioClip = Tone(seconds),
            state = Element.State.Loaded,
        };
        Bank.AddElements([element]);
        Manager.RegisterSoundRequest(Bank);
        return element;
    }

    protected uint Play(uint reqNo, SoundExpression? expression = null, SoundComplete? onComplete = null)
    {
        var coord = new Coord(allowLoop: true);
        Manager.Request(Bank, reqNo, 1, ref coord, expression, onComplete);
        return coord.Handle;
    }

    /// <summary>The level after the next frame.</summary>
    protected float Heard()
    {
        Step();
        return MathF.Round(Output[^1], 3);
    }
}
