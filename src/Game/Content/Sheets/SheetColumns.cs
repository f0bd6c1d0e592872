namespace Zuvivi.Content;

/// <summary>The headers of one sheet, shared by all of its rows.</summary>
internal sealed class SheetColumns
{
    public SheetColumns(IEnumerable<string> headers)
    {
        Headers = [.. headers];
        for (int i = 0; i < Headers.Length; i++)
        {
            if (!Places.TryAdd(Headers[i], i))
            {
                MyDebug.LogErrorSp("key repeat error!!!!key:" + Headers[i]);
                Places[Headers[i]] = i;
            }
        }
    }

    public string[] Headers { get; }

    /// <summary>Where each column stands. Of two with the same header the later one counts.</summary>
    public Dictionary<string, int> Places { get; } = new(StringComparer.Ordinal);
}
