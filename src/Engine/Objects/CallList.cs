namespace Zuvivi.Engine;

/// <summary>The components that receive one per-frame callback, in registration order. Adding and removing are cheap, also during iteration.</summary>
internal sealed class CallList(Action<Component, int> keepPlace, Func<Component, int> placeOf)
{
    private readonly List<Component?> members = [];
    private bool hasGaps;

    public int Count => members.Count;

    public void Add(Component component)
    {
        keepPlace(component, members.Count);
        members.Add(component);
    }

    public void Remove(Component component)
    {
        int place = placeOf(component);
        if (place < 0)
            return;
        members[place] = null;
        keepPlace(component, -1);
        hasGaps = true;
    }

    /// <summary>Calls each component that was registered at the start, still is, and has started.</summary>
    public void Call(Action<Component> call, string name)
    {
        int count = members.Count;
        for (int i = 0; i < count; i++)
        {
            if (members[i] is not { IsStarted: true } component)
                continue;
            try
            {
                call(component);
            }
            catch (Exception error)
            {
                World.Current.Report(error, $"{component}, {name}");
            }
        }
        if (hasGaps)
            Compact();
    }

    private void Compact()
    {
        int kept = 0;
        for (int i = 0; i < members.Count; i++)
        {
            if (members[i] is not { } component)
                continue;
            keepPlace(component, kept);
            members[kept++] = component;
        }
        members.RemoveRange(kept, members.Count - kept);
        hasGaps = false;
    }
}
