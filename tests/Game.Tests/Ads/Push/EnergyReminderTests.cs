using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Ads;

public sealed class EnergyReminderTests : SavedGameTest
{
    [TestCase(false, true, true)]
    [TestCase(true, true, false)]
    [TestCase(false, false, false)]
    public void FullEnergyNotifiesAnUnfocusedWindowIfTheSwitchAllows(bool hasFocus, bool isOn, bool isTold)
    {
        using var game = new RunningGame(Folder).StartUp();
        // A first discovery shows the same kind of floating tip.
        DiscoveryManager.UnlockAll();
        game.Until(ServerManager.IsCanSend);
        int cap = Currencies.GetCurrencyCaps(CurrencyID.Energy);
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, cap - 1 - Currencies.GetCurrencyAmount(CurrencyID.Energy), "");
        if (!isOn)
            UPushNotification.ToggleLocalNotifications();
        World.Current.TellFocus(hasFocus);

        game.Host.Clock.Advance(TimeSpan.FromSeconds(Currencies.GetEnergyToFullTime() - 5));
        game.Host.Frames(2);
        Assert.That(IsTold(), Is.False);
        Assert.That(game.Host.FramesUntil(IsTold, 480), Is.EqualTo(isTold));
    }

    [Test]
    public void EnergyThatWasFilledEarlyTakesItsReminderBack()
    {
        using var game = new RunningGame(Folder).StartUp();
        DiscoveryManager.UnlockAll();
        game.Until(ServerManager.IsCanSend);
        int cap = Currencies.GetCurrencyCaps(CurrencyID.Energy);
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, cap - 1 - Currencies.GetCurrencyAmount(CurrencyID.Energy), "");
        int seconds = Currencies.GetEnergyToFullTime();
        game.Host.Frames(10);
        Currencies.UpdateCurrencyAmount(CurrencyID.Energy, 1, "");
        World.Current.TellFocus(false);
        game.Host.Clock.Advance(TimeSpan.FromSeconds(seconds + 5));
        Assert.That(game.Host.FramesUntil(IsTold, 480), Is.False);
    }

    private static bool IsTold() =>
        World
            .Current.FindAll<FloatingText>()
            .Any(text =>
                text.Object is { Active: true, Name: var name }
                && name.StartsWith("FloatingTextPro_InfoNormal_Tip", StringComparison.Ordinal)
            );
}
