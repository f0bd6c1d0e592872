namespace Zuvivi.Publisher;

/// <summary>A queued message.</summary>
/// <param name="Due">Seconds that it waits, then the moment at which it goes.</param>
/// <param name="HeldFor">It waits until an answer about this subject has gone.</param>
internal readonly record struct Letter(string Subject, string Message, string Text, double Due = 0, string? HeldFor = null, int Frame = 0)
{
    public bool IsAbout(string subject) =>
        Subject.StartsWith(subject, StringComparison.Ordinal) && (Subject.Length == subject.Length || Subject[subject.Length] == ' ');
}
