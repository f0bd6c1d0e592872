namespace Zuvivi.Foundation;

/// <summary>Keeps its object through scene changes.</summary>
public sealed class Component_SurvivesBetweenScenes : Component
{
    protected override void OnStarted() => Object.StaysOnSceneChange = true;
}
