namespace Zuvivi.Collections;

/// <summary>What the album asks of features that aren't built yet. Each feature's builder puts the real call here.</summary>
internal static class AlbumNeeds
{
    /// <summary>Opens the friend panel in give mode; its rows call <see cref="CardManager.GiveCard"/>, its card messages <see cref="CardManager.TakeCard"/>.</summary>
    [Pending] public static void OpenFriendsToGive(string cardId) { }
}
