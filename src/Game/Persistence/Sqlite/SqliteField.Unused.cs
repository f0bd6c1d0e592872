namespace Zuvivi.Persistence;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class SqliteField
{
    public int GetIntValue => (int)value!;

    public float GetFloatValue => (float)value!;
}
