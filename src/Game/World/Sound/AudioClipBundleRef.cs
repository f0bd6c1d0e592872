namespace Zuvivi.Worlds;

/// <summary>A sound or a bundle of sounds by name; a name that contains "Bundle" means a bundle.</summary>
public sealed class AudioClipBundleRef(string clipName)
{
    private readonly bool isBundle = clipName.Contains("Bundle", StringComparison.Ordinal);
    private Sound? _audioClip;
    private List<Sound>? _audioClipBundle;

    public Sound? AudioClip => isBundle ? null : _audioClip ??= AudioManager.Exists ? AudioManager.GetClipByVariableName(clipName) : null;

    public List<Sound>? AudioBundleClip =>
        isBundle ? _audioClipBundle ??= AudioManager.Exists ? AudioManager.GetBundleByVariableName(clipName) : null : null;

    /// <summary>What a cell names; null for an empty cell.</summary>
    internal static AudioClipBundleRef? Of(ExcelCell cell) => cell.HasValue ? new AudioClipBundleRef(cell.cellData) : null;
}
