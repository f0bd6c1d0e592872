namespace Zuvivi.Foundation;

/// <summary>Keeps its sprites out of an editor's tree of objects. Play doesn't notice.</summary>
public sealed class HideInHierarchy : Component
{
    [Authored] public SceneObject? sprites { get; set; }
}

/// <summary>Marks the inner picture of an item.</summary>
public sealed class InnerSprite : Component;

/// <summary>Holds up to three objects for whoever looks for them.</summary>
public sealed class SceneObjectContainer : Component
{
    [Authored] public SceneObject? SceneObject1 { get; set; }

    [Authored] public SceneObject? SceneObject2 { get; set; }

    [Authored] public SceneObject? SceneObject3 { get; set; }
}
