namespace Zuvivi.Ui;

/// <summary>Panels that open by themselves, a few times a day.</summary>
public sealed partial class AutoPanelManager : SingletonClass<AutoPanelManager>
{
    [Pending] public void AutoShow_GetInHome() { }

    [Pending] public void Init() { }
    [Pending] public void ResetNewDay() { }

    public static int totalMergeCounts_WeekBP { get => Session.Of<Counts>().Merges; set => Session.Of<Counts>().Merges = value; }
    [Pending] public static void AutoShowWeeklyBPForMerge5Times() { }

    private sealed class Counts
    {
        public int Merges;
    }
    [Pending] public void AutoShowTimeChestPanel(DrawnObject obj) { }
}
