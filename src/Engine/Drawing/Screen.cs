namespace Zuvivi.Engine;

/// <summary>The screen's size. Coordinates are pixels from the bottom left.</summary>
public static class Screen
{
    private sealed class State
    {
        public int Width = 1280;
        public int Height = 720;
        public float Scale = 1;
        public float DotsPerInch = 96;
        public Action? SizeChanged;
    }

    private static State My => Session.Of<State>();

    public static int Width => My.Width;

    public static int Height => My.Height;

    /// <summary>Pixels to a point of the desktop: 2 on a display of high density.</summary>
    public static float Scale => My.Scale;

    public static float DotsPerInch => My.DotsPerInch;

    /// <summary>Width or height changed.</summary>
    public static event Action? SizeChanged
    {
        add => My.SizeChanged += value;
        remove => My.SizeChanged -= value;
    }

    /// <summary>Tells the game how large its screen is. Hosts do that, and tests.</summary>
    public static void Resize(int width, int height, float scale = 1)
    {
        var my = My;
        bool changed = my.Width != width || my.Height != height;
        (my.Width, my.Height, my.Scale, my.DotsPerInch) = (Math.Max(width, 1), Math.Max(height, 1), scale, 96 * scale);
        if (changed)
            my.SizeChanged?.Invoke();
    }
}
