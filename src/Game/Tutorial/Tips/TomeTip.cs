namespace Zuvivi.Tutorial;

/// <summary>The paged tips.</summary>
[Pending]
public partial class TomeTip
{
    /// <summary>Dialog tips by their names.</summary>
    public static Dictionary<string, TomeTip> tipsRegular => Session.Of<Tips>().ByName;

    /// <summary>Names of dialog tips by their numbers.</summary>
    public static Dictionary<int, string> tipCodeDict => Session.Of<Tips>().Names;

    public int Code { get; init; }

    public static SaveData_Tutorial GetSaveDataObject() => new();

    public static bool EverViewed(GameTipTypeID tip) => false;

    /// <summary>The same by the dialog's name.</summary>
    [Pending] public static bool EverViewed(string id) => false;

    /// <summary>Opens a tip; false when it isn't to be shown (again).</summary>
    public static bool ShowGameTip(GameTipTypeID tip) => false;

    /// <summary>Opens a dialog by its name; false when there is none.</summary>
    public static bool ShowDialog(string id) => false;

    [Pending] public static void LoadTips(ref DataLoadStateID state, ref float fraction) { }
    [Pending] public static void CleanUpAfterLoad() { }
    [Pending] public static void InitFromSaveData(SaveData_Tutorial record) { }
    [Pending] public static void ResetAllProgress() { }

    private sealed class Tips
    {
        public readonly Dictionary<string, TomeTip> ByName = [];
        public readonly Dictionary<int, string> Names = [];
    }
}
