namespace Zuvivi.App;

/// <summary>Keeps its object over scene changes.</summary>
public sealed class DontDestorySceneObject : Component
{
    protected override void OnCreated() => Object.StaysOnSceneChange = true;
}
