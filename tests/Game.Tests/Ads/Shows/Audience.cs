using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Ads;

/// <summary>What a player does at a show.</summary>
internal static class Audience
{
    /// <summary>Waits for the show that was asked for, and stays to its end.</summary>
    public static void WatchShow(this RunningGame game)
    {
        game.Until(() => AdManager.AdIsPlaying);
        for (int i = 0; i < 100 && AdManager.AdIsPlaying; i++)
            game.Host.Frames(1, 0.1f);
        Assert.That(AdManager.AdIsPlaying, Is.False, "the show never ended");
        game.Host.Frames(40);
    }

    public static void LeaveShow(this RunningGame game)
    {
        game.Click(game.Panel<UIPanel_Intermission>().Object.Find("Container/Window/Leave"));
        game.Until(() => !AdManager.AdIsPlaying);
    }
}
