namespace Zuvivi.Engine;

/// <summary>A sound or a piece of music, ready to be played any number of times at once.</summary>
public sealed class Sound
{
    private readonly Lazy<short[]> samples;

    internal Sound(string name, int rate, int channels, int frames, Func<short[]> read)
    {
        (Name, Rate, Channels, Frames) = (name, rate, channels, frames);
        samples = new(read);
    }

    public string Name { get; }

    /// <summary>Seconds from begin to end.</summary>
    public float Length => (float)Frames / Rate;

    internal int Rate { get; }

    internal int Channels { get; }

    internal int Frames { get; }

    /// <summary>True once the samples are in memory; they are loaded on first audible playback.</summary>
    internal bool IsRead => samples.IsValueCreated;

    internal short[] Samples => samples.Value;

    /// <param name="samples">Interleaved when there are two channels.</param>
    public static Sound FromSamples(string name, int rate, int channels, short[] samples)
    {
        var made = new Sound(name, rate, channels, samples.Length / channels, () => samples);
        _ = made.Samples;
        return made;
    }

    public override string ToString() => Name;
}
