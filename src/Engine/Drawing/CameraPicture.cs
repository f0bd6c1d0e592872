namespace Zuvivi.Engine;

/// <summary>All quads that a camera shows, batched into as few draw calls as possible.</summary>
internal sealed class CameraPicture
{
    private Vertex[] corners = new Vertex[1024];
    private DrawList.Run[] batches = new DrawList.Run[16];
    private int cornerCount;
    private int batchCount;
    private int seenVersion = -1;
    private int seenMask;
    private int seenLevel;
    private Rect covered;
    private readonly DrawList parts = new();
    private readonly List<StageEntry> shown = [];

    public int Buffer { get; private set; }

    public ReadOnlySpan<DrawList.Run> Batches => batches.AsSpan(0, batchCount);

    public KeptLayers Kept { get; } = new();

    /// <summary>The size of atlas pages that the view needs.</summary>
    public Sharpness Sharpness { get; private set; }

    /// <summary>Whether a thing is in the view or its margin.</summary>
    public bool Shows(StageEntry thing) =>
        (thing.LayerBit & seenMask) != 0
        && thing.Low.X <= covered.Right
        && thing.Low.Y <= covered.Top
        && thing.High.X >= covered.X
        && thing.High.Y >= covered.Y;

    /// <summary>Rebuilds the batches if anything changed or the camera left the covered area.</summary>
    /// <param name="height">The target's height in pixels when static objects may be drawn from cached layers; else 0.</param>
    public void Compose(DrawOrder.Enumerator things, int version, Camera camera, Device device, int height)
    {
        var view = camera.View;
        int level = height == 0 ? int.MinValue : KeptLayers.LevelOf(height / view.Height);
        var sharpness = height == 0 ? AtlasPages.SharpnessOfScreen : AtlasPages.SharpnessFor(height / view.Height);
        if (version == seenVersion && camera.LayerMask == seenMask && level == seenLevel && sharpness == Sharpness && Covers(view))
            return;
        // The cached layers were rendered from the smaller pages.
        if (sharpness > Sharpness)
            Kept.ForgetAll();
        (seenVersion, seenMask, seenLevel, Sharpness) = (version, camera.LayerMask, level, sharpness);
        // A margin, so that a moving camera needn't rebuild its batches each frame.
        covered = new Rect(view.X - view.Width / 32, view.Y - view.Height / 32, view.Width * 17 / 16, view.Height * 17 / 16);
        cornerCount = batchCount = 0;
        // All pages are asked for before the first is waited for, so that they are read side by side.
        int frame = Session.Clock.FrameCount;
        foreach (var thing in things)
            if (Shows(thing))
            {
                shown.Add(thing);
                foreach (ref readonly var run in thing.Runs)
                    run.State.Texture.Want(sharpness, frame);
            }
        if (height > 0)
            Kept.Prepare(things, seenMask, covered, level, sharpness, device);
        int layers = height > 0 ? Kept.Count : 0;
        int layer = 0;
        foreach (var thing in shown)
        {
            if (layers > 0)
            {
                ulong key = KeptLayers.KeyOf(thing.Outer);
                for (; layer < layers && Kept.KeyAt(layer) <= key; layer++)
                    AppendKept(layer);
                if (thing.IsKept || Kept.Hides(key, thing.Low, thing.High))
                    continue;
                parts.Clear();
                if (Kept.Cut(key, thing, parts))
                {
                    Append(parts);
                    continue;
                }
            }
            Append(thing);
        }
        shown.Clear();
        for (; layer < layers; layer++)
            AppendKept(layer);
        if (Buffer == 0)
            Buffer = device.MakeBuffer();
        device.FillBuffer(Buffer, corners.AsSpan(0, cornerCount));
    }

    public void Release()
    {
        if (Buffer != 0)
            Device.Current.FreeBuffer(Buffer);
        Buffer = 0;
        seenVersion = -1;
        Kept.Release();
    }

    private bool Covers(Rect view) =>
        view.X >= covered.X
        && view.Y >= covered.Y
        && view.Right <= covered.Right
        && view.Top <= covered.Top
        && view.Width * 2 > covered.Width;

    private void AppendKept(int layer)
    {
        parts.Clear();
        Kept.Write(layer, parts);
        Append(parts);
    }

    private void Append(DrawList list)
    {
        var from = list.Corners;
        if (cornerCount + from.Length > corners.Length)
            Array.Resize(ref corners, Math.Max(corners.Length * 2, cornerCount + from.Length));
        from.CopyTo(corners.AsSpan(cornerCount));
        int firstQuad = cornerCount / 4;
        cornerCount += from.Length;
        foreach (ref readonly var run in list.Runs)
        {
            if (batchCount > 0)
            {
                ref var last = ref batches[batchCount - 1];
                if (
                    last.State.Texture == run.State.Texture
                    && last.State.Material == run.State.Material
                    && last.State.Clip == run.State.Clip
                )
                {
                    last.Quads += run.Quads;
                    continue;
                }
            }
            if (batchCount == batches.Length)
                Array.Resize(ref batches, batchCount * 2);
            batches[batchCount++] = new DrawList.Run
            {
                State = run.State,
                FirstQuad = firstQuad + run.FirstQuad,
                Quads = run.Quads,
            };
        }
    }
}
