namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class QVMutableSnapshot
{
    public bool HasFile(string fileId) => _fileData.ContainsKey(fileId);
}
