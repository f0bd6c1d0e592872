namespace Zuvivi.Loot;

/// <summary>Things that the wind carries through a level.</summary>
[Pending]
public partial class WindLoot(ExcelRow row)
{
    private readonly ExcelRow row = row;

    public void InitForNewLevel()
    {
    }

    public void Update()
    {
    }
}
