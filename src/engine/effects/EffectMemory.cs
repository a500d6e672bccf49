namespace Vantrel.Effects;

/// <summary>Sizes in bytes.</summary>
public record struct EffectMemory(int Count, int Size, int VertexBufferSize, int IndexBufferSize, int TextureSize);
