namespace Zuvivi.Creatures;

/// <summary>The button over an item that can be made better for gems.</summary>
public sealed class Component_DirectUpgrade : Component
{
    private const float Scale = 0.006f;

    [Authored]
    public Label? UpgradeCost;

    private SceneObject? _target;
    private Vector3 _offset;

    public void Init(int cost)
    {
        if (UpgradeCost.Exists())
            UpgradeCost.Text = cost.ToThousandthString();
    }

    public void SetTarget(Vector3 offset, SceneObject target) => (_offset, _target) = (offset, target);

    [Authored]
    public void OnUpgradeClicked() => _target.OrNone()?.Get<DirectUpgradeObject>()?.OnUpgradeClicked();

    protected override void OnFrame()
    {
        if (!_target.Exists())
            return;
        Object.Position = _target.Position + _offset;
        Object.LocalScale = new Vector3(Scale, Scale, Scale);
    }
}
