namespace Zuvivi.Creatures;

/// <summary>A bar or label that follows an item in the world.</summary>
public partial class Component_ProgressMeter : Component
{
    public const float k_uiScale = 1 / 240f;

    public bool isScore;

    /// <summary>The bar object in the world.</summary>
    public SceneObject? Bar;

    [Pending] public float Value { get => 0; set { } }
    [Pending] public void Init(SceneObject bar, float verticalOffset, bool searchLabel, SceneObject? anchorOverride = null) { }
    [Pending] public void SetLabel(string text) { }
    [Pending] public void SetWidth(float width) { }
    [Pending] public void Detach() { }
    [Pending] public void DetachAndDestroy() { }
}
