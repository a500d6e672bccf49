using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vantrel.Audio;

/// <summary>Plays what the mixer mixes on the system's loudspeakers.</summary>
public sealed unsafe class SoundDevice : IDisposable
{
    static readonly float[] samples = new float[4096];

    readonly SDL_AudioStream* stream;

    SoundDevice(SDL_AudioStream* stream) => this.stream = stream;

    /// <summary>None, with a line in the log, when there is no device: the game goes on without sound.</summary>
    public static SoundDevice? Open()
    {
        // Asked for a sound card that isn't there, ALSA fills the console.
        if (OperatingSystem.IsLinux() && !Directory.Exists("/dev/snd"))
            SDL_SetHint(SDL_HINT_AUDIO_DRIVER, "pipewire,pulseaudio"u8);
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundMixer.Rate };
        var stream = SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)
            ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Feed, 0)
            : null;
        if (stream is null)
        {
            Log.Warn($"No sound: {SDL_GetError()}");
            return null;
        }
        SoundMixer.HasDevice = true;
        SDL_ResumeAudioStreamDevice(stream);
        return new SoundDevice(stream);
    }

    public void Dispose()
    {
        SDL_DestroyAudioStream(stream);
        SoundMixer.HasDevice = false;
    }

    /// <summary>On the device's thread.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint state, SDL_AudioStream* stream, int needed, int total)
    {
        for (var left = needed / sizeof(float); left > 0; left -= samples.Length)
        {
            var part = samples.AsSpan(0, Math.Min(left, samples.Length));
            SoundMixer.Mix(part);
            fixed (float* data = part) SDL_PutAudioStreamData(stream, (nint)data, part.Length * sizeof(float));
        }
    }
}
