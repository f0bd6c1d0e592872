namespace Zuvivi.Social;

/// <summary>Shows a friend's camp.</summary>
public sealed partial class QVCamp : Singleton<QVCamp>
{
    [Pending] public void LoadCamp(QVUserModel user, Dictionary<string, object?> campData) { }
}
