using System.Security.Cryptography;
using System.Text;

namespace Zuvivi.App;

/// <summary>Enciphers texts with a key that the caller brings.</summary>
public sealed class Crypter(string key, byte[] initialisationVector)
{
    public string encrypt(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        using var cipher = Make();
        using var transform = cipher.CreateEncryptor();
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        return Convert.ToBase64String(transform.TransformFinalBlock(bytes, 0, bytes.Length));
    }

    public string decrypt(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        using var cipher = Make();
        using var transform = cipher.CreateDecryptor();
        byte[] bytes = Convert.FromBase64String(text);
        return Encoding.UTF8.GetString(transform.TransformFinalBlock(bytes, 0, bytes.Length));
    }

    private Aes Make()
    {
        var cipher = Aes.Create();
        cipher.Mode = CipherMode.CBC;
        cipher.Padding = PaddingMode.ISO10126;
        cipher.Key = Convert.FromHexString(key.Trim());
        cipher.IV = initialisationVector;
        return cipher;
    }
}
