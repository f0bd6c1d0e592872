namespace Zuvivi.Ui;

/// <summary>Marks what must be dealt with first: it holds the level up, and taps on it aren't taps beside something else.</summary>
public sealed class Component_IsModal : Component
{
    private Level? paused;
    private bool isCounted;

    public static bool AreAnyPopupsShowing() =>
        Game.InWorld && Game.NumModalsShowingOnWorldMap > 0 || Game.CurrentLevel is { ActivePausers.Count: > 0 } || UIManager.HasUI;

    // What it did is undone at the same place, wherever the player is by then.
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
