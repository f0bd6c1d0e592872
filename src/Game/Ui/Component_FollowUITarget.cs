namespace Zuvivi.Ui;

/// <summary>Keeps an object where a widget is.</summary>
[Pending]
public sealed partial class Component_FollowUITarget : Component
{
    public void Init(SceneObject follower, SceneObject target)
    {
    }
}
