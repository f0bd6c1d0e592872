/*
 * Declares, marked as pending, the two breed lists and the backup and restore methods for the
 * cloud copy.
 */
namespace Zuvivi.Collections;

// What the cloud copy needs.
public sealed partial class SaveData_ElvesBook
{
    [Pending] public List<string> SeenBreeds { get; set; } = [];
    [Pending] public List<string> DiscoveredBreeds { get; set; } = [];
    [Pending] public void Backup(QVBinaryWriter writer) { }
    [Pending] public void Restore(QVBinaryReader reader) { }
}
