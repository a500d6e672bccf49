/*
 * Shows backgrounds, stills and illustrated characters. Parameters are read when the story loads;
 * at its turn a command asks for its asset if it needs one, and OnDisp hands the result to the
 * graphics controllers. Commands that move, fade or grow something then join the action list,
 * where OnAction is polled until the picture has settled; the others are over once shown. The
 * character commands share no object, only a charaId, under which each finds the character that
 * PelamCommandEventIllustBase set up in the character layer.
 */
namespace Ovrane.Pelam;

public sealed class PelamCommandEventBg : PelamCommandEventBase
{
    int bgId;

    protected override void OnPrepare() => bgId = binaryReader.GetInt32Value();

    protected override void OnBegin()
    {
        LoadAsync<Texture>(headquarters.CharacterAssetbundleName, settingController.GetBgImageParamByBgId(bgId));
        AddLoadingHandle();
    }

    protected override void OnDisp()
    {
        // Without a loaded picture the former background stays. The command joins no action list,
        // so the story doesn't wait for it.
        if (GetLoaded<Texture>() is { Exists: true } picture) graphicsController.BgLayer.SetImage(picture);
    }
}

/// <summary>A plain colour in place of any background.</summary>
public sealed class PelamCommandEventBgColor : PelamCommandEventBase
{
    Color color;
    /// <summary>
    /// The count when the command began. If it is 2 then and still 2 in OnDisp, the 3D model is
    /// unloaded; if it has become 3, the model stays.
    /// </summary>
    int stageBefore;

    protected override void OnPrepare() => color = binaryReader.GetColorValue();

    protected override void OnBegin()
    {
        stageBefore = bgModelController.StageCount;
        base.OnBegin();
    }

    protected override void OnDisp()
    {
        graphicsController.BgLayer.OffBg();
        // One that was asked for since then is to be seen.
        if (bgModelController.StageCount == stageBefore) bgModelController.UnLoadModel();
        bgModelController.EnableEnvEffectPPS(false);
        bgModelController.SetCameraBackgroundColor(color);
    }
}

/// <summary>A picture before the characters. No command takes it away, but this one can give it the scale 0.</summary>
public sealed class PelamCommandEventStill : PelamCommandEventBase
{
    int spriteId;
    Vector2 pos;
    float scale;
    bool grows;
    PelamGraphicImageObject? still;

    protected override void OnPrepare()
    {
        spriteId = binaryReader.GetInt32Value();
        pos = binaryReader.GetVector2Value();
        scale = binaryReader.GetFloatValue();
        // Unused, but it must be read, or the two reads below would each get the value before
        // their own.
        _ = binaryReader.GetInt32Value();
        // The single & reads the float even when the first test fails; && would leave it unread.
        grows = binaryReader.GetEnumValue<PelamOnOff>() == PelamOnOff.Fade & binaryReader.GetFloatValue() > 0;
    }

    protected override void OnBegin()
    {
        LoadAsync<Texture>(headquarters.CharacterAssetbundleName, settingController.GetSpriteFileNameById(spriteId));
        AddLoadingHandle();
    }

    protected override void OnDisp()
    {
        // A missing picture ends the command here, so the story never waits for it.
        if (GetLoaded<Texture>() is not { Exists: true } picture) return;
        still = characterLayer.SetUpSprite(spriteId);
        still.SetUpSprite(picture, pos, scale, grows);
        AddInActionHandle();
    }

    protected override bool OnAction() => still == null || still.OnLayerUpdate();
}

/// <summary>What is done to an illustrated character. For somebody who never entered, nothing happens.</summary>
public abstract class PelamCommandEventIllust : PelamCommandEventBase
{
    protected int charaId;

    /// <summary>
    /// Looked up afresh at each use, so it finds somebody who entered after this command was
    /// prepared.
    /// </summary>
    protected PelamGraphicCharacter? Character => characterLayer.FindCharacter(charaId);

    /// <summary>
    /// OnLayerUpdate must stand before the fade test: it advances the character, and the other way
    /// round &amp;&amp; would pass it over for as long as the fade lasts.
    /// </summary>
    protected override bool OnAction() =>
        Character is not { Exists: true } character || character.OnLayerUpdate() && !character.IsCharacterFade();

    /// <summary>
    /// The base method only sets duration, which OnAction doesn't look at here, so the fade and the
    /// move are ended on the character itself.
    /// </summary>
    protected override void OnActionEnd(bool skipEnd)
    {
        if (Character is not { Exists: true } character) return;
        character.EndCharacterFade();
        character.EndCharacterMove();
    }

    protected void SetStartMoveCharacter(Vector2 pos, float seconds, PelamFade fade, float fadeSec,
        PelamDirection direction)
    {
        if (Character is not { Exists: true } character) return;
        character.SetMoveInfo(pos, seconds);
        character.SetDirection(direction);
        character.StartCharacterFade(fade, fadeSec);
        AddInActionHandle();
    }
}

/// <summary>Lets somebody enter, or moves them.</summary>
public sealed class PelamCommandEventIllustBase : PelamCommandEventIllust
{
    Vector2 pos;
    PelamDirection direction;
    GraphicCommandImageParams imageParams;
    PelamDispPtn dispPtn;
    bool animationPlay;
    /// <summary>
    /// Despite its name, speed is handed on as the seconds of the move: 4 is slower than 2.
    /// </summary>
    float speed, fadeSec, scale;
    PelamFade fadeType;

    protected override void OnPrepare()
    {
        charaId = binaryReader.GetInt32Value();
        pos = binaryReader.GetVector2Value();
        direction = binaryReader.GetEnumValue<PelamDirection>();
        // Needs charaId, so that has to be read first.
        imageParams = settingController.GetCharacterImageParamsById(charaId, binaryReader.GetInt32Value());
        dispPtn = binaryReader.GetEnumValue<PelamDispPtn>();
        speed = binaryReader.GetFloatValue();
        fadeType = binaryReader.GetEnumValue<PelamFade>();
        fadeSec = binaryReader.GetFloatValue();
        scale = binaryReader.GetFloatValue();
        animationPlay = binaryReader.GetEnumSwitchValue(true);
    }

    protected override void OnBegin()
    {
        // A character that the settings don't know: the command joins no list and is over.
        if (imageParams.character is null) return;
        // A move works on the character that already stands there, so it loads nothing.
        if (dispPtn != PelamDispPtn.Move)
            LoadAsync<SceneObject>(headquarters.CharacterAssetbundleName, imageParams.charaImageFileName);
        AddLoadingHandle();
    }

    protected override void OnDisp()
    {
        // Comes first, so that Character below finds the one just set up.
        if (GetLoaded<SceneObject>() is { Exists: true } template) characterLayer.SetUpCharacter(imageParams, template);
        if (dispPtn == PelamDispPtn.Move) SetStartMoveCharacter(pos, speed, fadeType, fadeSec, direction);
        else if (Character is { Exists: true } character)
        {
            character.DispCharacter(pos, scale, direction, imageParams.faceId, animationPlay);
            // Any fadeSec from 0 up makes it a fade in, whatever the scenario says: 0.5 gives In,
            // while -1 keeps fadeType.
            character.StartCharacterFade(fadeSec >= 0 ? PelamFade.In : fadeType, fadeSec);
            AddInActionHandle();
        }
    }
}

public sealed class PelamCommandEventIllustFace : PelamCommandEventIllust
{
    int faceId;

    protected override void OnPrepare()
    {
        charaId = binaryReader.GetInt32Value();
        faceId = binaryReader.GetInt32Value();
    }

    protected override void OnDisp() => graphicsController.SetCharacterFaceData(charaId, faceId);
}

/// <summary>Lights or dims somebody; 0 means everybody.</summary>
public sealed class PelamCommandEventIllustHighlight : PelamCommandEventIllust
{
    bool on;

    protected override void OnPrepare()
    {
        charaId = binaryReader.GetInt32Value();
        on = binaryReader.GetEnumSwitchValue();
    }

    protected override void OnDisp() => characterLayer.SetHighLightCharacterId(charaId, on);
}

public sealed class PelamCommandEventIllustMove : PelamCommandEventIllust
{
    Vector2 pos;
    /// <summary>
    /// Both are passed on as seconds, as in PelamCommandEventIllustBase.
    /// </summary>
    float speed, fadeSpeed;
    PelamDirection dir;
    PelamFade fade;

    protected override void OnPrepare()
    {
        charaId = binaryReader.GetInt32Value();
        pos = binaryReader.GetVector2Value();
        speed = binaryReader.GetFloatValue();
        dir = binaryReader.GetEnumValue<PelamDirection>();
        fade = binaryReader.GetEnumValue<PelamFade>();
        fadeSpeed = binaryReader.GetFloatValue();
    }

    protected override void OnDisp()
    {
        // Only reports it; SetStartMoveCharacter finds nobody either and returns without holding
        // up the story.
        if (Character == null) Log.Once($"A story moves character {charaId}, who hasn't entered.");
        SetStartMoveCharacter(pos, speed, fade, fadeSpeed, dir);
    }
}

/// <summary>Fades somebody out; they may enter again.</summary>
public sealed class PelamCommandEventIllustDelete : PelamCommandEventIllust
{
    float fadeSecond;

    protected override void OnPrepare()
    {
        charaId = binaryReader.GetInt32Value();
        fadeSecond = binaryReader.GetFloatValue();
    }

    protected override void OnDisp()
    {
        if (Character is { Exists: true } character) character.DeleteWithFadeOut(fadeSecond);
        // Also without a character; OnAction then answers true at its first step.
        AddInActionHandle();
    }
}
