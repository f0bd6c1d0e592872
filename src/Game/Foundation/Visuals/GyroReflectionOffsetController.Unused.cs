namespace Zuvivi.Foundation;

// The game itself doesn't call these.
public sealed partial class GyroReflectionOffsetController
{
    public void InitTextures(IEnumerable<SceneObject> frameObjects) =>
        gyroTextures = [.. frameObjects.Select(thing => thing.Get<PictureWidget>()).OfType<PictureWidget>()];
}
