namespace Zuvivi.Ui;

/// <summary>
/// Moves a scene's widgets below the common UI root, under all panels, and destroys them with the scene. In one tree a
/// HUD piece can be lifted over a panel, and lessons find every control by its path.
/// </summary>
public sealed class SceneUiOwner : Component
{
    [Authored]
    public SceneObject Root { get; set; } = null!;

    protected override void OnCreated()
    {
        Root.SetParent(UIManager.Create()!.Object, keepWorldPlace: false);
        Root.PlaceInParent = 0;
    }

    protected override void OnDestroyed() => Root.DestroyNow();
}
