namespace Zuvivi.Foundation;

/// <summary>A save record that the save database can hold.</summary>
public interface ISyncObject
{
    QVSyncObject Export();

    void Import(QVSyncObject syncData);
}
