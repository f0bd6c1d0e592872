using System.Security.Cryptography;
using System.Text;

namespace Zuvivi.App;

/// <summary>Digests that serve as ids.</summary>
public static class MD5Tool
{
    /// <summary>32 digits in lower case.</summary>
    public static string CalculateMD5Hash(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
