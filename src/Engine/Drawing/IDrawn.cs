namespace Zuvivi.Engine;

/// <summary>Something with its own entry in the drawing order. It joins with <see cref="Stage.Add"/>.</summary>
public interface IDrawn
{
    DrawKey DrawKey { get; }

    /// <summary>Number of the layer that decides which cameras see it.</summary>
    int Layer { get; }

    /// <summary>
    /// Grows whenever the key, the layer or what <see cref="Draw"/> writes has changed. Who answers -1 is asked anew
    /// each frame.
    /// </summary>
    int DrawChanges => -1;

    /// <summary>Writes its quads, in world units. The list keeps them until the next change.</summary>
    void Draw(DrawList list);
}
