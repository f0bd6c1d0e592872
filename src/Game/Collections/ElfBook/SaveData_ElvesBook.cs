/*
 * Keeps two lists of breed ids and converts them to a keyed sync object, a binary form with ids
 * and a compact one with codes. Both binary forms share WriteLists and ReadLists, so their order
 * is the same. Backup and Restore look breeds up in ElvesBreedLoader, whose tables must be loaded
 * first.
 */
namespace Zuvivi.Collections;

/// <summary>The save record of the creature book: the breeds that the player has had, and the tabs that were opened.</summary>
public sealed class SaveData_ElvesBook : ISyncObject, IBinarySerialization
{
    public const int Format = 1;

    public List<string> seenBreeds = [];
    public List<string> discoveredBreeds = [];

    public QVSyncObject Export()
    {
        var sync = new SyncData_ElvesBook();
        sync.SetTexts(SyncData_ElvesBook.Keys.SeenBreeds, seenBreeds);
        sync.SetTexts(SyncData_ElvesBook.Keys.DiscoveredBreeds, discoveredBreeds);
        return sync;
    }

    public void Import(QVSyncObject syncData)
    {
        seenBreeds = syncData.GetTexts(SyncData_ElvesBook.Keys.SeenBreeds);
        discoveredBreeds = syncData.GetTexts(SyncData_ElvesBook.Keys.DiscoveredBreeds);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        WriteLists(writer, id => writer.Write(id));
    }

    public void Read(QVBinaryReader reader)
    {
        // The format is an int here but an sbyte in Restore, matching each writer. A format below
        // 1 leaves the lists untouched.
        if (reader.Read<int>() >= 1)
            ReadLists(reader, reader.Read<string>);
    }

    /// <summary>The compact form for the cloud, with codes in place of ids.</summary>
    public void Backup(QVBinaryWriter writer)
    {
        writer.Write((sbyte)Format);
        // An id missing from the table is written as code 0, so the count still matches the
        // entries.
        WriteLists(writer, id => writer.Write(ElvesBreedLoader.GetBreed(id).Code));
    }

    public void Restore(QVBinaryReader reader)
    {
        if (reader.Read<sbyte>() >= 1)
            ReadLists(reader, () => ElvesBreedLoader.breedCodeDict.GetValueOrDefault(reader.Read<int>()));
    }

    private void WriteLists(QVBinaryWriter writer, Action<string> writeBreed)
    {
        foreach (var list in new[] { seenBreeds, discoveredBreeds })
        {
            writer.Write(list.Count);
            list.ForEach(writeBreed);
        }
    }

    /// <summary>
    /// An entry without a breed is consumed but not added: of the codes 5, 0 and 7, the 0 is
    /// dropped and the later entries stay aligned.
    /// </summary>
    private void ReadLists(QVBinaryReader reader, Func<string?> readBreed)
    {
        foreach (var list in new[] { seenBreeds, discoveredBreeds })
        {
            list.Clear();
            for (int left = reader.ReadCount(); left > 0; left--)
                if (readBreed() is { } id)
                    list.Add(id);
        }
    }
}
