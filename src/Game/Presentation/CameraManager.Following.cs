namespace Zuvivi.Presentation;

public sealed partial class CameraManager
{
    [Pending] public void SetFollowTarget(DrawnObject item, bool glide) { }
}
