using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>An image's premultiplied pixels. They are large: dispose them right after use.</summary>
internal sealed unsafe class Pixels(int width, int height) : IDisposable
{
    // Memory straight from the system, which gets it back at once; a heap would keep it for each reading thread.
    private readonly MemoryMappedViewAccessor memory = MakeRoom((long)width * height * 4);

    public int Width => width;

    public int Height => height;

    public Span<byte> Rgba => new((void*)memory.SafeMemoryMappedViewHandle.DangerousGetHandle(), width * height * 4);

    public void Dispose() => memory.Dispose();

    private static MemoryMappedViewAccessor MakeRoom(long size)
    {
        using var file = MemoryMappedFile.CreateNew(null, size);
        return file.CreateViewAccessor(0, size);
    }
}

/// <summary>Reads PNG files.</summary>
internal static class PixelReader
{
    public static Pixels Read(ReadOnlySpan<byte> png)
    {
        unsafe
        {
            fixed (byte* from = png)
            {
                using var data = SKData.Create((nint)from, png.Length);
                using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture.");
                var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
                var pixels = new Pixels(info.Width, info.Height);
                fixed (byte* to = pixels.Rgba)
                    if (codec.GetPixels(info, (nint)to) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                        throw new InvalidDataException("The picture is damaged.");
                return pixels;
            }
        }
    }

    /// <summary>Width and height alone, from the file's first bytes.</summary>
    public static (int Width, int Height) ReadSize(ReadOnlySpan<byte> png) => png.Length < 24
        ? throw new InvalidDataException("This is no picture.")
        : (BinaryPrimitives.ReadInt32BigEndian(png[16..]), BinaryPrimitives.ReadInt32BigEndian(png[20..]));
}
