namespace Zuvivi.Engine;

/// <summary>Reads a song while it plays: whole, the songs would take more memory than all other sounds together.</summary>
internal sealed class SoundStream(Sound clip)
{
    private const int FramesOfPart = 1 << 15;

    private short[] samples = new short[FramesOfPart * clip.Channels];
    private short[] spare = new short[FramesOfPart * clip.Channels];
    private int part = -1;
    private int nextPart = -1;
    private Task ahead = Task.CompletedTask;

    /// <summary>Copies samples that lie within the clip.</summary>
    public void Copy(int frame, Span<short> to)
    {
        while (to.Length > 0)
        {
            if (frame / FramesOfPart != part)
                Turn(frame / FramesOfPart);
            var from = samples.AsSpan(frame % FramesOfPart * clip.Channels);
            int count = Math.Min(to.Length, from.Length);
            from[..count].CopyTo(to);
            to = to[count..];
            frame += count / clip.Channels;
        }
    }

    // The device never waits for the file: the next part is there long before it is heard.
    private void Turn(int wanted)
    {
        ahead.Wait();
        if (wanted == nextPart)
            (samples, spare) = (spare, samples);
        else
            clip.Read(wanted * FramesOfPart, samples);
        part = wanted;
        nextPart = (part + 1) * FramesOfPart < clip.Frames ? part + 1 : 0;
        var (to, start) = (spare, nextPart * FramesOfPart);
        ahead = Task.Run(() => clip.Read(start, to));
    }
}
