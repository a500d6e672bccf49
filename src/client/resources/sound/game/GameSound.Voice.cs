/*
 * Lets the game play, stop and fade the lines that units speak. The overloads that take text parse
 * it and call the one that takes the enum, which hands over to voicePlayer. That field is null
 * before Initialize and after Destroy; playing then gives 0, and stopping or fading does nothing.
 */
using Ovrane.Sound;

namespace Tessary.Sound;

public static partial class GameSound
{
    /// <returns>0 when the dress has nothing to say.</returns>
    public static uint PlayVoiceTag(int dressId, VoiceTag tag, float volume = 1, float delay = 0,
        SoundComplete? onComplete = null) =>
        voicePlayer?.PlayVoiceTag(dressId, tag, volume, delay, onComplete) ?? 0;

    /// <param name="tag">The name of a <see cref="VoiceTag"/>; another text plays nothing.</param>
    public static uint PlayVoiceTag(int dressId, string tag, float volume = 1, float delay = 0,
        SoundComplete? onComplete = null) =>
        Enum.TryParse<VoiceTag>(tag, out var parsed) ? PlayVoiceTag(dressId, parsed, volume, delay, onComplete) : 0;

    /// <summary>One of several lines for the occasion.</summary>
    public static uint PlayVoiceGroupTag(int dressId, VoiceGroupTag tag, float volume = 1, float delay = 0,
        SoundComplete? onComplete = null) =>
        voicePlayer?.PlayVoiceGroup(dressId, tag, volume, delay, onComplete) ?? 0;

    /// <summary>
    /// The text must match in case and belong to the group enum: "atk" is found, while "atk1" is
    /// only a VoiceTag and gives 0.
    /// </summary>
    public static uint PlayVoiceGroupTag(int dressId, string tag, float volume = 1, float delay = 0,
        SoundComplete? onComplete = null) =>
        Enum.TryParse<VoiceGroupTag>(tag, out var parsed)
            ? PlayVoiceGroupTag(dressId, parsed, volume, delay, onComplete)
            : 0;

    public static uint PlaySceneVoice(int dressId, VoiceTag tag, SoundExpression? expression = null,
        SoundComplete? onComplete = null) =>
        voicePlayer?.PlaySceneVoice(dressId, tag, expression, onComplete) ?? 0;

    public static uint PlaySceneVoice(int dressId, string tag, SoundExpression? expression = null,
        SoundComplete? onComplete = null) =>
        Enum.TryParse<VoiceTag>(tag, out var parsed) ? PlaySceneVoice(dressId, parsed, expression, onComplete) : 0;

    /// <summary>
    /// Skips the lookup by dress: the caller gives the number and the instance id, and number 0
    /// plays nothing.
    /// </summary>
    public static uint PlaySceneVoiceId(uint soundId, uint thisId, SoundExpression? expression = null,
        SoundComplete? onComplete = null) =>
        voicePlayer?.PlayVoice(soundId, thisId, expression, onComplete) ?? 0;

    /// <summary>
    /// A fade of 0 still takes 0.1 seconds, since VoicePlayer raises shorter times.
    /// </summary>
    public static void StopVoice(uint handle, float fadeTime) => voicePlayer?.StopVoice(handle, fadeTime);

    public static void MoveVoiceVol(uint handle, float fadeTime, float volume) =>
        voicePlayer?.MoveVol(handle, fadeTime, volume);

    /// <summary>Number of the line; 0 when the dress has none.</summary>
    public static uint GetSoundID(int dressId, VoiceTag tag) => voicePlayer?.GetSoundId(dressId, tag) ?? 0;
}
