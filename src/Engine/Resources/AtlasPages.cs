namespace Zuvivi.Engine;

/// <summary>The pictures of one library in one game: its textures, and the sprites that are cut from them.</summary>
internal sealed class AtlasPages(ContentLibrary library)
{
    private sealed class State
    {
        public readonly Dictionary<ContentLibrary, AtlasPages> Known = [];
    }

    private readonly Dictionary<string, Texture> textures = new(StringComparer.Ordinal);
    private readonly Dictionary<string, Task<Pixels>> decoding = new(StringComparer.Ordinal);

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
        var page = library.Picture(entry.Page);
        var cut = new byte[width * height * 4];
        for (int y = 0; y < height; y++)
            page.Rgba.AsSpan((((int)entry.Area.Y + y) * page.Width + (int)entry.Area.X) * 4, width * 4).CopyTo(cut.AsSpan(y * width * 4));
        return Engine.Texture.FromPremultiplied(name, width, height, cut);
    }

    /// <summary>Reads beside the game what takes long.</summary>
    public Task? Prepare(Type kind, string name)
    {
        if (kind == typeof(Sound))
            return Task.Run(() => library.Sound(name)!.Samples);
        if (kind == typeof(SceneObject))
            return Task.WhenAll(PicturesOf(name).Select(Decode).OfType<Task>());
        return kind == typeof(Sprite) || kind == typeof(Texture) ? Decode(name) : null;
    }

    private IEnumerable<string> PicturesOf(string template)
    {
        try
        {
            return library.Template(template)!.DescendantsAndSelf().SelectMany(element => element.Attributes()).Select(attribute => attribute.Value);
        }
        catch (System.Xml.XmlException)
        {
            return []; // who loads it reports it
        }
    }

    private Task? Decode(string picture)
    {
        if (library.Pictures.TryGet(picture, out var entry))
            picture = entry.Page;
        if (textures.ContainsKey(picture) || !library.HasPicture(picture))
            return null;
        if (!decoding.TryGetValue(picture, out var task))
            decoding[picture] = task = Task.Run(() => library.Picture(picture));
        return task;
    }

    /// <summary>Lets go of what was read ahead and never asked for.</summary>
    public static void FreeUnused()
    {
        foreach (var pages in Session.Of<State>().Known.Values)
            pages.decoding.Clear();
    }

    // Who needs one page soon needs the others, and unpacking them one by one would hold up the start.
    private void ReadAhead()
    {
        foreach (var page in library.Pictures.Pages)
            _ = Decode(page);
    }

    private Texture Page(string name)
    {
        if (textures.TryGetValue(name, out var known))
            return known;
        if (!Device.Current.Draws)
        {
            var (width, height) = library.PictureSize(name);
            return textures[name] = Engine.Texture.Empty(name, width, height);
        }
        if (textures.Count == 0)
            ReadAhead();
        var pixels = decoding.Remove(name, out var task) ? task.GetAwaiter().GetResult() : library.Picture(name);
        return textures[name] = Engine.Texture.FromPremultiplied(name, pixels.Width, pixels.Height, pixels.Rgba);
    }
}
