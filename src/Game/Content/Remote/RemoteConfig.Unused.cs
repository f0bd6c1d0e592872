namespace Zuvivi.Content;

// The game itself doesn't call these.
public sealed partial class RemoteConfig
{
    /// <summary>More loot orbs than this are too many for the world.</summary>
    public int BubbleNumLimit => 100;

    public int BattlePassMonthlyVersion => 0;

    public bool OffAnnoymous => false;

    public bool OffAccountVerifiy => false;
}
