namespace Tessary.Master;

/// <summary>
/// The words of <see cref="SoundMst"/>'s columns COMMAND and CATEGORY, each as the CRC-32 of its name.
/// </summary>
public static class SoundRequestEnumerate
{
    public static class @command
    {
        public const uint NONE = 1225125243;
        public const uint PLAY = 1746678542;
        public const uint STOP = 2411985666;
        public const uint PAUSE = 550391901;
        public const uint RESUME = 2419660582;
        public const uint FADEIN = 3752337841;
        public const uint FADEOUT = 2936465011;
        public const uint MOVEVOL = 1033760105;
    }

    public static class @category
    {
        public const uint SYSTEM = 968218125;
        public const uint SE = 3606686071;
        public const uint BGM = 990536787;
        public const uint VOICE = 279943819;
        public const uint EVENT = 3438987287;
        public const uint AMBIENT = 2085887186;
        public const uint MOVIE = 3926536415;
    }
}
