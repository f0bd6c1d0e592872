namespace Zuvivi.Loot;

// The game itself doesn't call these.
public sealed partial class RewardCollectionManager
{
    public bool panelIsShowing => panel is not null;

    public void TestOffset(Vector3 delta) => panel?.TextOffset(delta);
}
