namespace Zuvivi.Events;

/// <summary>One slot of the event wheel.</summary>
public sealed class UI_EvenCoin_Cone : Component
{
    /// <summary>Gilds a slot that holds the final prize.</summary>
    [Authored]
    public SceneObject shinnyBg { get; private set; } = null!;

    /// <summary>Shows while the slot has just been won.</summary>
    [Authored]
    public SceneObject effect { get; private set; } = null!;

    [Authored]
    private KitCell card { get; set; } = null!;

    public void SetInfo(string reward_name, int reward_num) => card.Show(reward_name, reward_num);

    public void ResetIcon() => card.Icon.Clear();

    /// <summary>Turns the reward against the wheel, so that its picture and amount stay upright.</summary>
    public void KeepUpright(Quaternion wheelRotation) =>
        card.Object.LocalRotation = Quaternion.Inverse(wheelRotation * Object.LocalRotation);
}
