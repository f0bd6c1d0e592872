using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Offers;

// The offers that lie on the board. The starter vault hands its goods out at a later click: see BoardOfferTests.
internal static partial class PackRows
{
    public static PackRow GiftBubble =>
        new(
            game => game.Run("place Element_GiftChestOrb; wait 2"),
            Price,
            Prizes,
            () => BoardOfferTests.Find("Element_GiftChestOrb") is null
        );

    public static PackRow ChoiceChest =>
        new(PickThree, Price, Prizes, () => BoardOfferTests.Find("Time_Choice_Chest_1") is null) { DaysOfSaving = 16 };

    private static void PickThree(RunningGame game)
    {
        game.Run("place Time_Choice_Chest_1; wait 2");
        game.Click(game.Panel<UIPanel_MassifAutoChoose>().Object.Find("Container/Window/Pick"));
        var window = game.Panel<UIPanel_MassifChoosePanel>().Object.Find("Container/Window")!;
        foreach (int cell in (int[])[1, 2, 2, 3, 4])
            game.Click(window.Find($"Rewards/Cell{cell}"));
        game.Click(window.Find("Confirm"));
        game.Panel<UIPanel_MassifAutoChoose>();
    }
}
