using System.Collections;

namespace Zuvivi.Creatures;

// The game itself doesn't call these.
public partial class MonsterDefinition
{
    /// <summary>The same, spread over frames.</summary>
    public static IEnumerator LoadMonsterDefsIEnumerator()
    {
        var table = new ExcelTextDatabase(lazy: true, [.. k_DataResourceFileNames]);
        yield return table.LoadDataIEnumerator();
        AddAll(table);
        yield return null;
    }
}
