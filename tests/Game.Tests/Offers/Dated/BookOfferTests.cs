namespace Zuvivi.Tests.Offers;

/// <summary>The festivals' offer in the creature book.</summary>
public class BookOfferTests : DatedOfferTest
{
    [Test]
    public void TheBookSellsTheEggOfEveryMarkedBreedDuringItsOffer()
    {
        GoTo("2026-12-22T10:00");
        Restart();
        Running.Run("place Elf_Treant_2 3; wait 2; close; wait 1");
        Running.Click(Hud.Obj_ZuviviBookButton);
        var book = Running.Panel<ElvesBookView>();
        var tabs = book.GetTabs().Where(tab => tab.Object.Active).ToList();
        var rows = tabs.ConvertAll(tab =>
            ElvesBookController.IsShowBuyEggCard(
                MatchObjectDefinition.GetDefinition(ElvesBookBuilder.GetEggTemplate(tab.BreedID))!,
                out var row
            )
                ? row
                : null
        );
        Assert.That(
            tabs.Where((_, i) => rows[i] is not { Locked: false } row || row.GetCurrentCost() < 1).Select(tab => tab.BreedID),
            Is.Empty,
            "breeds without a price"
        );

        int place = rows.FindIndex(row => row!.SaveID.EndsWith("_EBU_Premium", StringComparison.Ordinal));
        var (egg, before) = (rows[place]!, Gems);
        tabs[place].OnTap();
        Running.Host.Frames(30);
        Running.Click(book.GetItems()[0].Object.Find("Face/BuyContainer/Button_BuyEgg"));
        Running.Click(Running.Panel<Component_ModalConfirmPurchase>().Object.Find("Main"));
        Restart();
        Assert.That((before - Gems, InOrbs(egg.TemplateName)), Is.EqualTo((egg.GetCurrentCost(), 1)));
    }
}
