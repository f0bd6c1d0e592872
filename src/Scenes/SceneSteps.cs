using System.Collections;

namespace Zuvivi.Scenes;

/// <summary>Plays what a scene does over several frames. Pictures are taken after the last step.</summary>
public sealed class SceneSteps : Component
{
    public static bool AreRunning => World.Current.FindAll<SceneSteps>().Any();

    internal static void Play(IEnumerator steps) =>
        new SceneObject("Scene steps") { StaysOnSceneChange = true }
            .Add<SceneSteps>()
            .Start(steps);

    private void Start(IEnumerator steps)
    {
        StartRoutine(Run());

        IEnumerator Run()
        {
            try
            {
                yield return steps;
            }
            finally
            {
                Object.Destroy();
            }
        }
    }
}
