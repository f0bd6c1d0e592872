namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class QVMutableSnapshot
{
    public bool HasFile(string fileId) => _fileData.ContainsKey(fileId);
}
