namespace Zuvivi.Social;

public sealed partial class QVNakamaFriendService
{
    [Pending] public static void SaveUserModalPlayer(QVUserModel model) { }
}
