namespace Zuvivi.Tutorial;

/// <summary>A lesson's animation: each state shows one of its children. Steps that wait for any click use the child "TouchArea".</summary>
public sealed class TutorAnimator : Component
{
    /// <summary>What the states 1, 2 and so on show; other states show nothing.</summary>
    [Authored]
    private List<SceneObject> states { get; set; } = [];

    [Authored]
    public SceneObject TouchArea { get; set; } = null!;

    public int State
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < states.Count; i++)
                states[i].SetActive(i + 1 == value);
        }
    } = -1;

    public void Reset()
    {
        State = -1;
        TouchArea.SetActive(false);
        LocalPosition = Vector3.Zero;
        SetActive(false);
    }

    /// <summary>In the lower part of the screen the hand comes from above, so that it stays in sight.</summary>
    public void PointAt(Vector3 place)
    {
        Position = place;
        Object.LocalAngles = new Vector3(
            0,
            0,
            LocalPosition.Y > -300 ? 0
                : LocalPosition.X < 0 ? 140
                : 205
        );
    }
}
