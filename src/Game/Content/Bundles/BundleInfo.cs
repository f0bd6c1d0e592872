using System.Text.Json.Serialization;

namespace Zuvivi.Content;

/// <summary>What the catalogue says of one bundle.</summary>
public sealed class BundleInfo
{
    /// <summary>The file's name, also the bundle's id.</summary>
    [JsonPropertyName("name")]
    public string Name { get; init; } = "";

    /// <summary>A higher one than the file at hand means that the file is out of date.</summary>
    [JsonPropertyName("version")]
    public uint Version { get; init; }

    [JsonPropertyName("crc")]
    public uint Crc { get; init; }

    /// <summary>The file's exact size.</summary>
    [JsonPropertyName("bytes")]
    public long Bytes { get; init; }

    /// <summary>The names of the assets in it.</summary>
    [JsonPropertyName("assets")]
    public string[] Assets { get; init; } = [];

    /// <summary>Bundles that must be open before this one.</summary>
    [JsonPropertyName("deps")]
    public string[] Deps { get; init; } = [];

    /// <summary>True when a file of that size and checksum is this bundle.</summary>
    public bool IsWhole(ReadOnlySpan<byte> file) => file.Length == Bytes && Checksum.Of(file) == Crc;
}
