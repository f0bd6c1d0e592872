using System.Buffers.Binary;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>A picture's pixels, colours multiplied by alpha. They are large: whoever has used them lets go of them at once.</summary>
internal sealed unsafe class Pixels(int width, int height) : IDisposable
{
    private void* memory = NativeMemory.Alloc((nuint)width * (nuint)height * 4);

    ~Pixels() => NativeMemory.Free(memory);

    public int Width => width;

    public int Height => height;

    public Span<byte> Rgba => new(memory, width * height * 4);

    public void Dispose()
    {
        NativeMemory.Free(memory);
        memory = null;
        GC.SuppressFinalize(this);
    }
}

/// <summary>Reads PNG files.</summary>
internal static class PixelReader
{
    public static Pixels Read(ReadOnlySpan<byte> png)
    {
        using var data = SKData.CreateCopy(png);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new Pixels(info.Width, info.Height);
        unsafe
        {
            fixed (byte* to = pixels.Rgba)
                if (codec.GetPixels(info, (nint)to) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    throw new InvalidDataException("The picture is damaged.");
        }
        return pixels;
    }

    /// <summary>Width and height alone, from the file's first bytes.</summary>
    public static (int Width, int Height) ReadSize(ReadOnlySpan<byte> png) => png.Length < 24
        ? throw new InvalidDataException("This is no picture.")
        : (BinaryPrimitives.ReadInt32BigEndian(png[16..]), BinaryPrimitives.ReadInt32BigEndian(png[20..]));
}
