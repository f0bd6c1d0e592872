using System.Runtime.InteropServices;
using System.Text;

namespace Zuvivi.Engine;

/// <summary>Reads WAV files of 16 bit.</summary>
internal static class WavReader
{
    public static Sound Read(string name, ReadOnlySpan<byte> file)
    {
        if (file.Length < 12 || !Is(file, "RIFF") || !Is(file[8..], "WAVE"))
            throw new InvalidDataException($"{name} is no WAV file.");
        int rate = 0, channels = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            long length = BitConverter.ToUInt32(rest[4..]);
            var body = rest.Slice(8, (int)Math.Min(length, rest.Length - 8));
            if (Is(rest, "fmt ") && body.Length >= 16)
            {
                if (BitConverter.ToInt16(body[14..]) != 16)
                    throw new InvalidDataException($"{name} isn't of 16 bit.");
                channels = BitConverter.ToInt16(body[2..]);
                rate = BitConverter.ToInt32(body[4..]);
            }
            else if (Is(rest, "data") && channels is 1 or 2 && rate > 0)
            {
                return Sound.FromSamples(name, rate, channels, MemoryMarshal.Cast<byte, short>(body).ToArray());
            }
            rest = rest[(int)Math.Min(8 + length + length % 2, rest.Length)..];
        }
        throw new InvalidDataException($"{name} holds no sound of one or two channels.");
    }

    private static bool Is(ReadOnlySpan<byte> at, string mark) => at[..4].SequenceEqual(Encoding.ASCII.GetBytes(mark));
}
