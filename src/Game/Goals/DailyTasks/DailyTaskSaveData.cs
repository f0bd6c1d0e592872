namespace Zuvivi.Goals;

/// <summary>Today's progress on one task.</summary>
public sealed record DailyTaskSaveData(string TaskId)
{
    public int TimesDoneSoFar { get; set; }

    /// <summary>The reward was taken.</summary>
    public bool IsGet { get; set; }

    /// <summary>Reads "id,progress,taken;" records. An incomplete last one is dropped, and a bad number reads as 0.</summary>
    public static Dictionary<string, DailyTaskSaveData> ParseSaveData(string text)
    {
        var records = new Dictionary<string, DailyTaskSaveData>();
        foreach (string[] parts in text.Split(',', ';').Chunk(3))
            if (parts is [var id, var progress, var taken])
                records[id] = new DailyTaskSaveData(id) { TimesDoneSoFar = Number(progress), IsGet = Number(taken) == 1 };
        return records;

        static int Number(string part) =>
            int.TryParse(part, System.Globalization.CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    public void SatisfyAddCount(int amount, int target) => TimesDoneSoFar += Math.Min(amount, target - TimesDoneSoFar);

    public void GetThis() => IsGet = true;

    public string GetSaveString() => $"{TaskId},{TimesDoneSoFar},{(IsGet ? 1 : 0)};";
}
