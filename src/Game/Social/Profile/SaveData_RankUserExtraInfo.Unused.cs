namespace Zuvivi.Social;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SaveData_RankUserExtraInfo
{
    public bool CheckWonderDiscovered(string templateName) => GetWonderItemCount(templateName) > 0;
}
