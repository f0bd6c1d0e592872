using Zuvivi.Tests.Worlds;

namespace Zuvivi.Tests.Loot;

public sealed class RewardDataTests : GameTest
{
    [TestCase("gems,50", "Premium Premium_Currency_Root 50")]
    [TestCase(
        "UnlimitedWork,900;UnlimitedWork,901,UnlimitedWork,3601",
        "UnlimitedWork Element_UnlimitedElfEnergy_1 900|UnlimitedWork Element_UnlimitedElfEnergy_2 901|UnlimitedWork Element_UnlimitedElfEnergy_3 3601"
    )]
    [TestCase("a,1;b,many;c", "Item a 1|Item b 0")]
    [TestCase("MysteryBoxTicket,2;MapleChest_1,1", "None  2|Item Mystery_Egg_X_Chest 1")]
    [TestCase("", "")]
    public void GoodsAreReadFromTexts(string text, string expected) =>
        Assert.That(
            string.Join('|', GoodsData.GetGoodsData(text).Select(goods => $"{goods.goodsType} {goods.goodsName} {goods.goodsCount}")),
            Is.EqualTo(expected)
        );

    [Test]
    public void TheHomeListIsReadInBothItemFormats()
    {
        using var writer = new QVBinaryWriter();
        foreach (int number in new[] { 30, 2, 31 })
            writer.Write(number);
        writer.Write("old");
        writer.Write(4);
        new RewardItem("new", 5, "mail").GetSaveDataObject().Write(writer);
        var read = QVSaveLoad.Deserialize<SaveData_HomeRewardList>(writer.ToArray())!;
        var again = QVSaveLoad.Deserialize<SaveData_HomeRewardList>(QVSaveLoad.Serialize(read)!)!;
        Assert.That(
            again.m_panelDelayBringHomeList.Select(item => (item.m_templateName, item.m_num, item.m_source)),
            Is.EqualTo(new[] { ("old", 4, ""), ("new", 5, "mail") })
        );
    }

    [Test]
    public void UnreadableBuffsAreSkipped() =>
        Assert.That(
            new RewardItemBuff("icon", 2, "Zuvivi_Move_Speed,10;Flying,1;1;3,x;4,5").configBuffList,
            Is.EqualTo(new BuffItem[] { new(BuffImproveID.Zuvivi_Move_Speed, 10), new(BuffImproveID.Zuvivi_Reduce_Sleep_Time, 5) })
        );

    [Test]
    public void RewardSetsAndDailyChestsComeFromTheirSheets()
    {
        Meadow.PutTable("Rewards", "Reward ID,Item,IsMaple?,AutumnChest", "a,b;1,,", "a,gold;100;X;2;Y;0,,", "maple,,x,X;1");
        Meadow.PutTable("DailyChests", "Step,Chest ID", "2,A", ",skipped", "1,B");
        RewardsDefination.LoadExcel();
        DailyChestDefinition.LoadDailyChestDefinitions();
        Assert.That(
            RewardsDefination.GetRewards("a").Select(reward => (reward.name, reward.num)),
            Is.EqualTo(new[] { ("gold", 100), ("X", 2) })
        );
        Assert.That(RewardsDefination.GetRewards("maple").Concat(RewardsDefination.GetRewards("unknown")), Is.Empty);
        Assert.That(
            Enumerable.Range(0, 3).Select(day => DailyChestDefinition.GetChestDefinitionAfterDays(day)!.ChestId),
            Is.EqualTo(new[] { "A", "B", "A" })
        );
    }
}
