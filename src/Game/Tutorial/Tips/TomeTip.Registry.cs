namespace Zuvivi.Tutorial;

// All tips by id, how they are loaded, and which were read.
public sealed partial class TomeTip
{
    private const string k_DataResourceFileName = "Dialogs";

    public static Dictionary<string, TomeTip> tipsRegular => My.ByName;

    /// <summary>Ids by code, for compact saves.</summary>
    public static Dictionary<int, string> tipCodeDict => My.Names;

    /// <summary>Ids of the tips that were read, shared with the save record.</summary>
    public static List<string> TipsShownBefore => My.Shown;

    /// <summary>Runs once when a Halloween guide tip is read.</summary>
    public static Action? finishCallback
    {
        get => My.FinishCallback;
        set => My.FinishCallback = value;
    }

    public static bool AnyTutorialShowing => UIPanel_TomeTipDialog.IsShowing;

    private static Registry My => Session.Of<Registry>();

    public static TomeTip? GetTip(string id) => tipsRegular.GetValueOrDefault(id);

    /// <summary>A fixed tip that the table lacks is reported.</summary>
    public static TomeTip? GetTip(GameTipTypeID tip)
    {
        var found = GetTip(tip.ToString());
        if (found is null && My.IsLoaded)
            GuiManager.ErrorMessage("Trying to show gameTip that isn't in the Tips Dictionary: " + tip);
        return found;
    }

    public static bool EverViewed(GameTipTypeID tip) => GetTip(tip) is { WasViewed: true };

    public static bool EverViewed(string id) => TipsShownBefore.Contains(id);

    /// <param name="opened">Runs when it opens, now or later.</param>
    public static bool ShowGameTip(GameTipTypeID tip, MatchObjectDefinition? about = null, Action? opened = null) =>
        GetTip(tip)?.Show(about, opened: opened) == true;

    public static bool ShowDialog(string id) => GetTip(id)?.Show() == true;

    /// <summary>Shows the tip that an item has for being selected.</summary>
    public static bool ShowDialog(MatchObjectDefinition definition) => GetTip(definition.Selected_GameTip)?.Show(definition) == true;

    public static void SetGuideControl(string id) => GetTip(id)?.IsGuideControlTip = true;

    public static void HideShowingTmomTip() => UIPanel_TomeTipDialog.Hide();

    public static void ResetAllProgress()
    {
        TipsShownBefore.Clear();
        HideShowingTmomTip();
    }

    public static SaveData_Tutorial GetSaveDataObject() => new() { m_tipsShownBefore = TipsShownBefore };

    public static void InitFromSaveData(SaveData_Tutorial record) => My.Shown = record.m_tipsShownBefore;

    public static void LoadTips()
    {
        if (!My.IsLoaded)
            Load(new ExcelTextDatabase(k_DataResourceFileName).Rows);
    }

    /// <summary>A row without an id is one more page of the tip above; a row without a body is skipped.</summary>
    public static void Load(IEnumerable<ExcelRow> rows)
    {
        My.IsLoaded = true;
        TomeTip? tip = null;
        foreach (var row in rows.Where(static row => row.HasColumnAndHasValue("Key - Body")))
        {
            if (row.HasColumnAndHasValue("Dialog ID"))
                tip = Add(row);
            string body = row["Key - Body"];
            tip?.Steps.Add(
                new TomeTipStep(
                    tip.NumPages + 1,
                    Cell(row, "Key - Header"),
                    body == "CINEMATIC_ONLY" ? "" : body,
                    Cell(row, "Speaker"),
                    Cell(row, "Focal Object"),
                    row.HasColumnAndHasValue("Arrow ID") ? row["Arrow ID"].Enum<HelpArrowTypeID>() : HelpArrowTypeID.NONE,
                    new Vector2(Cell(row, "Position X").Float(), Cell(row, "Position Y").Float()),
                    new Vector2(Scale(row, "Size X"), Scale(row, "Size Y"))
                )
                {
                    OtherObjectTemplate = Cell(row, "Other Object"),
                }
            );
        }

        static float Scale(ExcelRow row, string column) => row.HasColumnAndHasValue(column) ? row[column].Float() : 1;
    }

    private static TomeTip Add(ExcelRow row)
    {
        var tip = new TomeTip
        {
            ID = row["Dialog ID"],
            Code = Cell(row, "Code"),
            m_showInWorldMapAfterLevel = Cell(row, "Show In World Map After Level"),
            m_cinematicsID = Cell(row, "Cinematics ID"),
            AutoWin = Cell(row, "Auto Win?"),
            OnlyOnce = Cell(row, "Once Only?"),
            LockInput = Cell(row, "Lock Input?"),
            DeleteOnDone = Cell(row, "Delete on Done?"),
            ForceEvenIfTutorialIsOff = Cell(row, "Force?"),
        };
        if (tipsRegular.ContainsKey(tip.ID))
            GuiManager.ErrorMessage($"The tip {tip.ID} stands twice in the table; the later one counts.");
        tipCodeDict[tip.Code] = tip.ID;
        return tipsRegular[tip.ID] = tip;
    }

    private static ExcelCell Cell(ExcelRow row, string column) => row.HasColumn(column) ? row[column] : default;

    private sealed class Registry
    {
        public readonly Dictionary<string, TomeTip> ByName = [];
        public readonly Dictionary<int, string> Names = [];
        public List<string> Shown = [];
        public Component_TomeTipObj? TipItem;
        public Action? FinishCallback;
        public bool IsLoaded;
    }
}
