/*
 * Turns the numbers and names that a scenario carries into rows, names and paths from the
 * PelamMasterSetting given to the constructor. Each lookup walks its array from the front at every
 * call, with no index or cache, so a changed array shows at the next call. A miss raises nothing:
 * the answer is null or, by method, blank params, an empty array, -1 or Invalid, and callers must
 * test for it.
 */
namespace Ovrane.Pelam;

/// <summary>What it takes to show somebody with a face; blank where either is unknown.</summary>
public readonly record struct GraphicCommandImageParams(PelamMasterCharacter? character, PelamMasterFace? face)
{
    /// <summary>
    /// Both records are null in a default value, so these getters turn that into "" or 0. A faceId
    /// of 0 may thus mean no face at all.
    /// </summary>
    public string charaName => character?.name ?? "";
    /// <summary>
    /// A baseFilePath of "x01" gives "ot_adv_x01_spn"; the test for null keeps a missing character
    /// from giving "ot_adv__spn".
    /// </summary>
    public string charaImageFileName => character is null ? "" : $"ot_adv_{character.baseFilePath}_spn";
    public string charaImageFaceFileName => face?.path ?? "";
    public int faceId => face?.id ?? 0;
    public int reverse => character?.reverse ?? 0;
    public float originX => character?.faceX ?? 0;
    public float originY => character?.faceY ?? 0;
}

/// <summary>Looks the scenarios' numbers up. The first record that fits counts.</summary>
public sealed class PelamScenarioSettingController(PelamMasterSetting excelSetting)
{
    public PelamMasterSetting ExcelSetting => excelSetting;

    public string? GetCharacterNameById(int charaId) =>
        Array.Find(excelSetting.characterMasterArray, row => row.id == charaId)?.name;

    public GraphicCommandImageParams GetCharacterImageParamsById(int charaId, int faceNo)
    {
        // Character and face must be found together: a row with the right id but without the face
        // is passed over for a later row of that id. If a character has faces 1 and 2, asking for
        // face 3 blanks the name too.
        foreach (var character in excelSetting.characterMasterArray)
            if (character.id == charaId && Array.Find(character.faces, face => face.id == faceNo) is { } found)
                return new(character, found);
        return default;
    }

    public string? GetBgImageParamByBgId(int id) =>
        Array.Find(excelSetting.bgMasterArray, row => row.id == id)?.imagePath;
    public string? GetBgmAudioParamById(int id) =>
        Array.Find(excelSetting.bgmMasterArray, row => row.id == id)?.bgmPath;
    public string? GetSeAudioParamById(int id) => Array.Find(excelSetting.seMasterArray, row => row.id == id)?.sePath;

    public string? GetSeAudioParamByNameId(string seNameId) =>
        Array.Find(excelSetting.seMasterArray, row => row.idName == seNameId)?.sePath;

    public PelamMaster3DModel? GetBg3dMasterByBg3dId(int id) =>
        Array.Find(excelSetting.model3dArray, row => row.id == id);

    /// <summary>
    /// Keeps the array's order; a name without rows gives an empty array, not null.
    /// </summary>
    public PelamMasterBgAnim[] GetBgAnimByBgName(string bgName) =>
        Array.FindAll(excelSetting.bgAnimArray, row => row.bgName == bgName);

    public PelamMasterBgAnim? GetBgAnimById(int id) => Array.Find(excelSetting.bgAnimArray, row => row.id == id);
    public PelamMasterDoll? GetDollMasterById(int id) => Array.Find(excelSetting.dollArray, row => row.id == id);
    /// <summary>
    /// -1 marks a missing row and must not be used as a character's id.
    /// </summary>
    public int GetDollRindleById(int id) => GetDollMasterById(id)?.charaId ?? -1;
    public PelamMasterEmotion? GetEmotionMasterById(int id) =>
        Array.Find(excelSetting.emotionArray, row => row.id == id);

    public PelamMasterBustup? GetPelamMasterBustupById(int id) =>
        Array.Find(excelSetting.bustupMasterArray, row => row.id == id);

    public PelamMasterBustup? GetPelamMasterBustupByIds(int charaId, int faceId) =>
        Array.Find(excelSetting.bustupMasterArray, row => row.charaId == charaId && row.faceId == faceId);

    public string? GetSpriteFileNameById(int id) =>
        Array.Find(excelSetting.spriteMasterArray, row => row.id == id)?.baseImagePath;

    public PelamMasterEffect? GetEffectMasterById(int id) => Array.Find(excelSetting.effectArray, row => row.id == id);
    public string? GetEffectNameById(int id) => GetEffectMasterById(id)?.path;

    public PelamMasterScreenEffect? GetScreenEffectMasterById(int id) =>
        Array.Find(excelSetting.scrEffectArray, row => row.id == id);

    public string? GetScreenEffectNameById(int id) => GetScreenEffectMasterById(id)?.path;
    /// <summary>
    /// The default is Invalid, numbered 0, for which AssetLoad of the screen effects registers
    /// nothing.
    /// </summary>
    public PelamScreenEffectType GetScreenEffectTypeById(int id) => GetScreenEffectMasterById(id)?.type ?? default;
}
