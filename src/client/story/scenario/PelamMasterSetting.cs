namespace Ovrane.Pelam;

/// <summary>What the numbers in scenarios stand for, as its JSON file has it.</summary>
public sealed class PelamMasterSetting
{
    public PelamMasterBg[] bgMasterArray = [];
    public PelamMasterCharacter[] characterMasterArray = [];
    public PelamMasterSprite[] spriteMasterArray = [];
    public PelamMasterBustup[] bustupMasterArray = [];
    public string bgMasterColumns = "";
    public PelamMasterBgm[] bgmMasterArray = [];
    public PelamMasterSe[] seMasterArray = [];
    public PelamMaster3DModel[] model3dArray = [];
    public PelamMasterBgAnim[] bgAnimArray = [];
    public PelamMasterDoll[] dollArray = [];
    public PelamMasterEmotion[] emotionArray = [];
    public PelamMasterEffect[] effectArray = [];
    public PelamMasterScreenEffect[] scrEffectArray = [];
}

public sealed class PelamMasterBg
{
    public int id;
    public string idName = "", imagePath = "";
}

/// <summary>The name is a key. The figure stands at faceX, faceY from the place that a scenario gives.</summary>
public sealed class PelamMasterCharacter
{
    public int id;
    public string name = "", baseFilePath = "";
    public int reverse;
    public float faceX, faceY;
    public PelamMasterFace[] faces = [];
}

/// <summary>The path names an animation of the figure.</summary>
public sealed class PelamMasterFace
{
    public int id;
    public string name = "", path = "";
}

public sealed class PelamMasterSprite
{
    public int id;
    public string spriteName = "", baseImagePath = "";
    public int leftX, leftY, centerX, centerY, rightX, rightY;
}

public sealed class PelamMasterBustup
{
    public int id, charaId;
    public string name = "";
    public int faceId;
    public string imagePath = "";
}

/// <summary>Here and for effects the path is the sound's number.</summary>
public sealed class PelamMasterBgm
{
    public int id;
    public string idName = "", bgmPath = "";
}

public sealed class PelamMasterSe
{
    public int id;
    public string idName = "", sePath = "";
}

/// <summary>One of the battles' backgrounds.</summary>
public sealed class PelamMaster3DModel
{
    public int id;
    public string idName = "";
    public int mstId;
}

/// <summary>A trigger for the animators of a 3D background's objects.</summary>
public sealed class PelamMasterBgAnim
{
    public int id;
    public string idName = "", bgName = "", animName = "", objName = "";
}

/// <summary>A unit's figure, and the one with its motions for stories; either may be 0.</summary>
public sealed class PelamMasterDoll
{
    public int id;
    public string name = "";
    public int charaId, advId;
}

public sealed class PelamMasterEmotion
{
    public int id;
    public string name = "", anime = "";
}

public sealed class PelamMasterEffect
{
    public int id;
    public string idName = "", dispName = "", path = "";
}

public sealed class PelamMasterScreenEffect
{
    public int id;
    public string idName = "", path = "";
    public PelamScreenEffectType type;
}
