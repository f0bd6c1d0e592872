namespace Zuvivi.Goals;

/// <summary>The quest ship's quests of the day.</summary>
[Pending]
public sealed partial class DailyQuestManager
{
    /// <param name="lazyLoading">Reads nothing until its routine has run.</param>
    public DailyQuestManager(ExcelTextDatabase sheet, SaveData_DailyQuest? record = null, bool lazyLoading = false)
    {
    }

    [Pending] public void OnEnterCamp(bool hasNoShip) { }
    [Pending] public void TryRefresh() { }

    [Pending] public bool isEnabled { get; set; }
    [Pending] public bool IsEnabled() => isEnabled;
    [Pending] public bool HasQuest => false;
    [Pending] public System.Collections.IEnumerator LoadDataIEnumerator() { yield break; }

    [Pending] public SaveData_DailyQuest? GetSaveDataObject() => null;
    [Pending] public void CompleteRefresh(bool isByAd) { }
    [Pending] public void OnPaySuccess(PremiumCurrencyPackDefinition pack) { }
}
