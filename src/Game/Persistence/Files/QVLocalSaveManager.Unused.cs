namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class QVLocalSaveManager
{
    public List<string>? LoadAllFilenames()
    {
        try
        {
            var files = SaveFiles();
            return [.. files.Where(IsRecord).Select(IdOf).Concat(files.Where(IsTemporary).Select(IdOf)).Distinct()];
        }
        catch (Exception e)
        {
            MyDebug.LogErrorSp(e, "LoadAllFilenames error!");
            return null;
        }
    }

    /// <summary>Deletes the save folder, never the whole data folder.</summary>
    public bool DeleteFolder(bool recursive) => saveDirectory.Length > 0 && QVFileHandler.DeleteFolder(GetSavePath(), recursive);

    /// <summary>Copies all records into a folder; a file that is there already fails.</summary>
    public void BackupAllSaveFiles(string targetFolder)
    {
        foreach (string path in SaveFiles().Where(IsRecord))
            File.Copy(path, targetFolder + "/" + Path.GetFileName(path));
    }
}
