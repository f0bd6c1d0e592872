namespace Zuvivi.Engine;

/// <summary>Draws everything below its object as one entry of the drawing order, so that nothing gets in between.</summary>
public sealed class SortGroup : Component
{
    private sealed class State
    {
        public int Groups;
    }

    private string sortingLayer = "Default";

    [Authored]
    public string SortingLayer
    {
        get => sortingLayer;
        set
        {
            sortingLayer = value;
            Changes++;
        }
    }

    [Authored]
    public int OrderInLayer
    {
        get;
        set
        {
            field = value;
            Changes++;
        }
    }

    internal int Changes { get; private set; }

    /// <summary>Breaks ties between groups with the same sort key: the later one lies on top.</summary>
    internal int Number { get; } = ++Session.Of<State>().Groups;

    internal DrawKey DrawKey => new(SortingLayers.Index(sortingLayer), OrderInLayer, Material.DefaultQueue, Object.Position.Z);

    protected override void OnEnabled() => Object.MarkTreeChanged();

    protected override void OnDisabled() => Object.MarkTreeChanged();
}
