using System.Buffers.Binary;
using System.IO.MemoryMappedFiles;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>An image's premultiplied pixels. They are large: dispose them right after use.</summary>
/// <param name="levels">How many mipmap levels it has room for, the picture itself included.</param>
internal sealed unsafe class Pixels(int width, int height, int levels = 1) : IDisposable
{
    /// <summary>Smaller mip levels would bleed between neighbours in the atlas.</summary>
    public const int MipLevels = 4;

    // Memory straight from the system, which gets it back at once; a heap would keep it for each reading thread.
    private readonly MemoryMappedViewAccessor memory = MakeRoom(BytesOf(width, height, levels));

    public int Width => width;

    public int Height => height;

    public int Levels => levels;

    public int Bytes => BytesOf(width, height, levels);

    public Span<byte> Rgba => new((void*)StartOf(0), width * height * 4);

    public (int Width, int Height) SizeOf(int level) => (Math.Max(width >> level, 1), Math.Max(height >> level, 1));

    public nint StartOf(int level) => memory.SafeMemoryMappedViewHandle.DangerousGetHandle() + BytesOf(width, height, level);

    /// <summary>Fills each further level from the one before it.</summary>
    public void MakeMipmaps()
    {
        for (int level = 1; level < levels; level++)
        {
            using SKPixmap from = Map(level - 1);
            using SKPixmap to = Map(level);
            from.ScalePixels(to, new SKSamplingOptions(SKFilterMode.Linear));
        }

        SKPixmap Map(int level) =>
            new(new SKImageInfo(SizeOf(level).Width, SizeOf(level).Height, SKColorType.Rgba8888, SKAlphaType.Premul), StartOf(level));
    }

    public void Dispose() => memory.Dispose();

    private static int BytesOf(int width, int height, int levels) =>
        levels == 0 ? 0 : width * height * 4 + BytesOf(Math.Max(width / 2, 1), Math.Max(height / 2, 1), levels - 1);

    private static MemoryMappedViewAccessor MakeRoom(long size)
    {
        using var file = MemoryMappedFile.CreateNew(null, size);
        return file.CreateViewAccessor(0, size);
    }
}

/// <summary>Reads PNG files.</summary>
internal static class PixelReader
{
    public static Pixels Read(ReadOnlySpan<byte> png, int levels = 1)
    {
        unsafe
        {
            fixed (byte* from = png)
            {
                using var data = SKData.Create((nint)from, png.Length);
                using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture.");
                var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
                var pixels = new Pixels(info.Width, info.Height, levels);
                fixed (byte* to = pixels.Rgba)
                    if (codec.GetPixels(info, (nint)to) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                        throw new InvalidDataException("The picture is damaged.");
                pixels.MakeMipmaps();
                return pixels;
            }
        }
    }

    /// <summary>Width and height alone, from the file's first bytes.</summary>
    public static (int Width, int Height) ReadSize(ReadOnlySpan<byte> png) =>
        png.Length < 24
            ? throw new InvalidDataException("This is no picture.")
            : (BinaryPrimitives.ReadInt32BigEndian(png[16..]), BinaryPrimitives.ReadInt32BigEndian(png[20..]));
}
