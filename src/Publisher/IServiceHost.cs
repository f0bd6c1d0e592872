namespace Zuvivi.Publisher;

/// <summary>The UI and platform functions that the services need from their host.</summary>
public interface IServiceHost
{
    /// <summary>The game's window has the focus.</summary>
    bool HasFocus { get; }

    /// <summary>Plays the short show that stands in for a video; answers whether it was seen to the end.</summary>
    void ShowIntermission(string placement, Action<bool> seenToTheEnd);

    void AskToBuy(OrderQuestion question, Action<bool> answered);

    /// <summary>Asks whether the computer's date is right, until the player has answered.</summary>
    /// <param name="today">The date at the moment of the question, which may have to wait.</param>
    void AskDate(Func<DateTime> today, Action<bool> isRight);

    void PickFolder(string purpose, Action<string?> picked);

    void ShowBusy(bool busy);

    void Notify(string title, string body);

    /// <summary>Tells the player of a problem, by its term.</summary>
    void Tell(string term);

    void CopyText(string text);

    string Translate(string term);

    void Quit();
}
