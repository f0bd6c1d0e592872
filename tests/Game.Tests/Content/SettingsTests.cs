using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Content;

/// <summary>The panel of the player's settings, by the player's hand.</summary>
public sealed class SettingsTests : SavedGameTest
{
    [Test]
    public void EverySwitchWorksAndSurvives()
    {
        bool[] after;
        using (var game = new RunningGame(Folder).StartUp())
        {
            bool[] before = All();
            var panel = Open(game);
            foreach (var toggle in panel.Object.GetAllBelow<ToggleButton>())
                game.Host.Hand.Tap(toggle.Object);
            after = All();
            Assert.That(after, Is.EqualTo(before.Select(static isOn => !isOn)));
            panel.ClickCloseBtnEvent();
            game.Host.Frames(60);
            World.Current.TellQuit();
        }
        using var second = new RunningGame(Folder).StartUp();
        Assert.That(All(), Is.EqualTo(after));
    }

    [Test]
    public void AnotherLanguageShowsAtOnce()
    {
        using var game = new RunningGame(Folder).StartUp();
        var hand = game.Host.Hand;
        var panel = Open(game);
        hand.Tap(panel.Object.Find("Container/Window/Language")!);
        game.Host.Frames(90);
        var languages = World.Current.FindFirst<Modal_LanguageSelector>()!;
        hand.Tap(languages.GridChildren.Find(static row => row.LanguageCode == "de")!.Object);
        hand.Tap(languages.Object.Find("Container/Window/Main")!);
        game.Host.Frames(90);
        Assert.That((LanguageManager.CurrentLanguageCode, panel.m_title!.Text), Is.EqualTo(("de", "Einstellungen")));
    }

    private static Modal_Settings Open(RunningGame game)
    {
        CommonUISystem.Instance!.mainPanel!.ClickSettingBtn();
        game.Host.Frames(90);
        return World.Current.FindFirst<Modal_Settings>()!;
    }

    private static bool[] All() =>
    [
        AudioManager.IsSoundOn, MusicManager.IsMusicOn, Game.CampAutonomyOn, Game.TapConfirmSettingOn, Game.PreferZuviviMerge5, Game.UseRewardContainer,
        Game.CampMergeRequiresOverlapToInitiate, Game.CampAllowChainReactions,
    ];
}
