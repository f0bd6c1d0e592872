using System.Buffers.Binary;
using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>A picture's pixels, colours multiplied by alpha.</summary>
internal sealed record Pixels(int Width, int Height, byte[] Rgba);

/// <summary>Reads PNG files.</summary>
internal static class PixelReader
{
    public static Pixels Read(ReadOnlySpan<byte> png)
    {
        using var data = SKData.CreateCopy(png);
        using var codec = SKCodec.Create(data) ?? throw new InvalidDataException("This is no picture.");
        var info = new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var rgba = new byte[info.BytesSize];
        unsafe
        {
            fixed (byte* to = rgba)
                if (codec.GetPixels(info, (nint)to) is not (SKCodecResult.Success or SKCodecResult.IncompleteInput))
                    throw new InvalidDataException("The picture is damaged.");
        }
        return new Pixels(info.Width, info.Height, rgba);
    }

    /// <summary>Width and height alone, from the file's first bytes.</summary>
    public static (int Width, int Height) ReadSize(ReadOnlySpan<byte> png) => png.Length < 24
        ? throw new InvalidDataException("This is no picture.")
        : (BinaryPrimitives.ReadInt32BigEndian(png[16..]), BinaryPrimitives.ReadInt32BigEndian(png[20..]));
}
