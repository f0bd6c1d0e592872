namespace Zuvivi.Creatures;

/// <summary>The texts that an enemy tower shows in turn when it is tapped. No level has a tower.</summary>
public sealed partial class Component_GrimlingTower : Component
{
    [Authored]
    public string type = "";

    [Authored]
    public int tapCount;

    [Authored]
    public bool isActive;

    [Authored(Optional = true)]
    public SceneObject? arrow;

    [Authored(Optional = true)]
    public Component_GrimlingTower_Anim? animation;

    [Authored]
    public SceneObject[] TapTexts = [];
}
