namespace Zuvivi.Engine;

/// <summary>The pictures of one library in one game: its textures, and the sprites that are cut from them.</summary>
internal sealed class AtlasPages(ContentLibrary library)
{
    private sealed class State
    {
        public readonly Dictionary<ContentLibrary, AtlasPages> Known = [];
    }

    // Reduced-resolution pages: the largest screen height for each, and its file suffix.
    private static readonly (int Height, string Ending)[] smaller = [(720, "_half"), (1080, "_three_quarters")];

    private readonly Dictionary<string, Texture> textures = new(StringComparer.Ordinal);
    private int sharpness;

    public static AtlasPages Of(ContentLibrary library)
    {
        var known = Session.Of<State>().Known;
        return known.TryGetValue(library, out var found) ? found : known[library] = new AtlasPages(library);
    }

    public Sprite Sprite(string name)
    {
        if (!library.Pictures.TryGet(name, out var entry))
            return Engine.Sprite.Whole(Page(name));
        return new Sprite(name, Page(entry.Page), entry.Area, entry.Pivot, library.Pictures.PixelsPerUnit)
        {
            ShadowWidth = entry.Shadow / library.Pictures.PixelsPerUnit,
            Border = entry.Border,
            GlowMargins = entry.Glow,
        };
    }

    /// <summary>A picture as a texture of its own, cut out of its page where it has no file.</summary>
    public Texture Texture(string name)
    {
        if (library.HasPicture(name) || !library.Pictures.TryGet(name, out var entry))
            return Page(name);
        int width = (int)entry.Area.Width, height = (int)entry.Area.Height;
        if (!Device.Current.Draws)
            return Engine.Texture.Empty(name, width, height);
        using var page = library.Picture(entry.Page);
        var cut = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            page.Rgba.Slice((((int)entry.Area.Y + y) * page.Width + (int)entry.Area.X) * 4, width * 4).CopyTo(cut.AsSpan(y * width * 4));
        return Engine.Texture.FromPremultiplied(name, width, height, cut);
    }

    /// <summary>Does the slow work in the background. Images are loaded on first use.</summary>
    public Task? Prepare(Type kind, string name) => kind == typeof(Sound) ? Task.Run(() => library.Sound(name)!.Samples) : null;

    private Texture Page(string name)
    {
        if (textures.TryGetValue(name, out var known))
            return known;
        if (textures.Count == 0)
        {
            sharpness = SharpnessFor(Screen.Height);
            Screen.SizeChanged += FollowScreen;
        }
        var (width, height) = library.PictureSize(name);
        return textures[name] = Engine.Texture.Later(name, width, height, () => library.Picture(FileOf(name)));
    }

    private static int SharpnessFor(int height) => smaller.Count(size => height > size.Height);

    private string FileOf(string name)
    {
        int size = sharpness;
        return size < smaller.Length && library.HasPicture(name + smaller[size].Ending) ? name + smaller[size].Ending : name;
    }

    /// <summary>
    /// Frees the pages that nothing shows any more, and takes smaller ones for the rest if the window has shrunk. A page is
    /// read again when something shows it.
    /// </summary>
    public static void FreeUnused()
    {
        var shown = Stage.ShownTextures();
        foreach (var pages in Session.Of<State>().Known.Values)
        {
            foreach (var texture in pages.textures.Values)
                // Also what was read ahead for things outside the view.
                if (!shown.Contains(texture) || !texture.IsLoaded)
                    texture.Dispose();
            pages.UseSharpness(SharpnessFor(Screen.Height));
        }
    }

    // Sharper pages are needed at once. Smaller ones wait until the window has come to rest.
    private void FollowScreen()
    {
        UseSharpness(Math.Max(sharpness, SharpnessFor(Screen.Height)));
        Resources.FreeUnused();
    }

    private void UseSharpness(int needed)
    {
        if (needed == sharpness)
            return;
        sharpness = needed;
        foreach (var texture in textures.Values)
            texture.ReadAgain();
        // The cached layers were rendered from the old pages.
        Stage.ForgetKept();
    }
}
