namespace Zuvivi.Cloud;

/// <summary>The cloud document with the summary of the player.</summary>
[Pending]
public sealed partial class Player_BaseInfo : SingletonClass<Player_BaseInfo>
{
    /// <summary>The account's id; empty while none is known.</summary>
    public string uid { get; set; } = "";

    /// <summary>The number of the furthest level that was reached.</summary>
    public int max_unLock_level { get; set; }

    [Pending] public void RequestOverride() { }
}
