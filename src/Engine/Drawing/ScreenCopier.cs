/*
 * Keeps one intermediate texture per camera and draws a texture through a material over the whole
 * of another target. A camera's picture goes to the texture from TargetFor first, and Copy can
 * then pass it on.
 */
namespace Zuvivi.Engine;

/// <summary>Passes finished pictures from one texture to another, or to the screen.</summary>
internal sealed class ScreenCopier
{
    private readonly Dictionary<Camera, Texture> targets = [];
    private readonly Vertex[] corners = new Vertex[4];
    private int buffer;

    /// <summary>Where a camera with effects draws to first.</summary>
    public Texture TargetFor(Camera camera)
    {
        // The copier owns the texture. A change of size disposes it, so ask again each time
        // instead of keeping it.
        int width = camera.Target?.Width ?? Screen.Width, height = camera.Target?.Height ?? Screen.Height;
        if (targets.TryGetValue(camera, out var target))
        {
            if (target.Width == width && target.Height == height)
                return target;
            target.Dispose();
        }
        return targets[camera] = Texture.Empty("camera", width, height);
    }

    public void Copy(Texture from, Texture? to, Material material)
    {
        var device = Device.Current;
        uint white = Color.White.Packed;
        // The texture's v runs against the quad's y: the bottom corners take v = 1 and the top
        // ones 0.
        corners[0] = new Vertex(new Vector2(0, 0), new Vector2(0, 1), white);
        corners[1] = new Vertex(new Vector2(1, 0), new Vector2(1, 1), white);
        corners[2] = new Vertex(new Vector2(1, 1), new Vector2(1, 0), white);
        corners[3] = new Vertex(new Vector2(0, 1), new Vector2(0, 0), white);
        // 0 means not made yet; later copies refill the same buffer.
        if (buffer == 0)
            buffer = device.MakeBuffer();
        device.FillBuffer(buffer, corners);
        device.SetTarget(to);
        device.Draw(buffer, 0, 1, new DrawState(from, material, default), new Rect(0, 0, 1, 1));
    }
}
