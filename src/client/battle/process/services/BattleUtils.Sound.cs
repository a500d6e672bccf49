/*
 * Plays the battle's sound effects and voices through GameSound, either at a plain volume or
 * placed in the stereo picture. The methods that play do nothing while SeEnabled is false. Those
 * with a position go through Placed, which takes pan and losses from CalcPosition and folds them
 * into one SoundExpression. PauseSe and StopSe pass straight on and don't look at the switch.
 */
using Ovrane.Sound;

namespace Tessary.Battle.Common;

// Whatever plays answers with the sound's handle, or with 0.
public static partial class BattleUtils
{
    /// <summary>The owner of the sounds that pause with the battle.</summary>
    public const uint PausableThisId = 10;

    public static bool SeEnabled = true;

    /// <summary>
    /// Ids below 1 mean no sound. An owner of 0 becomes 1, so a sound belongs to PausableThisId
    /// only if the caller says so.
    /// </summary>
    public static uint PlaySe(int id, bool allowLoop = false, uint thisId = 0, float volume = 1) =>
        id < 1 || !SeEnabled ? 0 : GameSound.PlaySceneSe((uint)id, thisId == 0 ? 1 : thisId, allowLoop, Gain(volume));

    public static uint PlaySe2(int id, bool allowLoop = false, float volume = 1) => PlaySe(id, allowLoop, 2, volume);

    /// <summary>
    /// Unlike in PlaySe, an owner of 0 becomes PausableThisId here.
    /// </summary>
    public static uint PlaySeWithPosition(
        int id, Vector3 position, Camera? camera, Vector3 basePosition, bool allowLoop = false, uint thisId = 0,
        float maxVolume = 1)
    {
        if (id < 1 || !SeEnabled) return 0;
        var placed = Placed(position, basePosition, camera, maxVolume);
        return GameSound.PlaySceneSe((uint)id, thisId == 0 ? PausableThisId : thisId, allowLoop, placed);
    }

    public static uint PlayVoice(int dressId, VoiceTag tag, float volume = 1) =>
        SeEnabled ? GameSound.PlaySceneVoice(dressId, tag, Gain(volume)) : 0;

    public static uint PlayVoice(int dressId, string tag, float volume = 1) =>
        SeEnabled ? GameSound.PlaySceneVoice(dressId, tag, Gain(volume)) : 0;

    public static uint PlayVoiceWithPosition(
        int dressId, VoiceTag tag, IntVector position, Camera? camera, IntVector basePosition, float maxVolume = 1) =>
        SeEnabled
            ? GameSound.PlaySceneVoice(
                dressId, tag, Placed(position.ToVector3(), basePosition.ToVector3(), camera, maxVolume))
            : 0;

    /// <summary>
    /// The tag is parsed with regard to case, and one that names no VoiceTag plays nothing;
    /// PlayVoice hands its text to GameSound unparsed.
    /// </summary>
    public static uint PlayVoiceWithPosition(
        int dressId, string tag, IntVector position, Camera? camera, IntVector basePosition, float maxVolume = 1) =>
        Enum.TryParse<VoiceTag>(tag, out var parsed)
            ? PlayVoiceWithPosition(dressId, parsed, position, camera, basePosition, maxVolume)
            : 0;

    public static void PauseSe(bool pause) => GameSound.Pause(pause, seOnly: true);

    public static void StopSe(uint handle, float fadeTime) => GameSound.StopSe(handle, fadeTime);

    /// <summary>Where in the stereo picture a sound lies, and how much it loses to the side and to the depth.</summary>
    public static (float Pan, float ViewVolume, float CameraVolume) CalcPosition(
        Vector3 position, Vector3 basePosition, Camera camera)
    {
        // Maps 0 to 1 across the view onto −1 to 1, with 0 in the middle; the sign is kept for the
        // pan's side.
        var x = camera.WorldToViewport(position).X * 2 - 1;
        var aside = MathF.Abs(x);
        // Up to 0.1 from the middle the sound stays centred, and at 0.7 the pan is 0.2. Both
        // branches meet at 0.4 where aside is 1.3, so a moving sound doesn't jump; from 2.5 on it
        // stays at 0.9.
        var pan = aside < 1.3f ? Blend(0, 0.4f, (aside - 0.1f) / 1.2f) : Blend(0.4f, 0.9f, (aside - 1.3f) / 1.2f);
        var viewVolume = Blend(1, 0.7f, (aside - 1.3f) / 1.2f);

        var depth = camera.DistanceTo(position);
        // Positive when the sound lies farther from the camera than the base point does.
        var behind = depth - camera.DistanceTo(basePosition);
        var cameraVolume = behind switch
        {
            <= 0 => Blend(1, 0.4f, (1 - depth) / 5),
            < 10 => Blend(1, 0.5f, behind / 10),
            _ => Blend(0.8f, 0.5f, (behind - 10) / 20),
        };
        return (x < 0 ? -pan : pan, viewVolume, cameraVolume);
    }

    /// <summary>
    /// Null means no change, so a volume above 1 has no effect: the gain can only lower a sound.
    /// </summary>
    static SoundExpression? Gain(float volume) => volume < 1 ? new() { VolumeGain = volume } : null;

    static SoundExpression? Placed(Vector3 position, Vector3 basePosition, Camera? camera, float maxVolume)
    {
        if (camera == null) return Gain(maxVolume);
        var (pan, viewVolume, cameraVolume) = CalcPosition(position, basePosition, camera);
        // The limit caps the depth's volume before the loss to the side is applied: 0.8 with a
        // limit of 0.6 and a side volume of 0.7 gives 0.42.
        return new() { VolumeGain = MathF.Min(cameraVolume, maxVolume) * viewVolume, Pan = pan };
    }

    /// <summary>
    /// The clamp lets CalcPosition pass shares below 0 or above 1, which then hold the end values.
    /// </summary>
    static float Blend(float from, float to, float share) => float.Lerp(from, to, Math.Clamp(share, 0, 1));
}
