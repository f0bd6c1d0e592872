/*
 * Drives the event managers and the board's fog from typed commands. Both commands first check the
 * current level and throw a CommandException where they don't apply; otherwise they use the
 * managers' own point methods and the fog areas' own unlocking.
 */
namespace Zuvivi.Events;

/// <summary>Lets testers hurry the ship, Halloween, corn and twin events.</summary>
public static class EventTypeCommands
{
    [Command("event-points", "event-points 30: gives points to the ship, to the witch house or to every corn")]
    public static void Points(int points)
    {
        if (ShipEventManager.Instance.IsInEvent())
            ShipEventManager.Instance.AddPoint(points);
        else if (HalloweenEventManager.Instance.IsInEvent())
            HalloweenEventManager.Instance.AddPoint(points);
        else if (!CornEventManager.Instance.IsInEvent())
            throw new CommandException("This level has no event points.");
        // Corns take points singly, so 30 means 30 rounds over the list; zero or less does
        // nothing.
        for (int i = 0; i < points; i++)
            CornEventManager.Instance.cornList.ForEach(static corn => corn.AddOnePoint());
    }

    [Command("event-unfog", "event-unfog: lifts the fog of an event's level; a portal then opens by itself")]
    public static void Unfog()
    {
        if (!KXEventManager.IsInEvent())
            throw new CommandException("This is no event's level.");
        // ToList takes a copy, so lifting fog can't disturb the enumeration.
        foreach (var area in Board.Instance!.m_fogMap!.FogAreas.Values.Where(static area => area.m_fogGroup != FogGroupID.Portal).ToList())
        {
            // The area is unfogged directly only if the dungeon unlock reports false.
            if (!CloudDungeon.UnlockCloudDungeon(area.m_fogGroup))
                area.Unfog();
        }
    }
}
