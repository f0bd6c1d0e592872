using Records = System.Collections.Generic.OrderedDictionary<string, Zuvivi.Persistence.IBinarySerialization>;

namespace Zuvivi.Events;

/// <summary>The twin event: two levels that share their goals, with a portal between them.</summary>
public sealed partial class TwinEventManager : EventManagerBase<TwinEventManager>
{
    private const string TipsKey = "eventSubLevelTomeTips";

    private string subLevelID = "";

    private static int FogAreasLeft => Board.Instance?.m_fogMap?.FogAreas.Count ?? 0;

    private string MainLevelID => KXEventManager.GetLevelID(eventName);

    public override bool IsEvent(string eventName) =>
        !string.IsNullOrEmpty(eventName) && KXEventManager.GetEventType(eventName) == KXEventType.twin;

    public override void InitEventManager(string eventName)
    {
        this.eventName = eventName;
        subLevelID = KXEventManager.GetSubLevelID(eventName);
        RefreshTwinBtnState();
    }

    public override void RefreshUI()
    {
        SetMiniProgressUI();
        RefreshTwinBtnState();
    }

    public bool IsInMainLevel => IsRunning() && Game.InAnEventArea && Game.CurrentLevelID == MainLevelID;

    public bool IsInSubLevel => IsRunning() && Game.InAnEventArea && IsSubLevelID(Game.CurrentLevelID);

    public bool IsSubLevelID(string levelID) => subLevelID.Length > 0 && subLevelID == levelID;

    /// <summary>The sub-level is being loaded: it takes the main level's goals, as they were saved there.</summary>
    public void ResetSubLevelGoals(Level subLevel)
    {
        if (subLevel.Data is not { } data || LevelDataManager.LevelData[MainLevelID] is not { } main)
            return;
        data.ShareGoalsOf(main);
        foreach (var goal in Level.LoadSaveFileWithID(MainLevelID)?.m_goals ?? [])
            subLevel.TryInitLevelGoal(goal);
        data.TryUpdateActiveGoalSetIfChainsExist();
    }

    /// <summary>Saving the sub-level also writes its goals into the main level's record, in the same transaction.</summary>
    public void OnSaveLevel(Level level, Records records, SaveData_Level saveData_level)
    {
        bool isMain = level.ID == MainLevelID;
        if (!IsRunning() || !isMain && !IsSubLevelID(level.ID))
            return;
        EventRecorder.SetTwinEventLivingCellCount(eventName, Board.Instance!.LivingCells.Count, isMain);
        if (isMain || Level.LoadSaveFileWithID(MainLevelID) is not { } main)
            return;
        main.m_goals = saveData_level.m_goals;
        records[QVSaveLoad.GetLevelFileName(MainLevelID)] = main;
        Level_Event.Instance.SetLevel(MainLevelID, main);
    }

    public void ResetEventRecord(string eventName)
    {
        if (!IsEvent(eventName))
            return;
        foreach (bool isMain in (bool[])[true, false])
        {
            EventRecorder.SetTwinEventLivingCellCount(eventName, 0, isMain);
            EventRecorder.SetTwinEventHealAllLandState(eventName, false, isMain);
        }
        EventRecorder.SetTwinEventPortalObjectNames(eventName, []);
        EventTypeUtil.ForgetTips(eventName, TipsKey);
        if (KXEventManager.GetSubLevelID(eventName) is { Length: > 0 } id && Level.LevelSaveFileExists(id))
            Level.DeleteSaveFileAndBackup(id);
    }

    public void TryShowTomTip()
    {
        if (
            IsInSubLevel
            && EventTypeUtil
                .Setting<Dictionary<string, int>>(eventName, TipsKey)
                .FirstOrDefault(static entry => entry.Value == FogAreasLeft)
                .Key
                is { Length: > 0 } tip
            && !TomeTip.EverViewed(tip)
        )
            TomeTip.ShowDialog(tip);
    }
}
