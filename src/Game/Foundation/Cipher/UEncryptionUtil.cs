using System.Buffers;
using System.Buffers.Text;
using System.Runtime.InteropServices;
using System.Text;

namespace Zuvivi.Foundation;

/// <summary>
/// The cipher that keeps tables, maps and stored rows from being read or edited by hand. It is obfuscation, not security: never trust
/// data because it could be deciphered.
/// </summary>
public static class UEncryptionUtil
{
    /// <summary>The key of all stored rows and built tables: with another one none of them can be read.</summary>
    private static readonly string passworld_key = ReadKey();

    // Every text starts the cipher afresh with the same key, so all share one key stream: it is worth keeping.
    private static readonly CipherStream stream = new(Encoding.Unicode.GetBytes(passworld_key));

    /// <summary>The text, enciphered, as Base64.</summary>
    public static string Encrypt(string text)
    {
        ArgumentNullException.ThrowIfNull(text);
        return Encrypt(text.AsSpan());
    }

    /// <summary>The text, enciphered, as Base64.</summary>
    public static string Encrypt(ReadOnlySpan<char> text)
    {
        var plain = MemoryMarshal.AsBytes(text);
        byte[] bytes = ArrayPool<byte>.Shared.Rent(plain.Length);
        var target = bytes.AsSpan(0, plain.Length);
        stream.Apply(plain, target);
        string result = Convert.ToBase64String(target);
        ArrayPool<byte>.Shared.Return(bytes);
        return result;
    }

    /// <summary>The same as UTF-8 bytes, which is how the database takes a camp's long text.</summary>
    /// <param name="target">As long as <see cref="LengthInUtf8"/> says.</param>
    public static void EncryptToUtf8(ReadOnlySpan<char> text, Span<byte> target)
    {
        var plain = MemoryMarshal.AsBytes(text);
        stream.Apply(plain, target[..plain.Length]);
        Base64.EncodeToUtf8InPlace(target, plain.Length, out _);
    }

    /// <summary>The bytes of an enciphered text of so many characters.</summary>
    public static int LengthInUtf8(int characters) => Base64.GetMaxEncodedToUtf8Length(characters * sizeof(char));

    /// <summary>The plain text of a Base64 text. Fails with a format error when it isn't one.</summary>
    public static string Decrypt(string text)
    {
        ArgumentNullException.ThrowIfNull(text);
        byte[] bytes = Convert.FromBase64String(text);
        return string.Create((bytes.Length + 1) / 2, bytes, static (chars, bytes) =>
        {
            // An odd trailing byte becomes the replacement character.
            if (bytes.Length % 2 != 0)
                chars[^1] = '\uFFFD';
            var target = MemoryMarshal.AsBytes(chars)[..(bytes.Length & ~1)];
            stream.Apply(bytes.AsSpan(0, target.Length), target);
        });
    }

    /// <summary>The cipher itself, RC4. The same call deciphers.</summary>
    public static byte[] Encrypt(byte[] key, byte[] data)
    {
        byte[] result = new byte[data.Length];
        new CipherStream(key).Apply(data, result);
        return result;
    }

    private static string ReadKey()
    {
        using var file = typeof(UEncryptionUtil).Assembly.GetManifestResourceStream("passworld_key")
            ?? throw new InvalidOperationException("The setting passworld_key is missing.");
        string key = new StreamReader(file).ReadToEnd().TrimEnd('\r', '\n');
        return key.Length == 14 ? key : throw new InvalidOperationException("The setting passworld_key must have 14 characters.");
    }
}
