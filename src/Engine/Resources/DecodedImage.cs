using SkiaSharp;

namespace Zuvivi.Engine;

/// <summary>A picture from outside the game's content, decoded in memory.</summary>
public sealed class DecodedImage : IDisposable
{
    private const int JpegQuality = 90;

    private readonly SKBitmap bitmap;
    private Texture? texture;

    private DecodedImage(SKBitmap bitmap) => this.bitmap = bitmap;

    /// <summary>Made on first use; it lives as long as the image.</summary>
    public Texture Texture => texture ??= Texture.FromPremultiplied("", bitmap.Width, bitmap.Height, bitmap.GetPixelSpan());

    /// <summary>Null when the bytes are no picture.</summary>
    public static DecodedImage? Decode(byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        return
            codec is not null
            && SKBitmap.Decode(codec, new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul))
                is { } bitmap
            ? new DecodedImage(bitmap)
            : null;
    }

    public byte[] EncodePng() => Encode(SKEncodedImageFormat.Png);

    public byte[] EncodeJpg() => Encode(SKEncodedImageFormat.Jpeg);

    public void Dispose()
    {
        texture?.Dispose();
        bitmap.Dispose();
    }

    private byte[] Encode(SKEncodedImageFormat format)
    {
        using var data = bitmap.Encode(format, JpegQuality);
        return data.ToArray();
    }
}
