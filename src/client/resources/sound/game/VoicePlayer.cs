/*
 * Builds a lookup from dress to voice lines once, in the constructor, and answers from it
 * afterwards. A play call finds a sound number by tag or group, makes an instance id from dress
 * and tag, and ends in the PlayVoice that asks the GameSoundPlayer. Number 0 stands for no line
 * and is stopped there. Stopping and fading go by the returned handle.
 */
using Ovrane.Sound;

namespace Tessary.Sound;

/// <summary>Finds what a unit in its dress says on an occasion, and plays it.</summary>
public sealed class VoicePlayer
{
    const float ShortestFade = 0.1f;
    /// <summary>
    /// VoiceTag runs from 0 to 34, so for one dress the group ids start above those of the single
    /// tags.
    /// </summary>
    const uint FirstGroupId = 50;

    readonly GameSoundPlayer player;
    readonly Dictionary<int, VoiceInfo> voiceDict = [];

    /// <summary>The lines of one dress, by tag and by group of tags.</summary>
    sealed class VoiceInfo
    {
        /// <summary>
        /// Keyed by the table's text, which GetSoundId matches with the enum member's name;
        /// renaming a member loses its lines.
        /// </summary>
        public readonly Dictionary<string, uint> voiceTag = [];
        public readonly Dictionary<string, List<uint>> voiceTagGroup = [];
    }

    public VoicePlayer(GameSoundPlayer player)
    {
        this.player = player;
        foreach (var dressId in MasterUtil.GetUnitDressVoiceMstUnitDressIds())
        {
            var info = voiceDict[dressId] = new VoiceInfo();
            foreach (var row in MasterUtil.GetUnitDressVoiceMstList(dressId))
            {
                // When a tag occurs twice in a dress the last row wins, while the group lists
                // below keep both lines.
                info.voiceTag[row.VOICE_TAGValue() ?? ""] = (uint)row.SOUND_ID;
                var group = row.VOICE_TAG_GROUPValue() ?? "";
                // A list is made only along with its first line, so a group that is found has at
                // least one to draw.
                if (!info.voiceTagGroup.TryGetValue(group, out var lines)) info.voiceTagGroup[group] = lines = [];
                lines.Add((uint)row.SOUND_ID);
            }
        }
    }

    /// <summary>0 when the dress has no such line.</summary>
    public uint GetSoundId(int dressId, VoiceTag tag) =>
        voiceDict.TryGetValue(dressId, out var info) ? info.voiceTag.GetValueOrDefault(tag.ToString()) : 0;

    /// <summary>One line of the group by chance. 0 when the dress has none.</summary>
    public uint GetSoundId(int dressId, VoiceGroupTag tag) =>
        voiceDict.TryGetValue(dressId, out var info) && info.voiceTagGroup.TryGetValue(tag.ToString(), out var lines)
            ? lines[Rng.Range(0, lines.Count)] : 0;

    public uint PlayVoiceTag(int dressId, VoiceTag tag, float volume, float delay, SoundComplete? onComplete) =>
        PlayVoice(GetSoundId(dressId, tag), ThisId(dressId, (uint)tag), volume, delay, onComplete);

    public uint PlayVoiceGroup(int dressId, VoiceGroupTag tag, float volume, float delay, SoundComplete? onComplete) =>
        PlayVoice(GetSoundId(dressId, tag), ThisId(dressId, (uint)tag + FirstGroupId), volume, delay, onComplete);

    public uint PlaySceneVoice(int dressId, VoiceTag tag, SoundExpression? expression, SoundComplete? onComplete) =>
        PlayVoice(GetSoundId(dressId, tag), ThisId(dressId, (uint)tag), expression, onComplete);

    public uint PlayVoice(uint reqNo, uint thisId, float volume, float delay, SoundComplete? onComplete)
    {
        // Full volume without delay needs no expression. Otherwise the gain is capped: volume 1.5
        // with delay 2 gives gain 1 and a delay of 2.
        if (volume >= 1 && delay <= 0) return PlayVoice(reqNo, thisId, null, onComplete);
        var expression = new SoundExpression { VolumeGain = Math.Min(volume, 1) };
        if (delay > 0) expression.DelayTime = delay;
        return PlayVoice(reqNo, thisId, expression, onComplete);
    }

    /// <returns>0 when it can't play.</returns>
    public uint PlayVoice(uint reqNo, uint thisId, SoundExpression? expression, SoundComplete? onComplete)
    {
        if (reqNo == 0) return 0;
        var coord = new Coord(allowLoop: true);
        player.Request(reqNo, thisId, ref coord, expression, onComplete);
        return coord.Handle;
    }

    public void StopVoice(uint handle, float fadeTime) => player.FadeOut(handle, Math.Max(fadeTime, ShortestFade));

    public void MoveVol(uint handle, float fadeTime, float volume) =>
        player.MoveVol(handle, Math.Max(fadeTime, ShortestFade), volume);

    /// <summary>
    /// Dress 10 with the tag damage_s gives 10 * 4 + 3 = 43; with the group damage_s it gives 40 +
    /// 1 + 50 = 91.
    /// </summary>
    static uint ThisId(int dressId, uint tag) => (uint)dressId * 4 + tag;
}
