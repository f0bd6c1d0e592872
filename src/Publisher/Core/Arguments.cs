namespace Zuvivi.Publisher;

/// <summary>The arguments of one call, in the bridge's order.</summary>
internal readonly struct Arguments(object?[] values)
{
    public int Count => values.Length;

    public object? this[int index] => index < values.Length ? values[index] : null;

    public string Text(int index) => this[index] as string ?? "";

    public int Int(int index) => Convert.ToInt32(this[index]);
}
