using System.Globalization;
using Zuvivi.Tests.App;

namespace Zuvivi.Tests.Events;

/// <summary>The steps that tests of live events share.</summary>
internal static class EventFlow
{
    public static DateTime At(string time) =>
        DateTime.Parse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal);

    /// <summary>A player who has passed the gates of the regular events, at that time.</summary>
    public static RunningGame StartOpenAt(string folder, string time)
    {
        var game = new RunningGame(folder, new ManualClock(At(time))).StartUp();
        game.Run("lessons end; place Zuvivi_Grass_4_Root 2; finish 4");
        return game.Settle();
    }

    public static RunningGame Settle(this RunningGame game)
    {
        game.Run("wait 5; close");
        return game;
    }

    /// <summary>Moves the services' clock, and lets the event list follow.</summary>
    public static void GoTo(this RunningGame game, string time)
    {
        NorvikSdk.Own!.ClockShift += At(time) - TimeUtils.UtcNow;
        bool isAnswered = false;
        NetworkHelper.TryExecuteWithServerTime(_ => isAnswered = true);
        game.Until(() => isAnswered);
        KXEventManager.RequestConfig();
        game.Host.Frames(6);
    }

    /// <summary>The listed events that are announced (with a question mark) or running.</summary>
    public static string Listed() =>
        string.Join(
            ' ',
            KXEventManager
                .GetAllEventName()
                .Where(KXEventManager.IsRunning)
                .Select(static name => KXEventManager.GetActiveInfo(name)!.IsStart ? name : name + "?")
        );

    public static void UntilInEvent(this RunningGame game)
    {
        game.Until(static () => Game.GameState == GameStateID.InLevel && KXEventManager.IsInEvent() && Game.CanLoadLevel);
        game.Run("wait 2; close");
    }
}
