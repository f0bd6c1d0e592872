namespace Zuvivi.Tests;

public partial class ContentCheckTests
{
    [Test]
    public void TheItemBookMayNotNameAFalseSourceOrAnImpossibleTask()
    {
        using var content = new ScratchContent(root, "tables", "levels", "texts");
        content.Replace("tables/DiscoveryTask_Source/item-book.csv", "Building,1,,", "Building,1,Mushroom_3,");
        content.Replace("tables/DiscoveryTask_Goals_v2/item-book.csv", "Building,,30", "Building,,3000");
        string faults = string.Join('\n', Check(content.Folder).Faults);
        Assert.That(
            faults,
            Does.Contain("Harvest: Mushroom_3 gives nothing of Obj/Chain/Elf Homes").And.Contain("TargetCount: the whole book has only")
        );
    }
}
