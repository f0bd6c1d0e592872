namespace Zuvivi.Engine;

/// <summary>A GPU texture. Without a GPU it still has its name and size.</summary>
public sealed class Texture : IDisposable
{
    private readonly Device device = Device.Current;
    private readonly Func<Pixels>? read;
    private Task<Pixels>? reading;
    private int number;

    private Texture(string name, int width, int height, TextureUse use)
    {
        (Name, Width, Height) = (name, width, height);
        number = device.MakeTexture(width, height, use);
    }

    private Texture(string name, int width, int height, Func<Pixels> read) => (Name, Width, Height, this.read) = (name, width, height, read);

    [Names(ContentKind.Mixed)] public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>One white pixel, for plain areas of colour.</summary>
    public static Texture White => Session.Of<Common>().White;

    /// <summary>Whether it takes memory on the GPU.</summary>
    internal bool IsLoaded => number != 0;

    internal int Number
    {
        get
        {
            if (number == 0 && read is not null && device.Draws)
                TakePixels();
            return number;
        }
    }

    /// <param name="straightRgba">Four bytes a pixel, top row first, colours not multiplied by alpha.</param>
    /// <param name="shrinks">True to generate mipmaps, for textures that are drawn smaller than they are.</param>
    public static Texture FromPixels(string name, int width, int height, ReadOnlySpan<byte> straightRgba, bool shrinks = true)
    {
        var made = new Texture(name, width, height, shrinks ? TextureUse.Shrinks : TextureUse.Plain);
        made.Update(0, 0, width, height, straightRgba);
        return made;
    }

    /// <summary>The same from colours that are already multiplied by alpha, as SkiaSharp draws them.</summary>
    public static Texture FromPremultiplied(string name, int width, int height, ReadOnlySpan<byte> rgba, bool shrinks = true)
    {
        var made = new Texture(name, width, height, shrinks ? TextureUse.Shrinks : TextureUse.Plain);
        made.UpdatePremultiplied(0, 0, width, height, rgba);
        return made;
    }

    /// <summary>A texture that is loaded in the background on first use. The loaded image may be smaller than the nominal size that sprites use.</summary>
    internal static Texture Later(string name, int width, int height, Func<Pixels> read) => new(name, width, height, read);

    /// <summary>Starts loading, since it is about to be drawn.</summary>
    internal void Want()
    {
        if (read is not null && reading is null && number == 0 && device.Draws)
            reading = Task.Run(read);
    }

    /// <summary>Reloads it, because the screen needs another resolution.</summary>
    internal void ReadAgain()
    {
        if (number == 0 && reading is null)
            return;
        Dispose();
        Want();
    }

    private void TakePixels()
    {
        Want();
        using var pixels = reading!.GetAwaiter().GetResult();
        reading = null;
        number = device.MakeTexture(pixels.Width, pixels.Height, TextureUse.Shrinks);
        device.UpdateTexture(number, 0, 0, pixels.Width, pixels.Height, pixels.Rgba);
    }

    /// <summary>An empty picture that cameras can draw to, and that can be updated in parts.</summary>
    public static Texture Empty(string name, int width, int height) => new(name, width, height, TextureUse.Target);

    /// <summary>What a sprite shows, as a picture of its own.</summary>
    public static Texture CutOut(Sprite sprite)
    {
        var view = new Rect(0, 0, sprite.Area.Width, sprite.Area.Height);
        var made = Empty(sprite.Name, (int)view.Width, (int)view.Height);
        var device = Device.Current;
        if (!device.Draws)
            return made;
        var list = new DrawList();
        list.Quad(sprite.Texture, Corners.Of(view), sprite.Area, Color.White, Material.Default(ShaderKind.Plain));
        int buffer = device.MakeBuffer();
        device.FillBuffer(buffer, list.Corners);
        device.SetTarget(made);
        device.Draw(buffer, 0, 1, list.Runs[0].State, view);
        device.SetTarget(null);
        device.FreeBuffer(buffer);
        return made;
    }

    /// <summary>
    /// Replaces a part. It shows at once, also where quads of this frame were already written, since drawing comes last.
    /// </summary>
    public void Update(int x, int y, int width, int height, ReadOnlySpan<byte> straightRgba)
    {
        if (!device.Draws)
            return;
        var pixels = System.Buffers.ArrayPool<byte>.Shared.Rent(width * height * 4);
        Alpha.Premultiply(straightRgba[..(width * height * 4)], pixels);
        device.UpdateTexture(Number, x, y, width, height, pixels);
        System.Buffers.ArrayPool<byte>.Shared.Return(pixels);
    }

    public void UpdatePremultiplied(int x, int y, int width, int height, ReadOnlySpan<byte> rgba) =>
        device.UpdateTexture(Number, x, y, width, height, rgba);

    public void Dispose()
    {
        if (number != 0)
            device.FreeTexture(number);
        number = 0;
        // Pixels that were read ahead and never drawn.
        reading?.ContinueWith(static read => read.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        reading = null;
    }

    public override string ToString() => $"{Name} ({Width} x {Height})";

    private sealed class Common
    {
        public readonly Texture White = FromPixels("white", 1, 1, [255, 255, 255, 255], shrinks: false);
    }
}
