using Vantrel.Assets;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>
/// Plays all sound of the game. Sounds are named by their request and number, and once started by a handle; what is
/// asked for takes effect in the next update.
/// </summary>
public sealed partial class SoundManager : SingletonComponentFast<SoundManager>
{
    const int DefaultStreamSize = 5, DefaultOnMemorySize = 12;

    static uint newSoundId;

    VoicePool stream, onMemory;
    RequestBank requestBank;
    EntryQueue entrys;

    /// <summary>No sound that was asked for is on its way, and none is about to be unloaded.</summary>
    public bool IsReady => requestBank.IsReady;

    public VoicePool GetStreamVoicePool() => stream;

    public VoicePool GetOnMemoryVoicePool() => onMemory;

    /// <param name="parent">The object that lives as long as the game.</param>
    public static SoundManager Create(SceneObject parent)
    {
        if (IsValid) return Instance;
        return new SceneObject("Sound", parent) { Tag = "GameController" }.Add<SoundManager>();
    }

    /// <summary>Never 0, which stands for no sound.</summary>
    public static uint GetNewSoundId() => ++newSoundId != 0 ? newSoundId : ++newSoundId;

    protected override void OnCreated()
    {
        if (!CheckInstance()) return;
        stream = new VoicePool(new SceneObject("Stream", Owner), DefaultStreamSize);
        onMemory = new VoicePool(new SceneObject("OnMemory", Owner), DefaultOnMemorySize);
        requestBank = new RequestBank(Stop);
        entrys = new EntryQueue(requestBank, onMemory, stream);
        SetupMixer();
    }

    protected override void OnUpdate()
    {
        requestBank.Step();
        entrys.Work();
        stream.OnMove(Time.Delta);
        onMemory.OnMove(Time.Delta);
    }
}
