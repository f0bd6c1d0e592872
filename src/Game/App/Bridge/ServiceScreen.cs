using Zuvivi.Publisher;

namespace Zuvivi.App;

/// <summary>Shows the player what the publisher's services ask, and brings them the answer.</summary>
internal sealed class ServiceScreen : IServiceHost
{
    [Pending]
    public void ShowIntermission(string placement, Action<bool> seenToTheEnd) => seenToTheEnd(false);

    [Pending]
    public void AskToBuy(OrderQuestion question, Action<bool> answered) => answered(false);

    [Pending]
    public void AskDate(DateTime today, Action<bool> isRight) => isRight(true);

    [Pending]
    public void PickFolder(string purpose, Action<string?> picked) => picked(null);

    [Pending]
    public void ShowBusy(bool busy)
    {
    }

    [Pending]
    public void Notify(string title, string body)
    {
    }

    /// <summary>Says that what the services remembered couldn't be read, and under which name the file was kept.</summary>
    [Pending]
    public static void TellStoreWasSetAside(string name) => Session.Log.Warning($"The player should know that {name} was set aside.");

    public void CopyText(string text) => Application.Clipboard = text;

    public string Translate(string term) => LocalizedText.Get(term);

    public void Quit() => Application.Quit();
}
