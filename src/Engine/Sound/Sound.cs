namespace Zuvivi.Engine;

/// <summary>A sound or a piece of music, ready to be played any number of times at once.</summary>
public sealed class Sound
{
    private Sound(string name, int rate, int channels, short[] samples) =>
        (Name, Rate, Channels, Samples) = (name, rate, channels, samples);

    public string Name { get; }

    /// <summary>Seconds from begin to end.</summary>
    public float Length => (float)Frames / Rate;

    internal int Rate { get; }

    internal int Channels { get; }

    internal int Frames => Samples.Length / Channels;

    internal short[] Samples { get; }

    /// <param name="samples">Left and right in turn when there are two channels.</param>
    public static Sound FromSamples(string name, int rate, int channels, short[] samples) => new(name, rate, channels, samples);
}
