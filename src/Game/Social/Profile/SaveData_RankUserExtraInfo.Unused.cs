namespace Zuvivi.Social;

// The game itself doesn't call these.
public sealed partial class SaveData_RankUserExtraInfo
{
    public bool CheckWonderDiscovered(string templateName) => GetWonderItemCount(templateName) > 0;
}
