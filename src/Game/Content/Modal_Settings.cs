namespace Zuvivi.Content;

/// <summary>The panel of the player's settings.</summary>
[Pending]
public sealed partial class Modal_Settings
{
    public static void ResponseDeleteUserData(Dictionary<string, object?> resultDic)
    {
    }
}
