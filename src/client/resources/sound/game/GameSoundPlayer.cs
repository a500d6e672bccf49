/*
 * Turns rows of the sound master into the elements of one SoundRequest and steers that request
 * through the engine. Playing, stopping, fading and pausing pass straight to SoundManager, with
 * the whole bank, a handle or a key to say what is meant. Elements come from the constructor's
 * rows or later through Add, which also registers the bank with the engine. Clips are loaded
 * singly or by load type, and the clip getters read what the elements hold at that moment.
 */
using Ovrane.Sound;
using Tessary.Master;
using Vantrel.Audio;

namespace Tessary.Sound;

/// <summary>Plays the sounds of one bank, which is made from the master tables.</summary>
public sealed class GameSoundPlayer(uint crc32, string name, IEnumerable<SoundMst> rows)
{
    const string BundleName = "sound";
    /// <summary>
    /// Passed when the caller names no flag, so that a plain Resume hands over the same value as a
    /// plain Pause.
    /// </summary>
    const uint AllOwners = uint.MaxValue;

    /// <summary>
    /// Keys are compared with case; a name that isn't here becomes Se in MakeElement.
    /// </summary>
    static readonly Dictionary<string, SoundCategory> categories = new()
    {
        ["SYSTEM"] = SoundCategory.System,
        ["SE"] = SoundCategory.Se,
        ["BGM"] = SoundCategory.Bgm,
        ["VOICE"] = SoundCategory.Voice,
        ["EVENT"] = SoundCategory.Event,
        ["AMBIENT"] = SoundCategory.Ambient,
        ["MOVIE"] = SoundCategory.Movie,
    };

    /// <summary>An empty bank.</summary>
    public GameSoundPlayer(uint crc32, string name) : this(crc32, name, []) { }

    public SoundRequest SoundRequest { get; } = new(crc32, name, MakeElements(rows));

    public bool IsReady => SoundRequest.IsReady;

    static SoundManager Engine => SoundManager.Instance;

    public void AddRequestAll() => Add(MasterUtil.GetSoundMstAccessor());

    public void AddRequestByReqNo(IEnumerable<uint> reqNos)
    {
        // The set drops duplicates and walks reqNos just once, before the whole table is filtered
        // by it; numbers without a row are passed over silently.
        var wanted = reqNos.ToHashSet();
        Add(MasterUtil.GetSoundMstAccessor().Where(row => wanted.Contains((uint)row.SOUND_ID)));
    }

    /// <summary>False, with the reason in the coord, when it can't play.</summary>
    public bool Request(uint reqNo, uint thisId, ref Coord coord, SoundExpression? expression = null,
        SoundComplete? onComplete = null) =>
        Engine.Request(SoundRequest, reqNo, thisId, ref coord, expression, onComplete);

    public void Stop() => Engine.Stop(SoundRequest);
    public void Stop(uint handle) => Engine.Stop(handle);
    public void Stop(uint reqNo, uint thisId) => Engine.Stop(Key(reqNo, thisId));

    public void FadeIn(float time) => Engine.FadeIn(SoundRequest, time);
    public void FadeIn(uint handle, float time) => Engine.FadeIn(handle, time);
    public void FadeIn(uint reqNo, uint thisId, float time) => Engine.FadeIn(Key(reqNo, thisId), time);

    public void FadeOut(float time) => Engine.FadeOut(SoundRequest, time);
    public void FadeOut(uint handle, float time) => Engine.FadeOut(handle, time);
    public void FadeOut(uint reqNo, uint thisId, float time) => Engine.FadeOut(Key(reqNo, thisId), time);

    public void MoveVol(float time, float volume) => Engine.MoveVol(SoundRequest, time, volume);
    public void MoveVol(uint handle, float time, float volume) => Engine.MoveVol(handle, time, volume);
    public void MoveVol(uint reqNo, uint thisId, float time, float volume) =>
        Engine.MoveVol(Key(reqNo, thisId), time, volume);

    public void Pause() => Engine.Pause(SoundRequest, AllOwners);
    /// <summary>
    /// The number may be SoundKey.WildCard: GameSound.Pause holds the battle's effects that way, by
    /// their instance id.
    /// </summary>
    public void PauseByReq(uint reqNo, uint thisId, uint flag = AllOwners) => Engine.Pause(Key(reqNo, thisId), flag);
    public void PauseByHandle(uint handle, uint flag = AllOwners) => Engine.Pause(handle, flag);

    public void Resume() => Engine.Resume(SoundRequest, AllOwners);
    public void ResumeByReq(uint reqNo, uint thisId, uint flag = AllOwners) => Engine.Resume(Key(reqNo, thisId), flag);
    public void ResumeByHandle(uint handle, uint flag = AllOwners) => Engine.Resume(handle, flag);

    /// <summary>Nothing else of the bank plays until the sound has come.</summary>
    public void RequestLoadAudio(uint reqNo)
    {
        // An unknown number gives null and fails the pattern as well. CanLoad wants a file name
        // and the state Empty, so a sound that is loading, loaded or failed isn't asked for again.
        if (SoundRequest.GetElement(reqNo) is { CanLoad: true } element)
            Engine.RegisterSoundElement(SoundRequest, element, true);
    }

    public void RegisterSoundRequestByLoadTypes(GameSound.LoadType[] loadTypes) =>
        Engine.RegisterSoundRequestByLoadTypes(SoundRequest, Array.ConvertAll(loadTypes, static type => (int)type));

    /// <summary>
    /// Only the load types go to the engine, not this bank, unlike the registration above.
    /// </summary>
    public void UnloadAudio(GameSound.LoadType[] loadTypes) =>
        Engine.UnregisterSoundRequestByLoadTypes(Array.ConvertAll(loadTypes, static type => (int)type));

    public AudioClip? GetAudioClip(uint reqNo) => SoundRequest.GetElement(reqNo)?.AudioClip;

    /// <summary>
    /// Elements without a clip are dropped first, so the values aren't null. The numbers of loaded
    /// elements must be unique, or ToDictionary throws.
    /// </summary>
    public Dictionary<uint, AudioClip> GetAllAudioClips() => SoundRequest
        .Where(static element => element.AudioClip != null)
        .ToDictionary(static element => element.ReqNo, static element => element.AudioClip!);

    /// <summary>Reserved: no sound is checked.</summary>
    public bool CheckMemoryByHandleID(uint handle) => false;

    SoundKey Key(uint reqNo, uint thisId) => new(SoundRequest, reqNo, thisId);

    void Add(IEnumerable<SoundMst> rows)
    {
        // Elements go in first, so that the request already holds them when the engine gets it.
        SoundRequest.AddElements(MakeElements(rows));
        Engine.RegisterSoundRequest(SoundRequest);
    }

    /// <summary>Sounds without a file are left out.</summary>
    static IEnumerable<Element> MakeElements(IEnumerable<SoundMst> rows)
    {
        foreach (var row in rows)
        {
            if (!MasterUtil.GetMst(MasterUtil.GetResourceMstAccessor(), row.RESOURCE_ID, out var resource)) continue;
            // A resource row without a name still gives an element, but its empty ResourceName
            // keeps CanLoad false, so RequestLoadAudio passes it over.
            yield return MakeElement(row, resource.FILE_NAMEValue() ?? "");
        }
    }

    /// <summary>
    /// Scales the table's numbers to the units of Element: volume 255 becomes 1, pan −127 becomes
    /// −1, and a fade of 1500 becomes 1.5 seconds. Pitch, spread and distance are taken over
    /// unscaled. A missing category counts as Se.
    /// </summary>
    static Element MakeElement(in SoundMst row, string fileName) => new()
    {
        ReqNo = (uint)row.SOUND_ID,
        LoadType = row.LOAD_TYPE,
        Command = SoundCommand.Play,
        Category = categories.GetValueOrDefault(row.CATEGORYValue() ?? "",
            SoundCategory.Se),
        LinkReqNo = (uint)row.LINKREQNO,
        GlobalID = (byte)row.GLOBALID,
        ID1 = (byte)row.ID1,
        ID2 = (byte)row.ID2,
        ID3 = (byte)row.ID3,
        Volume = row.VOLUME / 255f,
        Pitch = row.PITCH,
        Pan = row.PAN / 127f,
        Limits = (uint)row.LIMITS,
        Priority = (uint)row.PRIORITY,
        PrioMode = (uint)row.PRIOMODE,
        FadeTime = row.FADETIME / 1000f,
        DelayTime = row.DELAYTIME / 1000f,
        BookingTime = row.BOOKINGTIME / 1000f,
        SpatialBlend = row.SPATIALBLEND / 255f,
        DistanceCurveID = (uint)row.DISTANCECURVE,
        MaxDistance = row.MAXDISTANCE,
        DopplerLevel = row.DOPPLERLEVEL / 1000f,
        Spread = row.SPREAD,
        IsLoop = row.ISLOOP != 0,
        IsRandomPitch = row.ISRANDOMPITCH != 0,
        RandomPitchMin = row.RANDOMPITCHMIN,
        RandomPitchMax = row.RANDOMPITCHMAX,
        BundleName = BundleName,
        ResourceName = fileName,
    };
}
