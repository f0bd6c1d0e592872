using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Offers;

/// <summary>Buys every kind of pack that <see cref="PackRows"/> lists, with clicks.</summary>
public class EveryPackTests : SavedGameTest
{
    private const string Gems = "gems";

    private RunningGame game = null!;

    private static IEnumerable<string> Kinds =>
        typeof(PackRows).GetProperties().Where(row => row.PropertyType == typeof(PackRow)).Select(row => row.Name);

    [TearDown]
    public void End() => game.Dispose();

    [TestCaseSource(nameof(Kinds))]
    public void TheGoodsShownArriveOnceAndTheOfferMovesOn(string kind)
    {
        var row = (PackRow)typeof(PackRows).GetProperty(kind)!.GetValue(null)!;
        game = new RunningGame(Folder).StartUp();
        for (int day = 0; day < row.DaysOfSaving; day++)
            game = game.Restart(TimeSpan.FromDays(1));
        game.Run("lessons end; wait 2; close; wait 1");
        row.Open(game);
        var panel = game.Panel<PopupUIBase>().Object;
        var shown = Shown(panel.Find(row.Goods)!);
        if (row.GemsLabel is not null)
            shown[Gems] = (int)NumberText.Read(panel.Find(row.GemsLabel)!.Get<Label>()!.Text.TrimStart('x', '+'))!.Value;
        var before = Owned();

        game.Click(panel.Find(row.Buy));
        game.Click(game.Panel<Component_ModalDialog2ButtonPlain>().Object.Find("Container/Window/Main"));
        game.Host.Frames(60);
        if (row.Collect is not null)
        {
            game.Click(panel.Find(row.Collect));
            game.Click(panel.Find(row.Collect));
        }
        game = game.Restart(kill: true);
        game.Run("wait 2; close; wait 6");

        var arrived = Owned()
            .ToDictionary(each => each.Key, each => each.Value - before.GetValueOrDefault(each.Key))
            .Where(each => each.Value != 0);
        Assert.That(shown, Is.Not.Empty);
        Assert.That(arrived, Is.EquivalentTo(shown));
        Assert.That(row.HasMovedOn(), Is.True);
    }

    private static Dictionary<string, int> Shown(SceneObject goods) =>
        goods
            .GetAllBelow<KitCell>()
            .ToDictionary(
                cell => cell.Icon.Item!.GetTemplateName is var item && item == UIUtil.GetGiftRewardShowTemplateName(Gems) ? Gems : item,
                CountOf
            );

    // Honey cakes show how long they last together in place of a count.
    private static int CountOf(KitCell cell) =>
        cell.Object.Find("Amount")!.Get<Label>()!.Text switch
        {
            ['x', .. var count] => (int)(NumberText.Read(count) ?? 0),
            "" => 1,
            var time => Enumerable
                .Range(1, 10)
                .First(count => UIUtil.GetGiftRewardShowCount(new GiftReward(cell.Icon.Item!.GetTemplateName, count)) == time),
        };

    /// <summary>Items arrive in orbs: by name, or as saved items when they are brought home from a level.</summary>
    internal static IEnumerable<string> ItemsInOrbs() =>
        DrawnObject
            .GetAllDrawnObjects()
            .SelectMany(item =>
                item.CustomLootBundle.TemplateLoot.Concat(item.CustomLootBundle.InstanceLoot.Select(saved => saved.m_templateName))
            );

    private static Dictionary<string, int> Owned() =>
        ItemsInOrbs()
            .CountBy(item => item)
            .Append(new(Gems, Currencies.GetCurrencyAmount(CurrencyID.Premium)))
            .Append(new(UIUtil.GetGiftRewardShowTemplateName("energy")!, Currencies.GetCurrencyAmount(CurrencyID.Energy)))
            .ToDictionary();
}
