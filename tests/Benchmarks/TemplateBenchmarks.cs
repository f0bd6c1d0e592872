namespace Zuvivi.Benchmarks;

/// <summary>Templates: from their text, and from the pattern of their kind.</summary>
internal static class TemplateBenchmarks
{
    private const string Panel = """
        <Template name="Panel" layer="CommonUI">
          <Widget size="1920,1080"/>
          <SpriteWidget name="Window" size="900,600" kind="Sliced" depth="1">
            <Label name="Title" text="Letters" fontSize="42" at="0,250" depth="2" color="63020b"/>
            <Label name="Text" text="Nobody wrote today." fontSize="28" size="800,300" depth="2"/>
            <SpriteWidget name="Close" size="80,80" at="420,270" depth="3"><Button face="#Close" hoverColor="ffffff"/><HitArea size="80,80"/></SpriteWidget>
            <SpriteWidget name="Answer" size="260,90" at="0,-230" depth="3"><Button face="#Answer"/><HitArea size="260,90"/><Label name="Caption" text="Answer"/></SpriteWidget>
          </SpriteWidget>
        </Template>
        """;

    private const string Item = """
        <Template name="Pattern_Item">
          <SortGroup sortingLayer="Items"/>
          <Object name="Position"><Object name="*"><SpriteRenderer sortingLayer="Items"/><HitArea size="1,1"/></Object></Object>
        </Template>
        """;

    [Benchmark("templates")]
    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("templates-");
        Directory.CreateDirectory(Path.Combine(folder.FullName, "templates"));
        File.WriteAllText(Path.Combine(folder.FullName, "templates", "Pattern_Item.xml"), Item);
        for (int i = 0; i < 100; i++)
            File.WriteAllText(Path.Combine(folder.FullName, "templates", $"Panel_{i}.xml"), Panel.Replace("\"Panel\"", $"\"Panel_{i}\""));

        Measure.Run(
            "100 panels from their texts, never read before",
            () => LoadPanels(new ContentLibrary(ContentSource.OfFolder(folder.FullName))),
            promise: 50
        );
        var library = new ContentLibrary(ContentSource.OfFolder(folder.FullName));
        Measure.Run("100 panels in a second game", () => LoadPanels(library), promise: 25);
        Measure.Run(
            "1,500 kinds of items from one pattern",
            () =>
            {
                using var host = new HeadlessHost();
                Resources.Add(library);
                for (int i = 0; i < 1500; i++)
                    Templates.FromPattern("Pattern_Item", $"Item_{i}_Root");
            },
            promise: 50
        );
        folder.Delete(recursive: true);
    }

    private static void LoadPanels(ContentLibrary library)
    {
        using var host = new HeadlessHost();
        Resources.Add(library);
        for (int i = 0; i < 100; i++)
            if (Resources.Load<SceneObject>($"Panel_{i}") is null || Session.Log.UnexpectedErrors.Count > 0)
                throw new InvalidOperationException(string.Join('\n', Session.Log.UnexpectedErrors));
    }
}
