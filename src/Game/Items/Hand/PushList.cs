namespace Zuvivi.Items;

/// <summary>What would give way if the item were dropped where it is held. It shows that by leaning aside.</summary>
public sealed class PushList(DrawnObject pusher)
{
    private readonly List<DrawnObject> leaning = [];

    /// <summary>The item is held over another block.</summary>
    public void Update()
    {
        if (pusher.m_targetMetaCell?.GetOccupants() is not { } inTheWay)
        {
            Clear();
            return;
        }
        for (int i = leaning.Count - 1; i >= 0; i--)
            if (!inTheWay.Contains(leaning[i]))
                RemoveAt(i);
        foreach (var item in inTheWay)
            if (item != pusher && !leaning.Contains(item))
                Add(item, pusher.m_targetMetaCell);
    }

    public void Add(DrawnObject item, MetaCell? pushZone)
    {
        leaning.Add(item);
        ObjectAnim.PlayPushed(item, pushZone);
    }

    public void RemoveAt(int index)
    {
        if (leaning[index].OrNone() is { } item)
            ObjectAnim.StopPushed(item);
        leaning.RemoveAt(index);
    }

    public void Clear()
    {
        for (int i = leaning.Count - 1; i >= 0; i--)
            RemoveAt(i);
    }
}
