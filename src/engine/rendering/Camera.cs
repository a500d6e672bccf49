namespace Vantrel.Rendering;

public sealed partial class Camera : Component
{
}
