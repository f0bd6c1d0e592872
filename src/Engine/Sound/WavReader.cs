using System.Runtime.InteropServices;
using System.Text;

namespace Zuvivi.Engine;

/// <summary>Reads WAV files of 16 bit.</summary>
internal static class WavReader
{
    /// <summary>How much of a file's start is enough to know its length.</summary>
    public const int HeadLength = 4096;

    /// <param name="head">The file's start.</param>
    /// <param name="length">The whole file's length.</param>
    /// <param name="readAll">Reads the whole file on first audible playback.</param>
    /// <param name="readPart">Reads bytes from a place in the file on.</param>
    public static Sound Read(
        string name,
        ReadOnlySpan<byte> head,
        long length,
        Func<ReadOnlyMemory<byte>> readAll,
        ContentSource.PartReader? readPart = null
    )
    {
        if (head.Length < 12 || !Is(head, "RIFF") || !Is(head[8..], "WAVE"))
            throw new InvalidDataException($"{name} is no WAV file.");
        int rate = 0;
        int channels = 0;
        for (long at = 12; at + 8 <= head.Length; )
        {
            var part = head[(int)at..];
            long size = BitConverter.ToUInt32(part[4..]);
            if (Is(part, "fmt ") && part.Length >= 24)
            {
                if (BitConverter.ToInt16(part[22..]) != 16)
                    throw new InvalidDataException($"{name} isn't of 16 bit.");
                channels = BitConverter.ToInt16(part[10..]);
                rate = BitConverter.ToInt32(part[12..]);
            }
            else if (Is(part, "data") && channels is 1 or 2 && rate > 0)
            {
                int start = (int)at + 8;
                int frames = (int)(Math.Min(size, length - start) / (2 * channels));
                return new Sound(
                    name,
                    rate,
                    channels,
                    frames,
                    () => MemoryMarshal.Cast<byte, short>(readAll().Span.Slice(start, frames * 2 * channels)).ToArray(),
                    readPart is null ? null : (frame, to) => readPart(start + frame * 2L * channels, MemoryMarshal.AsBytes(to))
                );
            }
            at += 8 + size + size % 2;
        }
        throw new InvalidDataException($"{name} holds no sound of one or two channels.");
    }

    private static bool Is(ReadOnlySpan<byte> at, string mark) => at[..4].SequenceEqual(Encoding.ASCII.GetBytes(mark));
}
