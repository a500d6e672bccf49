/*
 * Holds the settings while the option dialog is open, and lists them for it. Init comes first,
 * since it takes the settings from the store and builds the defaults. GetCategorizeSettings then
 * goes through the categories, leaves out options that are not unlocked and turns the rest into
 * rows, whose callbacks change the settings held here. Save hands the settings back to the store
 * and has them written.
 */
namespace Tessary.UI.Option;

/// <summary>
/// The player's settings for one opening of the option dialog. A change acts at once; <see cref="Save"/> keeps it.
/// </summary>
public sealed partial class UIOptionManager
{
    /// <summary>
    /// The values index optionsByCategory and OptionMsg.Headers. Num is no category but the end of
    /// the loop over them, so new ones go before it.
    /// </summary>
    public enum Category { Battle, Graphics, Scenario, Sound, Num }

    /// <summary>
    /// The value of an option is the position of its name in OptionMsg.Names, so a new option needs
    /// its text at the same place there.
    /// </summary>
    public enum OptionType
    {
        AutoAttack, AutoNpcSpecialAttack, EnableConfirmMagic, DispSpecialAttackCutin, DispSummonMovie, CameraShake,
        ManualDrive, AutoDrive, Resolution, SparkEffect, PostEffect, FrameRate, BattleCameraLayer, StorySkip,
        BgmVolume, SeVolume, VoiceVolume,
    }

    /// <summary>
    /// The outer order is that of Category, and the inner order is that of the rows on screen.
    /// </summary>
    static readonly OptionType[][] optionsByCategory =
    [
        [
            OptionType.AutoAttack, OptionType.AutoNpcSpecialAttack, OptionType.EnableConfirmMagic,
            OptionType.DispSpecialAttackCutin, OptionType.DispSummonMovie, OptionType.CameraShake,
            OptionType.ManualDrive, OptionType.AutoDrive,
        ],
        [
            OptionType.Resolution, OptionType.SparkEffect, OptionType.PostEffect, OptionType.FrameRate,
            OptionType.BattleCameraLayer,
        ],
        [OptionType.StorySkip],
        [OptionType.BgmVolume, OptionType.SeVolume, OptionType.VoiceVolume],
    ];

    // These share their values with the store; only the volumes are a copy.
    BattleSetting battleSetting, defaultBattleSetting;
    GraphicSetting graphicSetting, defaultGraphicSetting;
    ScenarioSetting scnarioSetting;
    /// <summary>
    /// Dragging a slider changes this copy, and the store has the new volumes only after Save.
    /// </summary>
    SoundSetting soundSetting;

    /// <summary>
    /// May stay null; SetVolume then moves the slider without locking the scrolling.
    /// </summary>
    Action<UIOptionDialog.ControllEvent>? ctrlEventCallback;

    static DataManager Store => DataManager.Instance;

    public void Init()
    {
        (battleSetting, graphicSetting) = (Store.BattleSetting, Store.GraphicSetting);
        (scnarioSetting, soundSetting) = (Store.ScenarioSetting, Store.SoundSetting);
        (defaultBattleSetting, defaultGraphicSetting) = (new(), new());
        // The battle defaults come from master data as one number, which SetDefineMstValue takes
        // in. The graphics defaults stay as their constructor leaves them.
        defaultBattleSetting.SetDefineMstValue((int)Define(DefineMstConst.DEFINE_OPTION_BATTLE_DEFAULT));
    }

    public void SetCtrlEventCallback(Action<UIOptionDialog.ControllEvent>? callback) => ctrlEventCallback = callback;

    public void Save()
    {
        (Store.BattleSetting, Store.GraphicSetting) = (battleSetting, graphicSetting);
        (Store.ScenarioSetting, Store.SoundSetting) = (scnarioSetting, soundSetting);
        // The store has to be filled before this, because neither call is handed the settings.
        SaveUtil.SaveConfig();
        SaveUtil.Save();
    }

    public CategorizeData[] GetCategorizeSettings()
    {
        List<CategorizeData> blocks = [];
        for (var category = Category.Battle; category < Category.Num; category++)
        {
            ItemData[] items = [.. GetCategorizeItemSettings(category).Select(MakeItemData).OfType<ItemData>()];
            // Numbered after the filtering, so the rows have no gaps: while ManualDrive is locked,
            // AutoDrive gets 6 instead of 7.
            for (var i = 0; i < items.Length; i++) items[i].index = i;
            if (items.Length > 0) blocks.Add(new(category, GetCategorizeHeaderMsg(category), items));
        }
        return [.. blocks];
    }

    /// <summary>
    /// A category without a list, such as Num, gives an empty array.
    /// </summary>
    public ItemSetting[] GetCategorizeItemSettings(Category category) =>
        GetItemSettings(optionsByCategory.ElementAtOrDefault((int)category) ?? []);

    public ItemSetting[] GetItemSettings(OptionType[] optionTypes) =>
        [.. optionTypes.Where(CheckItemEnable).Select(GetItemSetting).OfType<ItemSetting>()];

    /// <summary>
    /// The two drive options depend on functions that the player has to unlock; until then their
    /// rows are missing altogether.
    /// </summary>
    public static bool CheckItemEnable(OptionType type) => type switch
    {
        OptionType.ManualDrive => CommonUtil.CheckFunctionAchived(FuncitonList.FunctionVirtualpad),
        OptionType.AutoDrive => CommonUtil.CheckFunctionAchived(FuncitonList.FunctionAutoDrive),
        _ => true,
    };

    public static string GetCategorizeHeaderMsg(Category category) => Text(OptionMsg.Headers, (int)category);

    public static string GetItemNameMsg(OptionType type) => Text(OptionMsg.Names, (int)type);

    /// <summary>
    /// Only options shown as a button group have texts here; others give an empty array. The order
    /// of the ids is the order of the button indexes.
    /// </summary>
    public static string[] GetBtnMsgs(OptionType type) => Array.ConvertAll(type switch
    {
        OptionType.CameraShake => OptionMsg.Shakes,
        OptionType.AutoDrive => OptionMsg.Drives,
        OptionType.Resolution => OptionMsg.LowMiddleHigh,
        OptionType.SparkEffect or OptionType.FrameRate or OptionType.BattleCameraLayer => OptionMsg.LowHigh,
        _ => [],
    }, static id => UiMsgUtil.GetUiMsg(id));

    /// <summary>
    /// An index outside the list looks up id 0 instead of throwing.
    /// </summary>
    static string Text(int[] ids, int index) => UiMsgUtil.GetUiMsg(ids.ElementAtOrDefault(index));

    /// <summary>
    /// Parsed independently of the device's language, so "0.5" is read alike where a comma is the
    /// decimal sign. A missing or unreadable value gives 0.
    /// </summary>
    static float Define(string key) =>
        float.TryParse(MasterUtil.GetDefineMstValue(key), CultureInfo.InvariantCulture, out var value) ? value : 0;
}

/// <summary>Interface texts of the options; the lists are in the order of what they name.</summary>
static class OptionMsg
{
    public const int Title = 30601000;
    const int High = 30601011, Middle = 30601012, Low = 30601013;

    /// <summary>
    /// In the order of Category, not of the numbers: Scenario comes before Sound, so 30601600
    /// stands before 30601300.
    /// </summary>
    public static readonly int[] Headers = [30601100, 30601200, 30601600, 30601300];

    /// <summary>
    /// In the order of OptionType. EnableConfirmMagic is third and has 30601104, so sorting the ids
    /// would swap two names.
    /// </summary>
    public static readonly int[] Names =
    [
        30601101, 30601102, 30601104, 30601103, 30601105, 30601106, 30601107, 30601108,
        30601201, 30601202, 30601203, 30601204, 30601205, 30601601, 30601301, 30601302, 30601303,
    ];

    public static readonly int[] MagicTargets = [30601001, 30601002, 30601003, 30601004];
    public static readonly int[] Shakes = [30601005, 30601006, 30601007], Drives = [30601008, 30601009, 30601010];
    public static readonly int[] LowMiddleHigh = [Low, Middle, High], LowHigh = [Low, High];
}
