namespace Zuvivi.Content;

/// <summary>
/// Names that items, templates and levels have changed: saves and older tables still use the old ones.
/// </summary>
public sealed class UGameFileNames : SingletonClass<UGameFileNames>
{
    public const string DataFileName = "FGameNameDict";

    public Dictionary<string, string> GameNewFileNameDict { get; } = new(StringComparer.Ordinal);

    public Dictionary<string, string> GameOldFileNameDict { get; } = new(StringComparer.Ordinal);

    public static void Init() => Instance.LoadFileNames();

    public void LoadFileNames()
    {
        GameNewFileNameDict.Clear();
        GameOldFileNameDict.Clear();
        foreach (var row in new ExcelTextDatabase(DataFileName).Rows)
        {
            string oldName = row["OldName"];
            string newName = row["NewName"];
            if (newName.Length == 0)
                continue;
            if (newName == oldName)
            {
                Session.Log.Info($"[continue]newLevelID:{newName}  oldLevelID:{oldName}");
                continue;
            }
            GameNewFileNameDict[oldName] = newName;
            GameOldFileNameDict[newName] = oldName;
        }
    }

    /// <summary>The name that a thing has now; its own when it never changed.</summary>
    public string GetNewName(string? oldName) =>
        string.IsNullOrEmpty(oldName) ? "" : GameNewFileNameDict.GetValueOrDefault(oldName, oldName);

    /// <summary>The name that a thing had before; its own when it never changed.</summary>
    public string GetOldName(string? newName) =>
        string.IsNullOrEmpty(newName) ? "" : GameOldFileNameDict.GetValueOrDefault(newName, newName);

    public bool ContainsName(string oldName) => GameNewFileNameDict.ContainsKey(oldName);
}
