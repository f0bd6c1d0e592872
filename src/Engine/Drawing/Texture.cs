namespace Zuvivi.Engine;

/// <summary>A GPU texture. Without a GPU it still has its name and size.</summary>
public sealed class Texture : IDisposable
{
    private readonly Device device = Device.Current;
    private readonly Func<Sharpness, Pixels>? read;
    private Task<Pixels>? reading;
    private Sharpness sharpness;
    private int number;

    private Texture(string name, int width, int height, TextureUse use)
    {
        (Name, Width, Height) = (name, width, height);
        number = device.MakeTexture(width, height, use);
    }

    private Texture(string name, int width, int height, Func<Sharpness, Pixels> read) =>
        (Name, Width, Height, this.read) = (name, width, height, read);

    [Names(ContentKind.Mixed)]
    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>One white pixel, for plain areas of colour.</summary>
    public static Texture White => Session.Of<Common>().White;

    /// <summary>Whether it takes memory on the GPU.</summary>
    internal bool IsLoaded => number != 0;

    /// <summary>Bytes that the pixels of a content picture take now.</summary>
    internal int Bytes { get; private set; }

    /// <summary>The last frame in which a camera asked for it.</summary>
    internal int WantedAt { get; private set; }

    /// <summary>Waits for a picture that isn't loaded. One that is being read in another size keeps its old pixels until then.</summary>
    internal int Number
    {
        get
        {
            if (number == 0 && read is not null && reading is null)
                Want(AtlasPages.SharpnessOfScreen, WantedAt);
            if (reading is not null && (number == 0 || reading.IsCompleted))
                FinishReading();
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
    internal static Texture Later(string name, int width, int height, Func<Sharpness, Pixels> read) => new(name, width, height, read);

    /// <summary>Starts loading it in at least that resolution, since it is about to be drawn.</summary>
    internal void Want(Sharpness needed, int frame)
    {
        WantedAt = frame;
        if (read is not null && (needed > sharpness || number == 0 && reading is null) && device.Draws)
            BeginReading(needed);
    }

    /// <summary>Reloads it in a lower resolution, if that is enough.</summary>
    internal void Reduce(Sharpness needed)
    {
        if (needed < sharpness && number != 0)
            BeginReading(needed);
    }

    /// <summary>Waits for the pixels that are being read, and hands them to the graphics card.</summary>
    internal void FinishReading()
    {
        if (reading is null)
            return;
        var pixels = ResultOf(reading);
        reading = null;
        if (number != 0)
            device.FreeTexture(number);
        number = device.MakeTexture(pixels);
        Bytes = pixels.Bytes;
        // Returning the memory takes as long as filling the texture.
        Task.Run(pixels.Dispose);
        Stage.NotePageLoaded();
    }

    // A damaged file leaves a gap in the picture; it doesn't end the game.
    private Pixels ResultOf(Task<Pixels> reading)
    {
        try
        {
            return reading.GetAwaiter().GetResult();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Session.Log.Error($"Picture \"{Name}\" can't be read: {e.Message}");
            return new Pixels(1, 1);
        }
    }

    private void BeginReading(Sharpness size)
    {
        DropReading();
        sharpness = size;
        reading = Task.Run(() => read!(size));
    }

    private void DropReading()
    {
        reading?.ContinueWith(static read => read.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        reading = null;
    }

    /// <summary>An empty picture that cameras can draw to, and that can be updated in parts.</summary>
    public static Texture Empty(string name, int width, int height) => new(name, width, height, TextureUse.Target);

    /// <summary>A picture for white shapes such as glyphs. Its pixels are undefined until they are updated.</summary>
    internal static Texture ForWhiteShapes(string name, int width, int height) => new(name, width, height, TextureUse.White);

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
        number = Bytes = 0;
        DropReading();
    }

    public override string ToString() => $"{Name} ({Width} x {Height})";

    private sealed class Common
    {
        public readonly Texture White = FromPixels("white", 1, 1, [255, 255, 255, 255], shrinks: false);
    }
}
