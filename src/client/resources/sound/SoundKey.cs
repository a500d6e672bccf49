namespace Ovrane.Sound;

/// <summary>
/// Names sounds: one by its handle, or all of a request that share a number, an instance id, or only the request.
/// </summary>
public readonly record struct SoundKey(SoundRequest? Request, uint ReqNo, uint ThisId, uint HandleId = SoundKey.Any)
{
    public const uint Any = uint.MaxValue;

    public static implicit operator SoundKey(SoundRequest request) => new(request, Any, Any);

    public static implicit operator SoundKey(uint handle) => new(null, Any, Any, handle);

    public bool IsWholeRequest => ReqNo == Any && HandleId == Any;

    public bool Matches(in SoundKey sound) =>
        (Request == null || Request == sound.Request)
        && (ReqNo == Any || ReqNo == sound.ReqNo)
        && (ThisId == Any || ThisId == sound.ThisId)
        && (HandleId == Any || HandleId == sound.HandleId);
}
