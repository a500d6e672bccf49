namespace Vantrel.Rendering;

/// <summary>What a graphics device keeps of a texture or mesh. May be let go of on any thread.</summary>
interface IDeviceCopy : IDisposable;
