namespace Zuvivi.Items;

// The loot of a chest. It is on the board from the click on, so that nothing gets lost, but it shows only when the chest has shaken.
public partial class DrawnObject
{
    private static readonly Vector3 unseen = new(0.001f, 0.001f, 1);

    private float comesOutIn;

    /// <summary>It is still in the chest that the player has just opened.</summary>
    public bool IsInside => comesOutIn > 0;

    /// <summary>Runs something that drops loot.</summary>
    /// <returns>What was made by it.</returns>
    public static List<DrawnObject> MadeBy(Action drop)
    {
        var before = My.Newborn.ToHashSet();
        drop();
        return [.. My.Newborn.Except(before)];
    }

    /// <summary>A thing that flies to its place sets out later, and isn't seen before.</summary>
    public void ComeOutAfter(float seconds)
    {
        if (_matchState is not (MatchStateID.SwoopingToCell or MatchStateID.SwoopingToOffGridLocation))
            return;
        // It is measured at its full size.
        MainInitialization();
        comesOutIn = seconds;
        m_root.LocalScale = unseen;
    }

    private bool StaysInside()
    {
        if (!IsInside)
            return false;
        comesOutIn -= Session.Clock.FrameTime;
        if (IsInside)
            return true;
        m_root.LocalScale = Vector3.One;
        ObjectAnim.PlayNewObjectAppear(this);
        ObjectAnim.PlayTossed(this, m_targetMetaCell?.Center ?? m_offGridSwoopTarget);
        return false;
    }
}
