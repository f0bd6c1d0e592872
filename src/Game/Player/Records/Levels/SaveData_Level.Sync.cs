/*
 * Converts a level to and from a tree of sync objects, with plain values under keys and each
 * larger part as a nested object. Export leaves out parts that are null, and Import replaces a
 * part only if its key is there. Plain values are set on every import. Since values are found by
 * key and not by position, no format number is needed, but both methods must use the same key for
 * the same field.
 */
using Keys = Zuvivi.Player.SyncData_Level.Keys;

namespace Zuvivi.Player;

// The form in the save database.
public sealed partial class SaveData_Level
{
    public QVSyncObject Export()
    {
        var sync = new SyncData_Level();
        sync.SetValue(Keys.CurrentPoints, m_currentPoints);
        if (m_boardData is not null)
            sync.TakeOver(Keys.BoardData, m_boardData.Export());
        // Objects with an empty template name are left out, so the saved list can be shorter than
        // the one in memory.
        if (m_drawnObjectsData is not null)
            sync.TakeOver(Keys.DrawnObjects, ItemRecords.Export(m_drawnObjectsData.FindAll(item => item.m_templateName.Length > 0)));
        if (m_cameraData is not null)
            sync.TakeOver(Keys.Camera, m_cameraData.Export());
        if (m_goals is not null)
        {
            var goals = new QVSyncObject();
            // Each goal is filed under its local ID, so the IDs within a level need to differ.
            foreach (var goal in m_goals)
                goals.TakeOver(goal.m_localID, goal.Export());
            sync.TakeOver(Keys.Goals, goals);
        }
        if (m_playTimeData is not null)
            sync.TakeOver(Keys.PlayTime, m_playTimeData.Export());
        // No separate flag is stored: the key's presence stands for m_enemyDirector_exists, and
        // Import derives the flag from it. A director whose flag is false isn't saved.
        if (m_enemyDirector_exists && m_enemyDirector is not null)
            sync.TakeOver(Keys.EnemyDirector, m_enemyDirector.Export());
        sync.SetValue(Keys.RewardsSavedToFile, m_rewardsSavedToFile);
        sync.SetValue(Keys.MapVersion, m_mapVersion);
        sync.SetValue(Keys.IsLevelComplete, m_levelComplete);
        sync.SetValue(Keys.TimeRemaining, m_timeRemaining);
        sync.SetValue(Keys.NumTimePurchases, m_numTimePurchases);
        sync.SetValue(Keys.AssetMapVersion, m_assetMapVersion);
        sync.SetValue(Keys.curLeafPoints, curLeafPoints);
        sync.SetValue(SyncData_Level.PointsGeneration, m_points_Generation);
        return sync;
    }

    /// <summary>
    /// On a new record, a part whose key is missing stays null. On a record already in use, the
    /// earlier part remains.
    /// </summary>
    public void Import(QVSyncObject sync)
    {
        m_currentPoints = sync.GetInt(Keys.CurrentPoints);
        if (sync.HasKey(Keys.BoardData))
            m_boardData = new SaveData_Board(sync.GetSyncObjectReference(Keys.BoardData));
        // Missing objects only cause a warning; the rest of the level is still imported.
        if (sync.HasKey(Keys.DrawnObjects))
            m_drawnObjectsData = ItemRecords.Import(sync.GetSyncObjectReference(Keys.DrawnObjects));
        else
            Session.Log.Warning("Drawn objects not found in level data import!!");
        if (sync.HasKey(Keys.Camera))
            m_cameraData = new SaveData_Camera(sync.GetSyncObjectReference(Keys.Camera));
        // The keys of the nested goals aren't needed, since each goal holds its own ID.
        if (sync.HasKey(Keys.Goals))
            m_goals = [.. sync.GetSyncObjectReference(Keys.Goals).NestedObjects().Select(goal => new SaveData_Goal(goal))];
        if (sync.HasKey(Keys.PlayTime))
            m_playTimeData = new SaveData_Timer(sync.GetSyncObjectReference(Keys.PlayTime));
        // Set both ways, so importing data without a director clears the flag on a record that had
        // one. Read m_enemyDirector only when the flag is true.
        m_enemyDirector_exists = sync.HasKey(Keys.EnemyDirector);
        if (m_enemyDirector_exists)
            m_enemyDirector = new SaveData_EnemyDirector(sync.GetSyncObjectReference(Keys.EnemyDirector));
        m_rewardsSavedToFile = sync.GetBool(Keys.RewardsSavedToFile);
        m_mapVersion = sync.GetInt(Keys.MapVersion);
        m_levelComplete = sync.GetBool(Keys.IsLevelComplete);
        m_timeRemaining = sync.GetFloat(Keys.TimeRemaining);
        m_numTimePurchases = sync.GetInt(Keys.NumTimePurchases);
        m_assetMapVersion = sync.GetString(Keys.AssetMapVersion) ?? "";
        curLeafPoints = sync.GetInt(Keys.curLeafPoints);
        m_points_Generation = sync.GetInt(SyncData_Level.PointsGeneration);
    }
}
