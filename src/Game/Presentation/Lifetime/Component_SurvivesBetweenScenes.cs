namespace Zuvivi.Presentation;

/// <summary>Keeps its object through changes of scenes.</summary>
public sealed class Component_SurvivesBetweenScenes : Component
{
    protected override void OnStarted() => Object.StaysOnSceneChange = true;
}
