/*
 * Tests PostProcessController on scene objects built by hand: handing profiles to volumes,
 * switching layers and surroundings, and moving units to another layer. Tests about profiles go
 * through Load, which offers an archive as "common", calls Setup and then Update until IsDone. The
 * test of surroundings does without it, as its calls work on the scene alone.
 */
using Vantrel.Tests.Resources;

namespace Vantrel.Tests.App;

public class PostProcessControllerTests : ArchiveTest
{
    readonly PostProcessController controller = new();

    [Fact]
    public void VolumesTakeTheProfileOfTheMood()
    {
        var archive = new ArchiveWriter();
        archive.Add("PostProcessProfileData", "data",
            """{ "asset": "PostProcessProfileData", "profiles": ["", "story"] }"""u8.ToArray(),
            [new ArchiveNeed("data", "story")]);
        archive.Add("story", "data", """{ "asset": "PostProfile" }"""u8.ToArray());
        // The volume hangs below an inactive object, so the profile has to reach objects that are
        // switched off too.
        var volume = new SceneObject("volume", new SceneObject("weather") { Active = false }).Add<PostVolume>();
        Load(archive);
        controller.SettingPostEffectProfile(Scenes.Active, PostProcessTypes.AsIs);
        controller.SettingPostEffectProfile(Scenes.Active, PostProcessTypes.Battle);
        Assert.Null(volume.Profile);
        controller.SettingPostEffectProfile(Scenes.Active, PostProcessTypes.Adv);
        Assert.NotNull(volume.Profile);
    }

    /// <summary>
    /// Passes when IsDone comes true with an empty archive and the call after it doesn't throw.
    /// </summary>
    [Fact]
    public void AWorldWithoutProfilesHoldsNobodyUp()
    {
        Load(new ArchiveWriter());
        controller.SettingPostEffectProfile(Scenes.Active, PostProcessTypes.Battle);
    }

    [Fact]
    public void SurroundingsAreSwitchedAndUnitsMoved()
    {
        var stage = new SceneObject("stage");
        var rain = new SceneObject("EnvEffect_rain", stage);
        var unit = new SceneObject("Unit1", stage);
        var sword = new SceneObject("sword", unit);
        var near = new SceneObject("near").Add<PostLayer>();
        near.VolumeMask = Layers.Mask("EnvEffect");
        var far = new SceneObject("far").Add<PostLayer>();
        far.VolumeMask = 1;
        // Only near goes off, since its mask names the EnvEffect layer; far, with mask 1, stays
        // on.
        controller.SwitchPostEffect(Scenes.Active, false);
        Assert.Equal((false, true), (near.Enabled, far.Enabled));
        controller.ActiveEnvEffect(Scenes.Active, true);
        Assert.True(rain.Active);
        controller.ActiveEnvEffect(Scenes.Active, false);
        Assert.False(rain.Active);
        // Unit1 takes its child sword along to layer 13, while their parent stage keeps 0.
        controller.SettingObjectLayer(Scenes.Active, 13);
        Assert.Equal((0, 13, 13), (stage.Layer, unit.Layer, sword.Layer));
    }

    void Load(ArchiveWriter archive)
    {
        var file = new MemoryStream();
        archive.Write(file);
        Offer("common", file.ToArray());
        OpenFilledStore();
        controller.Setup();
        StepUntil(() =>
        {
            controller.Update();
            return controller.IsDone;
        });
        Assert.Empty(OpenArchives);
    }
}
