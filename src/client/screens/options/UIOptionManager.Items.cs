/*
 * Describes every option twice: an ItemSetting holds the functions that read and write a value,
 * and an ItemData holds the values a row is drawn with. GetItemSetting ties an option to its
 * functions, and MakeItemData calls the reading ones once and copies the results. The writing
 * function is passed on unchanged as the row's callback, so a change in a row goes straight back
 * to this manager. GetCategorizeSettings runs the two steps in that order. Init must have run
 * before MakeItemData, because the getters read the setting fields.
 */
namespace Tessary.UI.Option;

// What kind of control each setting has, and what the dialog's rows are filled with.
public sealed partial class UIOptionManager
{
    /// <summary>
    /// The kind decides what a callback's arguments mean. For a SingleToggle the setters ignore the
    /// index and use the flag, for a MultiToggle the index picks one of several independent flags,
    /// and for a ToggleGroup the index is itself the choice. A Slider has a callback of another
    /// type.
    /// </summary>
    public enum ItemType { SingleToggle, MultiToggle, ToggleGroup, Slider }

    public abstract record ItemSetting(ItemType itemType, OptionType optionType);

    public sealed record SingleToggleItemSetting(
        OptionType optionType, Action<int, bool> setValueFunc, Func<bool> getValueFunc, Func<bool> getDefaultValueFunc)
        : ItemSetting(ItemType.SingleToggle, optionType);

    /// <summary>
    /// Each index from 0 to toggleCount - 1 has its own value, default and label, so any number of
    /// the toggles can be on together.
    /// </summary>
    public sealed record MultiToggleItemSetting(
        OptionType optionType, int toggleCount, Action<int, bool> setValueFunc, Func<int, bool> getValueFunc,
        Func<int, bool> getDefaultValueFunc, Func<int, string> getBtnMsgFunc)
        : ItemSetting(ItemType.MultiToggle, optionType);

    /// <summary>
    /// The getters return the index of the one chosen button, unlike those of a MultiToggle, which
    /// are asked about every index.
    /// </summary>
    public sealed record ToggleGroupItemSetting(
        OptionType optionType, int toggleCount, Action<int, bool> setValueFunc, Func<int> getValueFunc,
        Func<int> getDefaultValueFunc, Func<int, string> getBtnMsgFunc)
        : ItemSetting(ItemType.ToggleGroup, optionType);

    public sealed record SliderItemSetting(
        OptionType optionType, float minValue, float maxValue, UISlider.DragCallback setValueFunc,
        Func<float> getValueFunc, Func<float> getDefaultValueFunc) : ItemSetting(ItemType.Slider, optionType);

    public abstract record ItemData(ItemType itemType)
    {
        /// <summary>Its place within its category.</summary>
        public int index;
        public string nameMsg = "";
    }

    public sealed record SingleToggleItemData(Action<int, bool> callback, bool value, bool defaultValue)
        : ItemData(ItemType.SingleToggle);

    /// <summary>
    /// MakeItemData gives the three arrays toggleCount entries each, and the same index means the
    /// same toggle in them all.
    /// </summary>
    public sealed record MultiToggleItemData(
        Action<int, bool> callback, int toggleCount, bool[] values, bool[] defaultValues, string[] btnMsgs)
        : ItemData(ItemType.MultiToggle);

    public sealed record ToggleGroupItemData(
        Action<int, bool> callback, int toggleCount, int value, int defaultValue, string[] btnMsgs)
        : ItemData(ItemType.ToggleGroup);

    public sealed record SliderItemData(
        UISlider.DragCallback callback, float value, float defaultValue, float minValue, float maxValue)
        : ItemData(ItemType.Slider);

    /// <summary>
    /// Carries its category along because empty categories are dropped, so the position of a block
    /// in the result does not tell which category it is.
    /// </summary>
    public readonly record struct CategorizeData(Category category, string headerMsg, ItemData[] itemSettings);

    /// <summary>
    /// Building a setting reads no stored value; it only binds the functions. An option without a
    /// case gives null, which GetItemSettings filters out, so a new option stays invisible until it
    /// has a case here.
    /// </summary>
    public ItemSetting? GetItemSetting(OptionType type)
    {
        return type switch
        {
            OptionType.AutoAttack => Toggle(SetAutoAttackValue, GetAutoAttackValue, GetDefaultAutoAttackValue),
            OptionType.AutoNpcSpecialAttack => Toggle(
                SetAutoNpcSpcialAttackValue, GetAutoNpcSpcialAttackValue, GetDefaultAutoNpcSpcialAttackValue),
            OptionType.EnableConfirmMagic => new MultiToggleItemSetting(type, magicKeys.Length,
                SetEnableConfirmMagicValue, GetEnableConfirmMagicValue, GetDefaultEnableConfirmMagicValue,
                GetEnableConfirmMagicBtnMsg),
            OptionType.DispSpecialAttackCutin => Toggle(
                SetDispSpcialAttackCutinValue, GetDispSpecialAttackCutinValue, GetDefaultDispSpecialAttackCutinValue),
            OptionType.DispSummonMovie =>
                Toggle(SetDispSummonMovieValue, GetDispSummonMovieValue, GetDefaultDispSummonMovieValue),
            OptionType.CameraShake => Group(SetCameraShakeValue, GetCameraShakeValue, GetDefaultCameraShakeValue),
            OptionType.ManualDrive => Toggle(SetManualDriveValue, GetManualDriveValue, GetDefaultManualDriveValue),
            OptionType.AutoDrive => Group(SetAutoDriveValue, GetAutoDriveValue, GetDefaultAutoDriveValue),
            OptionType.Resolution => Group(SetResolutionValue, GetResolutionValue, GetResolutionDefaultValue),
            OptionType.SparkEffect => Group(SetSparkEffectValue, GetSparkEffectValue, GetSparkEffectDefaultValue),
            OptionType.PostEffect => Toggle(SetPostEffectValue, GetPostEffectValue, GetPostEffectDefaultValue),
            OptionType.FrameRate => Group(SetFrameRateValue, GetFrameRateValue, GetFrameRateDefaultValue),
            OptionType.BattleCameraLayer =>
                Group(SetBattleCameraLayerValue, GetBattleCameraLayerValue, GetBattleCameraLayerDefaultValue),
            OptionType.StorySkip => Toggle(SetStorySkipValue, GetStorySkipValue, GetDefaultToggleFalse),
            OptionType.BgmVolume => Volume(SetBgmVolumeValue, GetBgmVolumeValue),
            OptionType.SeVolume => Volume(SetSeVolumeValue, GetSeVolumeValue),
            OptionType.VoiceVolume => Volume(SetVoiceVolumeValue, GetVoiceVolumeValue),
            _ => null,
        };

        ItemSetting Toggle(Action<int, bool> set, Func<bool> get, Func<bool> getDefault) =>
            new SingleToggleItemSetting(type, set, get, getDefault);

        // The number of buttons comes from the labels, so the two cannot differ: CameraShake has
        // three texts and gets three buttons. The texts are looked up once and kept by the lambda.
        // An option that GetBtnMsgs does not list would get a group without buttons.
        ItemSetting Group(Action<int, bool> set, Func<int> get, Func<int> getDefault)
        {
            var labels = GetBtnMsgs(type);
            return new ToggleGroupItemSetting(type, labels.Length, set, get, getDefault, index => labels[index]);
        }

        // The slider runs from 0 to 10 steps, not from 0 to 100 percent; the Get and Set functions
        // of the volumes convert between the two.
        ItemSetting Volume(UISlider.DragCallback set, Func<float> get) =>
            new SliderItemSetting(type, 0, SoundMaxValue, set, get, GetDefaultSoundValueForSlider);
    }

    /// <summary>
    /// The values are those of the moment of the call. A later change to the settings does not
    /// reach an ItemData already made, so call this again to refresh a row.
    /// </summary>
    public static ItemData? MakeItemData(ItemSetting setting)
    {
        ItemData? data = setting switch
        {
            SingleToggleItemSetting s =>
                new SingleToggleItemData(s.setValueFunc, s.getValueFunc(), s.getDefaultValueFunc()),
            MultiToggleItemSetting s => new MultiToggleItemData(s.setValueFunc, s.toggleCount,
                Each(s.toggleCount, s.getValueFunc), Each(s.toggleCount, s.getDefaultValueFunc),
                Each(s.toggleCount, s.getBtnMsgFunc)),
            ToggleGroupItemSetting s => new ToggleGroupItemData(s.setValueFunc, s.toggleCount, s.getValueFunc(),
                s.getDefaultValueFunc(), Each(s.toggleCount, s.getBtnMsgFunc)),
            SliderItemSetting s =>
                new SliderItemData(s.setValueFunc, s.getValueFunc(), s.getDefaultValueFunc(), s.minValue, s.maxValue),
            _ => null,
        };
        // When data is null the right side is not evaluated either, so no text is looked up.
        data?.nameMsg = GetItemNameMsg(setting.optionType);
        return data;

        // Calls get for 0 up to count - 1 in order, so a count of 4 asks for 0, 1, 2 and 3, and a
        // count of 0 gives an empty array.
        static T[] Each<T>(int count, Func<int, T> get) => [.. Enumerable.Range(0, count).Select(get)];
    }

    static string GetEnableConfirmMagicBtnMsg(int index) => Text(OptionMsg.MagicTargets, index);
}
