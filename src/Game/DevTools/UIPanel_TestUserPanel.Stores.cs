namespace Zuvivi.DevTools;

// Shortcuts for tidying the board and for the star fund.
public sealed partial class UIPanel_TestUserPanel
{
    private const int UsualStars = 100;

    public static void ClickSortBtn() => SortItemManager.Instance.Sort(false);

    public static void AddStarFund(InputField label)
    {
        int stars =
            string.IsNullOrEmpty(label.Value) ? UsualStars
            : int.TryParse(label.Value, null, out int typed) ? typed
            : 0;
        StarFundManager.Instance.DebugGainStar(stars > 0 ? stars : stars + 1);
    }

    public static void ResetStarFund() => StarFundManager.Instance.ResetAll();
}
