namespace Zuvivi.Foundation;

/// <summary>Hides its sprites in an editor's hierarchy. It has no effect at run time.</summary>
public sealed class HideInHierarchy : Component
{
    [Authored]
    public SceneObject? sprites { get; set; }
}

/// <summary>Marks the inner picture of an item.</summary>
public sealed class InnerSprite : Component;

/// <summary>Holds references to up to three objects.</summary>
public sealed class SceneObjectContainer : Component
{
    [Authored]
    public SceneObject? SceneObject1 { get; set; }

    [Authored]
    public SceneObject? SceneObject2 { get; set; }

    [Authored]
    public SceneObject? SceneObject3 { get; set; }
}
