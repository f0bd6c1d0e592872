using Zuvivi.Publisher;

namespace Zuvivi.Tests.Cloud;

/// <summary>The real screen, except for the system's folder dialog.</summary>
/// <param name="told">Gets the terms of the problems that the player is told.</param>
internal sealed class PickingScreen(string folder, List<string>? told = null) : IServiceHost
{
    private readonly ServiceScreen screen = new();

    public bool HasFocus => true;

    public void PickFolder(string purpose, Action<string?> picked) => picked(folder);

    public void AskDate(Func<DateTime> today, Action<bool> isRight) => isRight(true);

    public void ShowIntermission(string placement, Action<bool> seenToTheEnd) => screen.ShowIntermission(placement, seenToTheEnd);

    public void AskToBuy(OrderQuestion question, Action<bool> answered) => screen.AskToBuy(question, answered);

    public void ShowBusy(bool busy) => screen.ShowBusy(busy);

    public void Notify(string title, string body) => screen.Notify(title, body);

    public void CopyText(string text) => screen.CopyText(text);

    public string Translate(string term) => screen.Translate(term);

    public void Quit() => screen.Quit();

    public void Tell(string term)
    {
        told?.Add(term);
        screen.Tell(term);
    }
}
