namespace Zuvivi.App;

/// <summary>Keeps its object over changes of scenes.</summary>
public sealed class DontDestorySceneObject : Component
{
    protected override void OnCreated() => Object.StaysOnSceneChange = true;
}
