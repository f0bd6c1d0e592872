namespace Zuvivi.Engine;

/// <summary>A sound or a piece of music, ready to be played any number of times at once.</summary>
public sealed class Sound
{
    // Longer ones take most of the memory: they are read again when no voice has held them for a while.
    private const float LongestKept = 1;

    // Songs.
    private const float LongestWhole = 10;

    private readonly Func<short[]> read;
    private readonly PartReader? readPart;
    private readonly WeakReference<short[]?> samples = new(null);
    private short[]? kept;

    /// <param name="readPart">Reads samples from a frame on, for clips that are too long to be held.</param>
    internal Sound(string name, int rate, int channels, int frames, Func<short[]> read, PartReader? readPart = null)
    {
        (Name, Rate, Channels, Frames) = (name, rate, channels, frames);
        (this.read, this.readPart) = (read, readPart);
    }

    internal delegate void PartReader(int frame, Span<short> to);

    public string Name { get; }

    /// <summary>Seconds from begin to end.</summary>
    public float Length => (float)Frames / Rate;

    internal int Rate { get; }

    internal int Channels { get; }

    internal int Frames { get; }

    /// <summary>It is read while it plays.</summary>
    internal bool IsStreamed => readPart is not null && Length > LongestWhole;

    /// <summary>The samples if they are in memory; they are loaded on first audible playback.</summary>
    internal short[]? SamplesIfRead => kept ?? (samples.TryGetTarget(out var held) ? held : null);

    internal short[] Samples
    {
        get
        {
            if (SamplesIfRead is { } known)
                return known;
            short[] made = read();
            if (Length <= LongestKept)
                kept = made;
            else
                samples.SetTarget(made);
            return made;
        }
    }

    /// <param name="samples">Interleaved when there are two channels.</param>
    public static Sound FromSamples(string name, int rate, int channels, short[] samples)
    {
        var made = new Sound(name, rate, channels, samples.Length / channels, () => samples);
        made.kept = samples;
        return made;
    }

    /// <summary>Reads samples from a frame on, and silence after the end. What can't be read is silent, too.</summary>
    internal void Read(int frame, Span<short> to)
    {
        int count = Math.Clamp((Frames - frame) * Channels, 0, to.Length);
        to[count..].Clear();
        try
        {
            readPart!(frame, to[..count]);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            to.Clear();
        }
    }

    public override string ToString() => Name;
}
