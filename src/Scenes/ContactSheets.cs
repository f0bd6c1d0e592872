using SkiaSharp;

namespace Zuvivi.Scenes;

/// <summary>Saves pictures of many scenes side by side, each with its name below it.</summary>
/// <param name="output">Gets the name of each file, and the errors that scenes report.</param>
public sealed class ContactSheets(HostOptions screen, int frames, string? language, TextWriter output)
{
    private const int SheetWidth = 1920;
    private const int CaptionHeight = 28;
    private const int Rows = 4;
    private const int FewestFrames = 3;
    private const float LongFrame = Clock.LongestFrame;
    private const int MostLoadingFrames = 600;

    private bool hasErrors;

    /// <param name="room">Null for all written scenes.</param>
    /// <returns>False when a scene reported an error.</returns>
    public bool Save(string folder, string? room)
    {
        Directory.CreateDirectory(folder);
        foreach (var scenes in (room is null ? SceneCatalog.All : SceneCatalog.InRoom(room)).GroupBy(scene => scene.Room))
        {
            bool areItems = scenes.Key == SceneCatalog.ItemRoom;
            int columns = areItems ? 8 : 3;
            int page = 0;
            string name = areItems || scenes.Key == SceneCatalog.LevelRoom ? "all-" + scenes.Key : scenes.Key;
            foreach (var sheet in scenes.Chunk(columns * Rows))
                SaveSheet(Path.Combine(folder, $"{name}-{++page:00}.png"), sheet, columns, areItems);
        }
        return !hasErrors;
    }

    private void SaveSheet(string file, Scene[] scenes, int columns, bool areItems)
    {
        int width = SheetWidth / columns;
        int height = areItems ? width : width * screen.Height / screen.Width;
        using var surface = SKSurface.Create(
            new SKImageInfo(SheetWidth, (scenes.Length + columns - 1) / columns * (height + CaptionHeight))
        );
        using var face = SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans-SemiBold.ttf"));
        using var font = new SKFont(face, areItems ? 14 : 18);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var canvas = surface.Canvas;
        canvas.Clear(new SKColor(0x24, 0x14, 0x3c));
        int place = 0;
        // The items of a sheet share one game, which saves loading the tables for each.
        foreach (var game in scenes.Chunk(areItems ? scenes.Length : 1))
            Photograph(game, areItems ? 0 : frames, (scene, picture) =>
            {
                var cell = SKRect.Create(place % columns * width + 2, place / columns * (height + CaptionHeight), width - 4, height);
                place++;
                float side = picture.Height * 0.6f;
                var part = areItems
                    ? SKRect.Create((picture.Width - side) / 2, (picture.Height - side) / 2, side, side)
                    : SKRect.Create(picture.Width, picture.Height);
                canvas.DrawImage(picture, part, cell, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
                canvas.DrawText(scene.Name, cell.MidX, cell.Bottom + 20, SKTextAlign.Center, font, ink);
            });
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
        output.WriteLine(file);
    }

    private void Photograph(Scene[] scenes, int frameCount, Action<Scene, SKImage> take)
    {
        using var game = new HeadlessHost();
        if (language is not null)
            Localization.SetLanguageAndCode(language, language, remember: false);
        using var offscreen = new OffscreenHost(screen);
        foreach (var scene in scenes)
        {
            int known = Session.Log.UnexpectedErrors.Count;
            scene.Open();
            for (int i = 0; Scene.IsBeingSetUp && i < MostLoadingFrames; i++)
                offscreen.Run(1, LongFrame);
            // Drawing is what costs, so the same time passes in fewer, longer frames.
            offscreen.Run(Math.Max((int)(frameCount / 60f / LongFrame), FewestFrames), LongFrame);
            using var picture = SKImage.FromPixelCopy(
                new SKImageInfo(Screen.Width, Screen.Height, SKColorType.Rgba8888, SKAlphaType.Opaque),
                Stage.Picture()
            );
            take(scene, picture);
            foreach (string error in Session.Log.UnexpectedErrors.Skip(known))
            {
                hasErrors = true;
                output.WriteLine($"{scene.Name}: {error}");
            }
        }
    }
}
