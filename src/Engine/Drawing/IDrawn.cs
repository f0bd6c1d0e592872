namespace Zuvivi.Engine;

/// <summary>A drawable with its own entry in the drawing order. It registers with <see cref="Stage.Add"/>.</summary>
public interface IDrawn
{
    DrawKey DrawKey { get; }

    /// <summary>Number of the layer that decides which cameras see it.</summary>
    int Layer { get; }

    /// <summary>A counter that increases whenever the key, the layer or the output of <see cref="Draw"/> changes. With -1 it is redrawn each frame.</summary>
    int DrawChanges => -1;

    /// <summary>Writes its quads, in world units. The list keeps them until the next change.</summary>
    void Draw(DrawList list);
}
