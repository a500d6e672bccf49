namespace Ovrane.Pelam;

/// <summary>A message, and how it is to be shown.</summary>
public struct TextInfo
{
    /// <summary>0 for nobody, and for the face that they have.</summary>
    public int charaId, faceId;

    public PelamSendMsg sendMsgPtn;

    /// <summary>Of text and speaker, in the scenario's pool.</summary>
    public uint offset, nameOffset;

    /// <summary>Seconds that it stays, 0 by its length; and in which it fades after that.</summary>
    public float dispWait, fadeWait;

    public bool isScreen;
}

/// <summary>Takes each message through the window: it is fed, stands for its time, fades and is cleared.</summary>
public sealed class PelamScenarioTextProcessor(PelamHeadquarters headquarters, PelamScenarioBinaryReader binaryReader)
{
    enum Stage { Idle, Feeding, Standing, Fading }

    /// <summary>Real seconds in which a tap still means what was there before, and has just left by itself.</summary>
    public const double ReactionTime = 0.35;

    readonly Queue<TextInfo> textInfoQueue = [];
    TextInfo nowDispMessageTextInfo;
    Stage stage;

    /// <summary>A tap has asked for the whole message.</summary>
    bool textAllFeed;

    bool isTurnedByTap;
    double tapsCountFrom;

    PelamScenarioProgress Progress => headquarters.ScenarioPlayer.ScenarioProgress;

    public bool IsBusy => stage != Stage.Idle;
    public bool IsFadeWait => stage == Stage.Fading;
    public bool IsTapDue => Time.Real >= tapsCountFrom;

    public void Initialize() => textInfoQueue.Clear();
    public void AddTextInfoQueue(TextInfo info) => textInfoQueue.Enqueue(info);

    public static float GetDispWaitTime(float dispWait, int messageLength) =>
        dispWait != 0 ? dispWait : PelamScenarioProgress.CalcMessageWaitTime(messageLength);

    /// <summary>A frame of the present message, or else of the next; true when it is over.</summary>
    public bool TextAction(PelamWindow window)
    {
        switch (stage)
        {
            case Stage.Idle when !textInfoQueue.TryDequeue(out nowDispMessageTextInfo): return true;
            case Stage.Idle:
                Begin(window);
                goto case Stage.Feeding;
            case Stage.Feeding:
                TextDisp(window);
                return false;
            case Stage.Standing:
                if (!Progress.UpdateAutoWait(Time.Delta)) return false;
                window.ClearFadeParam();
                window.SetFadeParam(nowDispMessageTextInfo.fadeWait, 0, -1, show: false);
                stage = Stage.Fading;
                break;
        }
        if (!window.IsEndFadeParam()) return false;
        window.MessageClear();
        stage = Stage.Idle;
        IgnoreLateTaps();
        return true;
    }

    /// <summary>A tap.</summary>
    public void PageFeed()
    {
        isTurnedByTap = stage != Stage.Feeding;
        switch (stage)
        {
            case Stage.Feeding: textAllFeed = true; break;
            case Stage.Standing:
                nowDispMessageTextInfo.fadeWait = 0;
                Progress.FinishAutoWait();
                break;
            case Stage.Fading: headquarters.WideScreenWindow.ClearFadeParam(); break;
        }
    }

    void Begin(PelamWindow window)
    {
        var info = nowDispMessageTextInfo;
        if (info.charaId != 0)
        {
            headquarters.GraphicsController.CharacterLayer.SetHighLightCharacterLayerNo([info.charaId]);
            if (info.faceId != 0) headquarters.GraphicsController.SetCharacterFaceData(info.charaId, info.faceId);
        }
        var text = binaryReader.GetStringFromPool(info.offset);
        window.SetMessage(text);
        if (!string.IsNullOrEmpty(text))
            headquarters.BacklogContent.AddLog(text, binaryReader.GetStringFromPool(info.nameOffset) ?? "",
                info.isScreen);
        IgnoreLateTaps();
        stage = Stage.Feeding;
        textAllFeed = false;
        isTurnedByTap = false;
    }

    void IgnoreLateTaps() => tapsCountFrom = isTurnedByTap ? 0 : Time.Real + ReactionTime;

    void TextDisp(PelamWindow window)
    {
        switch (textAllFeed ? PelamSendMsg.All : nowDispMessageTextInfo.sendMsgPtn)
        {
            case PelamSendMsg.Step: window.OnEntry(); break;
            case PelamSendMsg.Line: window.OnEntryLine(); break;
            default: window.AllOnEntry(); break;
        }
        if (!window.IsFeedText) return;
        var length = window.DispMessageLength;
        Progress.SetAutoWait(length > 0 ? GetDispWaitTime(nowDispMessageTextInfo.dispWait, length) : 0);
        stage = Stage.Standing;
    }
}
