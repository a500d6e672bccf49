/*
 * Loads a cut-in object and six pictures, then shows the pictures that Setup has queued, each for
 * one run of the object's animator and with a sound. The wait's TriggerCallback starts the first
 * one, UpdateLogic moves on to the next, and AfterCallback is invoked once the queue is empty or
 * Skip ends the show early. Load has to finish before Setup, which keeps only ids whose picture is
 * there.
 */
using Ovrane.Playables;
using Tessary.Resources;

namespace Tessary.Scene;

/// <summary>Shows pictures one after another while the presentation pauses. What is missing is passed over.</summary>
public sealed class GachaCutin : Component
{
    public const uint cutinSeId = 100770;

    const string groupName = "gacha_cutin", archive = "gacha", cutinAssetName = "ot_gacha_adv_cutin_01";

    static readonly string[] cutinTextures =
        [.. Enumerable.Range(1, 6).Select(static number => $"ot_gacya_adv_image_{number:00}")];

    [Authored] WaitTimeline waitTimeline;

    readonly Queue<int> ids = [];
    SceneObject? cutinObj;
    RawImage cutinMesh;
    Animator cutinAnimator;
    Texture?[] textures = [];

    public bool IsPlaying { get; private set; }

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    public IEnumerator Load()
    {
        Groups.Add(groupName, archive, cutinAssetName, typeof(SceneObject));
        Groups.AddArray(groupName, archive, cutinTextures, typeof(Texture));
        // A group or object that can't be loaded leaves the textures empty, so Setup queues
        // nothing and Play isn't asked to show an object that doesn't exist.
        if (Groups.LoadGroupAsync(groupName) is not { } load) yield break;
        while (!load.IsDone) yield return null;
        if (load.GetAsset<SceneObject>(archive, cutinAssetName) is not { Exists: true } cutinAsset) yield break;
        cutinObj = cutinAsset.Copy(Transform);
        cutinMesh = cutinObj.GetBelow<RawImage>(includeInactive: true)!;
        cutinAnimator = cutinObj.Get<Animator>()!;
        cutinObj.Active = false;
        textures = Array.ConvertAll(cutinTextures, name => load.GetAsset<Texture>(archive, name));
    }

    public void Setup(int[] cutinIds)
    {
        ids.Clear();
        // An id is an index into the textures: 2 stands for the picture ending in 03. Dropping the
        // others here lets Play index without a check.
        foreach (var id in cutinIds)
            if (textures.ElementAtOrDefault(id) != null) ids.Enqueue(id);
        waitTimeline.trigger = ids.Count == 0;
        waitTimeline.TriggerCallback = Play;
    }

    public void UpdateLogic()
    {
        if (!IsPlaying || cutinAnimator.StateTime() < 1) return;
        if (ids.Count > 0) Play();
        else PlayComplete();
    }

    public void Skip()
    {
        if (IsPlaying) PlayComplete();
    }

    public void Stop()
    {
        // The queue stays as it is and AfterCallback isn't invoked, so Play can use this between
        // two pictures.
        IsPlaying = false;
        cutinObj.IfExists?.Active = false;
    }

    public void Release()
    {
        Destroy(cutinObj);
        textures = [];
        Groups.RemoveGroup(groupName);
    }

    void Play()
    {
        // Its animator begins anew when it appears.
        Stop();
        GameSound.PlaySceneSe(cutinSeId, allowLoop: true);
        cutinMesh.Texture = textures[ids.Dequeue()];
        cutinObj!.Active = IsPlaying = true;
    }

    void PlayComplete()
    {
        Stop();
        waitTimeline.AfterCallback?.Invoke();
    }
}
