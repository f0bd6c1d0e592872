/*
 * Keeps a camera's position and orthographic size, as a sync object or as a binary record. The
 * binary form is a format number, the position and the size, in that order, and Read must follow
 * Write exactly. The constructors that take a source just run Read or Import on the new record.
 */
namespace Zuvivi.Player;

/// <summary>The save record of a level's camera: where it stands and how much it shows.</summary>
public sealed class SaveData_Camera : ISyncObject
{
    public const int Format = 1;

    public Vector3 m_position;
    public float m_orthographicSize;

    public SaveData_Camera() { }

    public SaveData_Camera(QVBinaryReader reader) => Read(reader);

    public SaveData_Camera(QVSyncObject sync) => Import(sync);

    /// <summary>
    /// The position goes in as a nested object of its own, which Import turns back with
    /// SyncData_Vector3.
    /// </summary>
    public QVSyncObject Export()
    {
        var sync = new SyncData_Camera();
        sync.TakeOver(SyncData_Camera.Keys.Position, SyncData_Vector3.Migrate(m_position));
        sync.SetValue(SyncData_Camera.Keys.OrthoSize, m_orthographicSize);
        return sync;
    }

    public void Import(QVSyncObject sync)
    {
        m_position = SyncData_Vector3.ToVector3(sync.GetSyncObjectReference(SyncData_Camera.Keys.Position));
        m_orthographicSize = sync.GetFloat(SyncData_Camera.Keys.OrthoSize);
    }

    public void Write(QVBinaryWriter writer)
    {
        writer.Write(Format);
        writer.Write(m_position);
        writer.Write(m_orthographicSize);
    }

    public void Read(QVBinaryReader reader)
    {
        int format = reader.Read<int>();
        // A format below 1 is reported, and both fields keep their values.
        if (format < 1)
        {
            SaveRecord.ReportFormat(format, this);
            return;
        }
        m_position = reader.Read<Vector3>();
        m_orthographicSize = reader.Read<float>();
    }
}
