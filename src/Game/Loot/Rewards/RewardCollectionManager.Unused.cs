namespace Zuvivi.Loot;

// Members of the agreed interface that the game itself doesn't use.
public sealed partial class RewardCollectionManager
{
    public bool panelIsShowing => panel is not null;

    public void TestOffset(Vector3 delta) => panel?.TextOffset(delta);
}
