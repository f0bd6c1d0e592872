/*
 * Stores a vector as three floats under the texts x, y and z, and reads them back by the same
 * texts.
 */
namespace Zuvivi.Player;

/// <summary>A 3D vector within other sync objects. Its keys are texts, not numbers.</summary>
public sealed class SyncData_Vector3() : QVSyncObject(3)
{
    public enum Keys
    {
        x,
        y,
        z,
    }

    public static SyncData_Vector3 Migrate(Vector3 vector)
    {
        var sync = new SyncData_Vector3();
        sync.SetValue("x", vector.X);
        sync.SetValue("y", vector.Y);
        sync.SetValue("z", vector.Z);
        return sync;
    }

    /// <summary>
    /// Takes the base type, so a nested object that was parsed as a plain QVSyncObject can be
    /// converted too.
    /// </summary>
    public static Vector3 ToVector3(QVSyncObject sync) => new(sync.GetFloat("x"), sync.GetFloat("y"), sync.GetFloat("z"));

    public Vector3 ToVector3() => ToVector3(this);

    public override string GetKeyString(string itemKey) => SaveRecord.KeyName<Keys>(itemKey);
}
