using Zuvivi.Tests.Loot;

namespace Zuvivi.Tests.App;

/// <summary>While the date is in doubt, windows ask to check it, and give no other reason for what waits.</summary>
public sealed class AwaitedDateTests : RewardGameTest
{
    [Test]
    public void WindowsSayWhatTheyWaitFor()
    {
        game.Run("chest Victory_Chest_T1");
        game = game.Restart(TimeSpan.FromHours(-2));
        game.Panel<Component_ModalDialog2ButtonPlain>().RedButtonPressed();
        using var all = Assert.EnterMultipleScope();
        foreach (
            var (open, wrong) in ((Action, string)[])
                [
                    (static () => UIManager.Instance!.OpenUIPanel(Component_ModalVictoryChestRoom.Panel), "UI/VictoryChests/Waiting"),
                    (static () => UIManager.Show(new PurchaseConfirmationDefinition(0)), "UI/VictoryChests/OtherUnlocks"),
                    (static () => UberShopSystem.OpenUberShop(Component_UberShop.TimedTab), "UI/CoinShop/HintTimed"),
                    (
                        static () =>
                        {
                            UIManager.Show(new UIPanelData_Friend());
                            ((UIPanel_Friend)UIManager.GetUIByTemplateName(UIPanelData_Friend.Panel)!).ShowTips(FriendTip.AllGifted);
                        },
                        "Friends/Tip_AllGifted"
                    ),
                ]
        )
        {
            game.Run("close; wait 1");
            open();
            Seconds(1);
            var texts = game.Panel<PopupUIBase>().Object.GetAllBelow<Label>().Select(static label => label.Text).ToList();
            Assert.That(texts, Has.Member(LocalizedText.Get("Services/Date/Awaited")).And.No.Member(LocalizedText.Get(wrong)), wrong);
        }
    }
}
