namespace Zuvivi.Ui;

/// <summary>Marks an object as modal: it pauses the level, and taps on it don't count as outside taps.</summary>
public sealed class Component_IsModal : Component
{
    private Level? paused;
    private bool isCounted;

    public static bool AreAnyPopupsShowing() =>
        Game.InWorld && Game.NumModalsShowingOnWorldMap > 0 || Game.CurrentLevel is { ActivePausers.Count: > 0 } || UIManager.HasUI;

    // Unregisters from where it registered, wherever the player is by then.
    protected override void OnEnabled()
    {
        if (isCounted = Game.InWorld)
            Game.NumModalsShowingOnWorldMap++;
        else
            (paused = Game.CurrentLevel)?.ActivePausers.Add(this);
    }

    protected override void OnDisabled()
    {
        if (isCounted)
            Game.NumModalsShowingOnWorldMap--;
        paused?.ActivePausers.Remove(this);
        (isCounted, paused) = (false, null);
    }
}
