namespace Zuvivi.Player;

/// <summary>The table row of a kind of buff.</summary>
/// <param name="key_name">The term of its name.</param>
/// <param name="percentage">Its values are hundredths.</param>
public sealed record BuffData(BuffImproveID id, bool percentage, string key_name)
{
    public static void LoadBuffData()
    {
        var rows = Session.Of<State>().Rows = [];
        foreach (var row in new ExcelTextDatabase("BuffList").Rows)
        {
            var buff = new BuffData(row["id"].Enum<BuffImproveID>(), row["percentage"], row["key-name"]);
            rows[buff.id] = buff;
        }
    }

    /// <summary>The sheet is loaded on first use.</summary>
    public static BuffData? GetBuffDataByID(BuffImproveID kind)
    {
        var my = Session.Of<State>();
        if (my.Rows is null)
            LoadBuffData();
        return my.Rows!.GetValueOrDefault(kind);
    }

    private sealed class State
    {
        public Dictionary<BuffImproveID, BuffData>? Rows;
    }
}
