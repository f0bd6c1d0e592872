namespace Zuvivi.Seasonal;

/// <summary>The remote switch and the thresholds of the merge challenge.</summary>
public sealed class MergeChallengeConfig
{
    /// <summary>The lowest app version that runs it.</summary>
    public string localVerson { get; set; } = "";

    /// <summary>It is closed before this date, and its weeks are counted from it.</summary>
    public string startTime { get; set; } = "";

    public bool open_State { get; set; }

    /// <summary>The camp power needed to play.</summary>
    public int open_ElfPower { get; set; }

    /// <summary>The camp power needed to see it.</summary>
    public int begin_ElfPower { get; set; }

    public bool plus_State { get; set; }

    /// <summary>The billing id of the pass.</summary>
    public string payID { get; set; } = "";

    /// <summary>Not used: the billing id decides the price.</summary>
    public double price { get; set; }
}
