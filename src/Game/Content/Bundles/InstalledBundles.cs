using System.Text.Json;

namespace Zuvivi.Content;

/// <summary>
/// Remembers which version of each bundle lies in the data folder. A size alone can't tell: an old file may be as long
/// as the new one.
/// </summary>
internal static class InstalledBundles
{
    private const string FileName = "installed.json";

    private sealed class State
    {
        public Dictionary<string, uint[]>? Known;
    }

    private static Dictionary<string, uint[]> Known => Session.Of<State>().Known ??= Read();

    /// <summary>True when the file in the data folder is exactly the bundle that the catalogue means.</summary>
    public static bool Has(BundleInfo info) =>
        Known.TryGetValue(info.Name, out uint[]? mark)
        && mark is [var version, var crc]
        && version == info.Version
        && crc == info.Crc
        && new FileInfo(AssetBundleUtil.LocalPath(info.Name)) is { Exists: true } file
        && file.Length == info.Bytes;

    /// <summary>Puts a bundle in place of an older one.</summary>
    /// <returns>False when these bytes aren't that bundle; then nothing changes.</returns>
    public static bool Install(BundleInfo info, byte[] bytes)
    {
        if (!info.IsWhole(bytes))
            return false;
        // Between the two writes the file is newer than its mark: it then counts as missing and is fetched again.
        SafeFile.Write(AssetBundleUtil.LocalPath(info.Name), bytes);
        Known[info.Name] = [info.Version, info.Crc];
        SafeFile.Write(AssetBundleUtil.LocalPath(FileName), JsonSerializer.Serialize(Known));
        return true;
    }

    private static Dictionary<string, uint[]> Read()
    {
        try
        {
            return SafeFile.ReadText(AssetBundleUtil.LocalPath(FileName)) is { } text
                ? JsonSerializer.Deserialize<Dictionary<string, uint[]>>(text) ?? []
                : [];
        }
        catch (JsonException)
        {
            return [];
        }
    }
}
