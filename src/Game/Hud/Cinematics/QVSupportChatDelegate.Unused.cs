namespace Zuvivi.Hud;

// The game itself doesn't call these.
public sealed partial class QVSupportChatDelegate
{
    public static void supportSessionEnded() => Session.Log.Info("The support chat has ended.");

    public void didReceiveUnreadMessagesCount(string countText) =>
        onNotificationCountChanged?.Invoke(int.TryParse(countText, null, out int count) ? count : 0);

    public void SubscribeToNotificationCountChange(Action<int> callback) => onNotificationCountChanged += callback;

    public void UnsubscribeToNotificationCountChange(Action<int> callback) => onNotificationCountChanged -= callback;
}
