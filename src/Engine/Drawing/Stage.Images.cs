namespace Zuvivi.Engine;

public static partial class Stage
{
    private sealed class ImageState
    {
        public readonly List<Texture> Spare = [];
        public readonly Vertex[] Corners = new Vertex[4];
        public int Buffer;
        public readonly Material Blur = new("Blur", ShaderKind.Blur);
    }

    /// <summary>Fills a texture, or the screen, with another texture, as it is or through a material.</summary>
    /// <param name="pass">The pass of a multi-pass shader.</param>
    public static void Copy(Texture from, Texture? to, Material? material = null, int pass = 0)
    {
        var device = Device.Current;
        if (!device.Draws)
            return;
        var my = Session.Of<ImageState>();
        if (my.Buffer == 0)
        {
            uint white = Color.White.Packed;
            my.Corners[0] = new Vertex(new Vector2(0, 0), new Vector2(0, 1), white);
            my.Corners[1] = new Vertex(new Vector2(1, 0), new Vector2(1, 1), white);
            my.Corners[2] = new Vertex(new Vector2(1, 1), new Vector2(1, 0), white);
            my.Corners[3] = new Vertex(new Vector2(0, 1), new Vector2(0, 0), white);
            my.Buffer = device.MakeBuffer();
            device.FillBuffer(my.Buffer, my.Corners);
        }
        device.SetTarget(to);
        if (to is not null)
            device.Clear(Color.Clear);
        device.Draw(
            my.Buffer,
            0,
            1,
            new DrawState(from, material ?? Material.Default(ShaderKind.Plain), default),
            new Rect(0, 0, 1, 1),
            pass
        );
    }

    /// <summary>Copies with a blur. A wide blur runs on a downsampled copy: it looks the same at a sixteenth of the cost.</summary>
    /// <param name="spread">How far the samples lie apart, in pixels of the source.</param>
    /// <param name="step">How much further they lie apart with each round.</param>
    public static void Blur(Texture source, Texture? destination, float spread, int rounds, float step = 1)
    {
        var blur = Session.Of<ImageState>().Blur;
        int part =
            spread >= 4 ? 4
            : spread >= 2 ? 2
            : 1;
        int width = Math.Max(source.Width / part, 1);
        int height = Math.Max(source.Height / part, 1);
        var (now, next) = (BorrowTexture(width, height), BorrowTexture(width, height));
        blur.SetFloat("_DownSampleValue", part);
        Copy(source, now, blur);
        for (int i = 0; i < rounds; i++)
        {
            blur.SetFloat("_DownSampleValue", (spread + i * step) / part);
            Copy(now, next, blur, 1);
            Copy(next, now, blur, 2);
        }
        Copy(now, destination);
        ReturnTexture(now);
        ReturnTexture(next);
    }

    /// <summary>A temporary render texture. Return it within the frame.</summary>
    public static Texture BorrowTexture(int width, int height)
    {
        var spare = Session.Of<ImageState>().Spare;
        for (int i = 0; i < spare.Count; i++)
            if (spare[i].Width == width && spare[i].Height == height)
            {
                var found = spare[i];
                spare.RemoveAt(i);
                return found;
            }
        return Texture.Empty("borrowed", width, height);
    }

    public static void ReturnTexture(Texture texture)
    {
        var spare = Session.Of<ImageState>().Spare;
        spare.Add(texture);
        // Drop textures of old sizes, which a window resize leaves behind.
        if (spare.Count <= 8)
            return;
        spare[0].Dispose();
        spare.RemoveAt(0);
    }

    private static void FreeSpareTextures()
    {
        var spare = Session.Of<ImageState>().Spare;
        spare.ForEach(static texture => texture.Dispose());
        spare.Clear();
    }
}
