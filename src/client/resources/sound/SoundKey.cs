namespace Ovrane.Sound;

/// <summary>
/// Names sounds: one by its handle, or all of a request that share a number, an instance id, or only the request.
/// </summary>
public readonly record struct SoundKey(SoundRequest? Request, uint ReqNo, uint ThisId,
    uint HandleId = SoundKey.WildCard)
{
    public const uint WildCard = uint.MaxValue;

    public static implicit operator SoundKey(SoundRequest request) => new(request, WildCard, WildCard);

    public static implicit operator SoundKey(uint handle) => new(null, WildCard, WildCard, handle);

    public bool IsWholeRequest => ReqNo == WildCard && HandleId == WildCard;

    public bool IsRequestKeyMatching(in SoundKey sound) =>
        (Request == null || Request == sound.Request)
        && (ReqNo == WildCard || ReqNo == sound.ReqNo)
        && (ThisId == WildCard || ThisId == sound.ThisId)
        && (HandleId == WildCard || HandleId == sound.HandleId);
}
