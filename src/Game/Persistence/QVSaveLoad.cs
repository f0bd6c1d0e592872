namespace Zuvivi.Persistence;

/// <summary>Where all records are saved and loaded.</summary>
[Pending]
public static partial class QVSaveLoad
{
    /// <summary>Deletes everything that was saved here.</summary>
    public static void DeleteAllSaves()
    {
    }
}
