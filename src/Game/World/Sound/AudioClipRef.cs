namespace Zuvivi.Worlds;

/// <summary>A sound by its slot name in the sound table, looked up on first use.</summary>
public sealed class AudioClipRef(string clipName)
{
    private Sound? _audioClip;

    public Sound? AudioClip => _audioClip ??= AudioManager.Exists ? AudioManager.GetClipByVariableName(clipName) : null;

    /// <summary>The sound that a cell names; null for an empty cell.</summary>
    internal static AudioClipRef? Of(ExcelCell cell) => cell.HasValue ? new AudioClipRef(cell.cellData) : null;
}
