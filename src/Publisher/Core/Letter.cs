namespace Zuvivi.Publisher;

/// <summary>A queued message.</summary>
/// <param name="Due">The delay in seconds at first, then the time of delivery.</param>
/// <param name="HeldFor">It is held until an answer about this subject has been delivered.</param>
internal readonly record struct Letter(string Subject, string Message, string Text, double Due = 0, string? HeldFor = null, int Frame = 0)
{
    public bool IsAbout(string subject) =>
        Subject.StartsWith(subject, StringComparison.Ordinal) && (Subject.Length == subject.Length || Subject[subject.Length] == ' ');
}
