using Zuvivi.Tests.App;
using Zuvivi.Tests.Tutorial;

namespace Zuvivi.Tests.Shop;

public sealed class CoinShopDoorTests : SavedGameTest
{
    [Test]
    public void TheLessonRevealsTheShopAndItsEggsAreForSaleBeforeItsBuildings()
    {
        using var game = new RunningGame(Folder).StartUp(withLessons: true);
        var button = CommonUISystem.Instance!.mainPanel!.UberShopButton!.Object;
        var pupil = new Pupil(game);
        pupil.Finish(TutorStep.SD_MergeStep3);
        Assert.That(button.ActiveInHierarchy, Is.False);
        game.Run("lesson Tip_ItemStore");
        pupil.Finish(TutorStep.Tip_ItemStore);
        pupil.FollowUntil(static () => !UI_TutorManager.Instance.IsTutoring() && !UIManager.HasUI);
        game.Host.Frames(60);

        int coins = Currencies.GetCurrencyAmount(CurrencyID.Emblems);
        game.Click(button);
        game.Click(game.Panel<Component_UberShop>().TabButtons[Component_UberShop.EggTab].Shelf.Cards[0].Object);
        Assert.That(
            (Currencies.GetCurrencyAmount(CurrencyID.Emblems), Component_BuildMenu.IsBuildShopActive),
            Is.EqualTo((coins - 50, false))
        );
    }
}
