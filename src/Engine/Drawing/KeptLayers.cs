namespace Zuvivi.Engine;

/// <summary>
/// Caches the static objects in a camera's view as square tiles at screen resolution: land and fog then cost one texture lookup per
/// pixel, and a software renderer doesn't draw what they occlude.
/// </summary>
internal sealed class KeptLayers
{
    private const float LevelStep = 1.25f;

    private sealed class Layer
    {
        public ulong Key;
        public readonly List<StageEntry> Things = [];
        public readonly Dictionary<(int X, int Y), KeptPiece> Pieces = [];

        /// <summary>A summed-area table of the blocks occluded by this layer or one above it.</summary>
        public int[] Hidden = [];
    }

    private readonly List<Layer> layers = [];
    private readonly List<(int, int)> unseen = [];
    private Vertex[] corners = [];
    private byte[] pixels = [];
    private int buffer;
    private int level = int.MinValue;
    private float blockSize;

    // The grid of blocks that covers the view, for occlusion.
    private int left;
    private int bottom;
    private int width;
    private int height;
    private int seenMask;
    private bool isStale = true;

    /// <summary>The sort key without the depth.</summary>
    public static ulong KeyOf(ulong outer) => outer >> 25;

    public static int LevelOf(float pixelsPerUnit) => (int)MathF.Ceiling(MathF.Log(pixelsPerUnit, LevelStep) - 0.01f);

    /// <summary>Invalidates the cache: a cached object moved, or another became static.</summary>
    public void Forget(StageEntry thing)
    {
        var (key, low, high) = (KeyOf(thing.Outer), thing.Low, thing.High);
        isStale = true;
        float side = blockSize * KeptPiece.Blocks;
        float edge = blockSize / KeptPiece.Block;
        foreach (var layer in layers)
            if (layer.Key == key)
                for (int y = Floor((low.Y - edge) / side); y <= Floor((high.Y + edge) / side); y++)
                for (int x = Floor((low.X - edge) / side); x <= Floor((high.X + edge) / side); x++)
                    if (layer.Pieces.TryGetValue((x, y), out var piece))
                        piece.IsStale = true;
    }

    public void ForgetAll()
    {
        isStale = true;
        foreach (var layer in layers)
        foreach (var piece in layer.Pieces.Values)
            piece.IsStale = true;
    }

    /// <summary>Renders the tiles that the view needs and that aren't cached yet.</summary>
    public void Prepare(DrawOrder.Enumerator things, int layerMask, Rect view, int newLevel, Sharpness sharpness, Device device)
    {
        if (newLevel != level)
        {
            Release();
            level = newLevel;
            blockSize = KeptPiece.Block / MathF.Pow(LevelStep, level);
        }
        int x = Floor(view.X / blockSize);
        int y = Floor(view.Y / blockSize);
        int wide = Floor(view.Right / blockSize) - x + 1;
        int high = Floor(view.Top / blockSize) - y + 1;
        if (layerMask != seenMask)
            Release();
        if (!isStale && (x, y, wide, high) == (left, bottom, width, height))
            return;
        seenMask = layerMask;
        (left, bottom, width, height, isStale) = (x, y, wide, high, false);
        Collect(things, layerMask);
        if (buffer == 0)
            buffer = device.MakeBuffer();
        foreach (var layer in layers)
            Paint(layer, sharpness, device);
        int[]? above = null;
        for (int i = layers.Count - 1; i >= 0; i--)
            above = CountHidden(layers[i], above);
    }

    /// <summary>Whether a box is fully occluded by the cached layers in front of that sort key.</summary>
    public bool Hides(ulong key, Vector2 low, Vector2 high)
    {
        if (HiddenFor(key) is not { } hidden)
            return false;
        int x0 = Math.Max(Floor(low.X / blockSize) - left, 0);
        int x1 = Math.Min(Floor(high.X / blockSize) - left + 1, width);
        int y0 = Math.Max(Floor(low.Y / blockSize) - bottom, 0);
        int y1 = Math.Min(Floor(high.Y / blockSize) - bottom + 1, height);
        return x0 >= x1 || y0 >= y1 || In(hidden, x0, y0, x1, y1) == (x1 - x0) * (y1 - y0);
    }

    public int Count => layers.Count;

    /// <summary>The sort key of a layer, counted from the back.</summary>
    public ulong KeyAt(int index) => layers[index].Key;

    /// <summary>Writes the tiles of one layer, leaving out occluded blocks.</summary>
    public void Write(int index, DrawList to)
    {
        var material = Material.Default(ShaderKind.Plain);
        var layer = layers[index];
        var hidden = HiddenFor(layer.Key);
        foreach (var ((x, y), piece) in layer.Pieces)
        {
            if (piece.Texture is not { } texture)
                continue;
            int fromX = x * KeptPiece.Blocks - left;
            int fromY = y * KeptPiece.Blocks - bottom;
            for (int row = 0; row < KeptPiece.Blocks; )
            {
                uint shown = Shown(row);
                int next = row + 1;
                while (next < KeptPiece.Blocks && Shown(next) == shown)
                    next++;
                for (int from = 0; from < KeptPiece.Blocks; from++)
                {
                    if ((shown >> from & 1) == 0)
                        continue;
                    int to1 = from + 1;
                    while ((shown >> to1 & 1) != 0)
                        to1++;
                    Add(texture, x * KeptPiece.Blocks, y * KeptPiece.Blocks, from, row, to1, next);
                    from = to1;
                }
                row = next;
            }

            uint Shown(int row)
            {
                uint bits = 0;
                int atY = fromY + row;
                if (atY < 0 || atY >= height)
                    return 0;
                for (int i = 0; i < KeptPiece.Blocks; i++)
                {
                    int atX = fromX + i;
                    if (
                        atX >= 0
                        && atX < width
                        && piece.IsFilled(i, row)
                        && (hidden is null || In(hidden, atX, atY, atX + 1, atY + 1) == 0)
                    )
                        bits |= 1u << i;
                }
                return bits;
            }
        }

        void Add(Texture texture, int blockX, int blockY, int x0, int y0, int x1, int y1)
        {
            var at = to.Take(texture, material, 1);
            uint white = Color.White.Packed;
            at[0] = Corner(x0, y0);
            at[1] = Corner(x1, y0);
            at[2] = Corner(x1, y1);
            at[3] = Corner(x0, y1);

            Vertex Corner(int x, int y) => new(new Vector2(blockX + x, blockY + y) * blockSize, KeptPiece.PlaceInTexture(x, y), white);
        }
    }

    /// <summary>
    /// Writes the parts of a large upright quad that aren't hidden. False when it is too small to be worth it, or turned.
    /// </summary>
    public bool Cut(ulong key, StageEntry thing, DrawList to)
    {
        if (thing.QuadCount != 1 || thing.High.X - thing.Low.X < blockSize * KeptPiece.Blocks || HiddenFor(key) is not { } hidden)
            return false;
        var quad = thing.Corners;
        Vertex a = quad[0];
        Vertex c = quad[2];
        if (a.Position != thing.Low || c.Position != thing.High || quad[1].Position != new Vector2(c.Position.X, a.Position.Y))
            return false;
        var state = thing.Runs[0].State;
        to.Clip = state.Clip;
        for (int row = 0; row < height; )
        {
            int next = row + 1;
            while (next < height && Same(row, next))
                next++;
            for (int from = 0; from < width; from++)
            {
                if (IsHidden(from, row))
                    continue;
                int end = from + 1;
                while (end < width && !IsHidden(end, row))
                    end++;
                Add(from, row, end, next);
                from = end;
            }
            row = next;
        }
        return true;

        bool IsHidden(int x, int y) => In(hidden, x, y, x + 1, y + 1) != 0;

        bool Same(int row, int other)
        {
            for (int x = 0; x < width; x++)
                if (IsHidden(x, row) != IsHidden(x, other))
                    return false;
            return true;
        }

        void Add(int x0, int y0, int x1, int y1)
        {
            var low = Vector2.Max(new Vector2(left + x0, bottom + y0) * blockSize, a.Position);
            var high = Vector2.Min(new Vector2(left + x1, bottom + y1) * blockSize, c.Position);
            if (low.X >= high.X || low.Y >= high.Y)
                return;
            var at = to.Take(state.Texture, state.Material, 1);
            at[0] = Corner(low);
            at[1] = Corner(new Vector2(high.X, low.Y));
            at[2] = Corner(high);
            at[3] = Corner(new Vector2(low.X, high.Y));
        }

        Vertex Corner(Vector2 at) => new(at, a.Uv + (at - a.Position) / (c.Position - a.Position) * (c.Uv - a.Uv), a.Color);
    }

    public void Release()
    {
        foreach (var layer in layers)
        foreach (var piece in layer.Pieces.Values)
            piece.Release();
        layers.Clear();
        if (buffer != 0)
            Device.Current.FreeBuffer(buffer);
        buffer = 0;
        isStale = true;
    }

    private static int Floor(float value) => (int)MathF.Floor(value);

    private void Collect(DrawOrder.Enumerator things, int layerMask)
    {
        foreach (var layer in layers)
            layer.Things.Clear();
        Layer? last = null;
        foreach (var thing in things)
        {
            if (!thing.IsKept || (thing.LayerBit & layerMask) == 0)
                continue;
            ulong key = KeyOf(thing.Outer);
            if (last?.Key != key)
            {
                last = layers.Find(layer => layer.Key == key);
                if (last is null)
                    layers.Add(last = new Layer { Key = key });
            }
            last.Things.Add(thing);
        }
        layers.Sort(static (a, b) => a.Key.CompareTo(b.Key));
    }

    private void Paint(Layer layer, Sharpness sharpness, Device device)
    {
        int x0 = Floor((float)left / KeptPiece.Blocks);
        int x1 = Floor((float)(left + width - 1) / KeptPiece.Blocks);
        int y0 = Floor((float)bottom / KeptPiece.Blocks);
        int y1 = Floor((float)(bottom + height - 1) / KeptPiece.Blocks);
        foreach (var (place, piece) in layer.Pieces)
            if (place.X < x0 || place.X > x1 || place.Y < y0 || place.Y > y1)
            {
                piece.Release();
                unseen.Add(place);
            }
        foreach (var place in unseen)
            layer.Pieces.Remove(place);
        unseen.Clear();
        float side = blockSize * KeptPiece.Blocks;
        for (int y = y0; y <= y1; y++)
        for (int x = x0; x <= x1; x++)
        {
            if (!layer.Pieces.TryGetValue((x, y), out var piece))
                layer.Pieces.Add((x, y), piece = new KeptPiece());
            if (piece.IsStale)
                piece.Paint(layer.Things, new Rect(x * side, y * side, side, side), sharpness, device, buffer, ref corners, ref pixels);
        }
    }

    private int[] CountHidden(Layer layer, int[]? above)
    {
        int stride = width + 1;
        var near = (X: int.MinValue, Y: 0);
        KeptPiece piece = null!;
        if (layer.Hidden.Length != stride * (height + 1))
            layer.Hidden = new int[stride * (height + 1)];
        var counts = layer.Hidden;
        for (int y = 0; y < height; y++)
        {
            int row = 0;
            for (int x = 0; x < width; x++)
            {
                int atX = left + x;
                int atY = bottom + y;
                var place = (X: Floor((float)atX / KeptPiece.Blocks), Y: Floor((float)atY / KeptPiece.Blocks));
                if (place != near)
                    (near, piece) = (place, layer.Pieces[place]);
                if (
                    above is not null && In(above, x, y, x + 1, y + 1) != 0
                    || piece.IsSolid(atX - place.X * KeptPiece.Blocks, atY - place.Y * KeptPiece.Blocks)
                )
                    row++;
                counts[(y + 1) * stride + x + 1] = counts[y * stride + x + 1] + row;
            }
        }
        return counts;
    }

    // The lowest of the layers in front hides what all of them do.
    private int[]? HiddenFor(ulong key)
    {
        foreach (var layer in layers)
            if (layer.Key > key)
                return layer.Hidden;
        return null;
    }

    private int In(int[] counts, int x0, int y0, int x1, int y1)
    {
        int stride = width + 1;
        return counts[y1 * stride + x1] - counts[y0 * stride + x1] - counts[y1 * stride + x0] + counts[y0 * stride + x0];
    }
}
