using System.Runtime.CompilerServices;

namespace Zuvivi.Foundation;

/// <summary>A key of a sync object: a text, or an integer that stands for its decimal text.</summary>
public readonly record struct SyncKey(string? Text)
{
    public static implicit operator SyncKey(string? text) => new(text);

    public static implicit operator SyncKey(int number) => new(IntToString.Get(number));

    /// <summary>The key of an enum value.</summary>
    public static SyncKey Of<TKey>(TKey key)
        where TKey : struct, Enum
    {
        return Unsafe.SizeOf<TKey>() == sizeof(int) ? Unsafe.BitCast<TKey, int>(key) : Convert.ToInt32(key);
    }
}
