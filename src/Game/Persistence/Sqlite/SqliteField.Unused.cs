namespace Zuvivi.Persistence;

// The game itself doesn't call these.
public sealed partial class SqliteField
{
    public int GetIntValue => (int)value!;

    public float GetFloatValue => (float)value!;
}
