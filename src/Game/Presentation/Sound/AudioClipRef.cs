namespace Zuvivi.Presentation;

/// <summary>A sound by the name of its place in the sound table, looked up when it is first needed.</summary>
public sealed class AudioClipRef(string clipName)
{
    private Sound? _audioClip;

    public Sound? AudioClip => _audioClip ??= AudioManager.Exists ? AudioManager.GetClipByVariableName(clipName) : null;

    /// <summary>The sound that a cell names; none for an empty cell.</summary>
    internal static AudioClipRef? Of(ExcelCell cell) => cell.HasValue ? new AudioClipRef(cell.cellData) : null;
}
