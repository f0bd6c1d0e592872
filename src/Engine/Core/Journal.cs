namespace Zuvivi.Engine;

/// <summary>The severity of a log line.</summary>
public enum Weight
{
    Info,
    Warning,
    Error,
}

/// <summary>
/// The developer's log. It keeps the last lines and all errors, so that a test can ask what went wrong.
/// </summary>
public sealed class Journal
{
    private const int Kept = 500;
    private readonly Queue<(Weight Weight, string Text)> lines = new();
    private readonly List<string> errors = [];
    private readonly List<string> expected = [];

    /// <summary>Called for each line, also to write it to a file.</summary>
    public event Action<Weight, string>? Written;

    public IEnumerable<(Weight Weight, string Text)> Lines => lines;

    /// <summary>Errors that no test has announced with <see cref="Expect"/>.</summary>
    public IReadOnlyList<string> UnexpectedErrors => errors;

    public void Info(string text) => Write(Weight.Info, text);

    public void Warning(string text) => Write(Weight.Warning, text);

    public void Error(string text) => Write(Weight.Error, text);

    /// <summary>Announces one error whose text contains this; the next such error isn't unexpected.</summary>
    public void Expect(string part) => expected.Add(part);

    /// <summary>Announced errors that haven't come yet.</summary>
    public IReadOnlyList<string> StillExpected => expected;

    private void Write(Weight weight, string text)
    {
        lines.Enqueue((weight, text));
        if (lines.Count > Kept)
            lines.Dequeue();
        if (weight == Weight.Error)
        {
            int index = expected.FindIndex(part => text.Contains(part, StringComparison.Ordinal));
            if (index >= 0)
                expected.RemoveAt(index);
            else
                errors.Add(text);
        }
        Written?.Invoke(weight, text);
    }
}
