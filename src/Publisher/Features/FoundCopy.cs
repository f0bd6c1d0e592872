namespace Zuvivi.Publisher;

/// <summary>The copy in the folder, while it holds another garden than this computer's and the player hasn't chosen between the two.</summary>
internal sealed class FoundCopy
{
    private (AccountCopy Copy, bool IsBeingTaken)? state;

    /// <summary>Null without one.</summary>
    public AccountCopy? Copy => state?.Copy;

    /// <summary>Empty without one.</summary>
    public string Version => Copy?.Version ?? "";

    /// <summary>The game reads the copy's documents. Until that ends it stays the one that the player was shown.</summary>
    public bool IsBeingTaken => state is (_, true);

    public void Show(AccountCopy? copy) => state = copy is null ? null : (copy, false);

    public void Open() => state = Copy is { } copy ? (copy, true) : null;

    public void Close() => Show(Copy);

    /// <summary>The copy that a collection is read from; null for the own documents.</summary>
    public AccountCopy? SourceOf(string collection) =>
        // Mails stay the own ones until the copy is taken.
        collection == AccountCopy.Summary
        || IsBeingTaken && collection != Mailbox.Collection
            ? Copy
            : null;
}
