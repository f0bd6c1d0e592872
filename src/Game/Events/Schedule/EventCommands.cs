using System.Collections;

namespace Zuvivi.Events;

/// <summary>Lets testers play an event outside of its dates and without its gates.</summary>
public static class EventCommands
{
    private static readonly TimeSpan runTime = TimeSpan.FromDays(3);

    [Command("event", "event Bees: starts that event now, unless it runs already, and enters its level")]
    internal static IEnumerator Enter(string name)
    {
        Open(name);
        return LevelCommands.UntilEntered(() => KXEventManager.EnterEvent(name));
    }

    /// <summary>A run that was begun this way goes on after a restart.</summary>
    [Command("event-open", "event-open Bees: starts that event now, unless it runs already")]
    public static void Open(string name)
    {
        if (KXEventManager.GetActiveInfo(name) is { IsStart: true })
            return;
        var now = TimeUtils.UtcNow;
        List(
            name,
            now,
            EventRecorder.Contains(name) && EventRecorder.GetEndTime(name) > now ? EventRecorder.GetEndTime(name) : now + runTime
        );
    }

    [Command("event-notice", "event-notice Bees: announces that event for twelve hours from now")]
    public static void Announce(string name) => List(name, TimeUtils.UtcNow.AddHours(12), TimeUtils.UtcNow.AddHours(12) + runTime);

    [Command("event-score", "event-score 500: sets the score of the event that is being played")]
    public static void Score(int score)
    {
        if (!KXEventManager.IsInEvent())
            throw new CommandException("This is no event's level.");
        EventRecorder.SetScore(KXEventManager.GetCurrentEventNameInLevel(), score);
        KXEventManager.RefreshUI();
    }

    private static void List(string name, DateTime start, DateTime end)
    {
        KXEventManager.LoadMainConfig();
        if (KXEventManager.GetEventConfigJson(name).Length == 0)
            throw new CommandException($"No event is called {name}.");
        var info = new ActiveInfo { activeName = name, times = [ActiveTime.Of(TimeUtils.UtcNow, start, end)] };
        KXEventManager.LoadEventConfig(info);
        if (KXEventManager.GetActiveInfo(name) != info)
            throw new CommandException($"The settings of {name} are incomplete: see the log.");
    }
}
