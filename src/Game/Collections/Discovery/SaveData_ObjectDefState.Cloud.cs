/*
 * Keeps the three id lists for the cloud stream; writing emits a single zero byte, and reading
 * takes nothing and leaves the lists alone.
 */
namespace Zuvivi.Collections;

// What the cloud copy needs.
public sealed partial class SaveData_ObjectDefState : IMMKVByteStream
{
    [Pending] public List<string> m_discoveredItems { get; set; } = [];
    [Pending] public List<string> m_justDiscoveredItems { get; set; } = [];
    [Pending] public List<string> m_everTappedForTapArrows { get; set; } = [];
    [Pending] public void WriteStream(QVBinaryWriter writer) => writer.Write((sbyte)0);
    [Pending] public void ReadStream(QVBinaryReader reader) { }
}
