namespace Zuvivi.Engine;

/// <summary>
/// All drawables from back to front. Little changes between frames, so it tries an insertion sort first and falls back to a full sort.
/// The sort is stable, which avoids flicker.
/// </summary>
internal sealed class DrawOrder
{
    private struct Slot
    {
        public ulong Outer;
        public StageEntry Entry;

        public readonly bool IsAfter(in Slot other)
        {
            if (Outer != other.Outer)
                return Outer > other.Outer;
            return Entry.Group != other.Entry.Group ? Entry.Group > other.Entry.Group : Entry.Inner > other.Entry.Inner;
        }
    }

    private Slot[] slots = new Slot[64];
    private Slot[] spare = [];
    private int count;
    private bool hasGaps;

    public bool IsStale { get; private set; }

    public Enumerator Sorted => new(this);

    public void Add(StageEntry entry)
    {
        // Nothing sorts while the window is minimised, and removed entries would pile up.
        if (count == slots.Length && hasGaps)
            Close();
        if (count == slots.Length)
            Array.Resize(ref slots, count * 2);
        slots[count++].Entry = entry;
        IsStale = true;
    }

    public void Remove(StageEntry entry)
    {
        entry.Place = -1;
        hasGaps = IsStale = true;
    }

    public void Sort()
    {
        if (hasGaps)
            Close();
        for (int i = 0; i < count; i++)
            slots[i].Outer = slots[i].Entry.Outer;
        if (!Mend(count * 4))
            SortAnew();
        IsStale = false;
    }

    private void Close()
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
            if (slots[i].Entry.Place >= 0)
                slots[kept++] = slots[i];
        Array.Clear(slots, kept, count - kept);
        count = kept;
        hasGaps = false;
    }

    // Insertion sort that gives up after the given number of steps.
    private bool Mend(int steps)
    {
        for (int i = 1; i < count; i++)
        {
            if (!slots[i - 1].IsAfter(slots[i]))
                continue;
            var moving = slots[i];
            int at = i;
            do
            {
                slots[at] = slots[at - 1];
                at--;
                steps--;
            } while (at > 0 && slots[at - 1].IsAfter(moving));
            slots[at] = moving;
            if (steps < 0)
                return false;
        }
        return true;
    }

    private void SortAnew()
    {
        if (spare.Length < count)
            spare = new Slot[slots.Length];
        var (from, to) = (slots, spare);
        for (int width = 1; width < count; width *= 2)
        {
            for (int start = 0; start < count; start += width * 2)
                Merge(from, to, start, Math.Min(start + width, count), Math.Min(start + width * 2, count));
            (from, to) = (to, from);
        }
        (slots, spare) = (from, to);
        // Entries that are removed later would live on in it.
        Array.Clear(spare);
    }

    private static void Merge(Slot[] from, Slot[] to, int start, int middle, int end)
    {
        if (middle >= end || !from[middle - 1].IsAfter(from[middle]))
        {
            Array.Copy(from, start, to, start, end - start);
            return;
        }
        int left = start;
        int right = middle;
        for (int i = start; i < end; i++)
            to[i] = left < middle && (right >= end || !from[left].IsAfter(from[right])) ? from[left++] : from[right++];
    }

    public struct Enumerator(DrawOrder order)
    {
        private int index = -1;

        public readonly StageEntry Current => order.slots[index].Entry;

        public bool MoveNext() => ++index < order.count;

        public readonly Enumerator GetEnumerator() => this;
    }
}
