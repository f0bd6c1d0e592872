namespace Zuvivi.Ads;

/// <summary>What a task's card needs of its shop: the camp's, or an event's.</summary>
public interface IAdShop
{
    /// <summary>The tasks by their keys, in the table's order; null until the table has been read.</summary>
    Dictionary<string, ADShop_Task>? adShopTaskDict { get; }

    /// <summary>Seconds between two shows of one task.</summary>
    int watchADIntervelCD { get; }

    /// <summary>The time of the last day check or show; it dates the counters.</summary>
    DateTime lastWatchDateTime { get; set; }

    /// <summary>Loads the tasks and counters, unless that is done already, and checks the day.</summary>
    void RefreshData(bool forceUpdate);

    /// <summary>Sets the counters back when a new day has begun.</summary>
    void CalculateDate();

    void SaveData();
}
