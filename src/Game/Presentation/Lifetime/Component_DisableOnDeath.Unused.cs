using System.Collections;

namespace Zuvivi.Presentation;

/// <summary>Hides something while its land is dead.</summary>
public sealed class Component_DisableOnDeath : Component
{
    private Routine? routine;

    [Authored]
    public SceneObject? target { get; set; }

    protected override void OnEnabled()
    {
        if (target.Exists())
            routine = StartRoutine(Watch(target));
        else
            Destroy();
    }

    protected override void OnDisabled() => routine?.Stop();

    private IEnumerator Watch(SceneObject hidden)
    {
        while (hidden.Exists())
        {
            hidden.SetActive(!Get<Component_FilledWithDeath>().Exists());
            yield return Wait.Seconds(1);
        }
    }
}
