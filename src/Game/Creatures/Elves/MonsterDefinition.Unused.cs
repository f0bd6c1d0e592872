using System.Collections;

namespace Zuvivi.Creatures;

// Members of the agreed interface that the game itself doesn't use.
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
