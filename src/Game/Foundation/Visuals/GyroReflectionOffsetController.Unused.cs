namespace Zuvivi.Foundation;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class GyroReflectionOffsetController
{
    public void InitTextures(IEnumerable<SceneObject> frameObjects) =>
        gyroTextures = [.. frameObjects.Select(thing => thing.Get<PictureWidget>()).OfType<PictureWidget>()];
}
