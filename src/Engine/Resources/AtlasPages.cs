namespace Zuvivi.Engine;

/// <summary>The pictures of one library in one game: its textures, and the sprites that are cut from them.</summary>
internal sealed class AtlasPages(ContentLibrary library)
{
    private sealed class State
    {
        public readonly Dictionary<ContentLibrary, AtlasPages> Known = [];
    }

    // Pages outside the view stay loaded up to this many bytes in all, so that scrolling back reloads nothing.
    private const int Budget = 32_000_000;

    private const float FullPixelsPerUnit = 256;

    private readonly Dictionary<string, Texture> textures = new(StringComparer.Ordinal);

    /// <summary>The most that the screen shows of any picture.</summary>
    public static Sharpness SharpnessOfScreen =>
        Screen.Height switch
        {
            <= 720 => Sharpness.Half,
            <= 1080 => Sharpness.ThreeQuarters,
            _ => Sharpness.Full,
        };

    /// <summary>The smallest size that has a pixel for each one of a camera's view.</summary>
    public static Sharpness SharpnessFor(float pixelsPerUnit)
    {
        var needed = (pixelsPerUnit / FullPixelsPerUnit) switch
        {
            <= 0.5f => Sharpness.Half,
            <= 0.75f => Sharpness.ThreeQuarters,
            _ => Sharpness.Full,
        };
        return needed < SharpnessOfScreen ? needed : SharpnessOfScreen;
    }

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
            OpaqueFields = entry.OpaqueFields,
        };
    }

    /// <summary>A picture as a texture of its own, cut out of its page where it has no file.</summary>
    public Texture Texture(string name)
    {
        if (library.HasPicture(name) || !library.Pictures.TryGet(name, out var entry))
            return Page(name);
        int width = (int)entry.Area.Width;
        int height = (int)entry.Area.Height;
        if (!Device.Current.Draws)
            return Engine.Texture.Empty(name, width, height);
        using var page = library.Picture(entry.Page);
        var cut = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            page.Rgba.Slice((((int)entry.Area.Y + y) * page.Width + (int)entry.Area.X) * 4, width * 4).CopyTo(cut.AsSpan(y * width * 4));
        return Engine.Texture.FromPremultiplied(name, width, height, cut);
    }

    /// <summary>Does the slow work in the background. Images are loaded on first use.</summary>
    public Task? Prepare(Type kind, string name) =>
        kind == typeof(Sound) && library.Sound(name) is { IsStreamed: false } sound ? Task.Run(() => sound.Samples) : null;

    private Texture Page(string name)
    {
        if (textures.TryGetValue(name, out var known))
            return known;
        if (textures.Count == 0)
            Screen.SizeChanged += Resources.FreeUnused;
        var (width, height) = library.PictureSize(name);
        return textures[name] = Engine.Texture.Later(name, width, height, sharpness =>
            library.Picture(FileOf(name, sharpness), Pixels.MipLevels)
        );
    }

    private string FileOf(string name, Sharpness sharpness)
    {
        string file =
            name
            + sharpness switch
            {
                Sharpness.Half => "_half",
                Sharpness.ThreeQuarters => "_three_quarters",
                _ => "",
            };
        return library.HasPicture(file) ? file : name;
    }

    /// <summary>
    /// Frees the pages that nothing shows any more and, beyond the budget, those that have been out of view the longest.
    /// Pages in view are reduced to the size that their cameras need. A page is read again when something shows it.
    /// </summary>
    public static void FreeUnused()
    {
        var (shown, inView) = (Stage.ShownTextures(), Stage.TexturesInView());
        var outOfView = new List<Texture>();
        long bytes = 0;
        foreach (var pages in Session.Of<State>().Known.Values)
        foreach (var texture in pages.textures.Values)
        {
            if (inView.TryGetValue(texture, out var needed))
                texture.Reduce(needed);
            else if (shown.Contains(texture) && texture.IsLoaded)
                outOfView.Add(texture);
            else
                texture.Dispose();
            bytes += texture.Bytes;
        }
        foreach (var texture in outOfView.OrderBy(static texture => texture.WantedAt).TakeWhile(_ => bytes > Budget))
        {
            bytes -= texture.Bytes;
            texture.Dispose();
        }
    }
}
