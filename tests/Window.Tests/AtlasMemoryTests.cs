namespace Zuvivi.Tests;

public sealed class AtlasMemoryTests
{
    [Test]
    public void ASceneChangeFreesUnusedAtlasPages()
    {
        DrawingThread.Draw(64, 64, () =>
        {
            new SceneObject("Camera") { StaysOnSceneChange = true }
                .Add<Camera>()
                .Position = new Vector3(0, 0, -10);
            var (stays, goes) = (Show("icon_coin", stays: true), Show("host_capling", stays: false));
            RunFrames(2);
            Assert.That((stays.IsLoaded, goes.IsLoaded), Is.EqualTo((true, true)));

            Resources.Put("Empty", new SceneObject("Empty") { StaysOnSceneChange = true });
            World.Current.LoadScene("Empty");
            RunFrames(70);
            Assert.That((stays.IsLoaded, goes.IsLoaded), Is.EqualTo((true, false)));

            Show("host_capling", stays: false);
            RunFrames(1);
            Assert.That(goes.IsLoaded, "a freed page is back in the first frame that shows it");
        });
    }

    [Test]
    public void APageIsLoadedInTheSizeThatTheZoomNeeds() => DrawingThread.Draw(64, 1200, () =>
        {
            var camera = new SceneObject("Camera").Add<Camera>();
            (camera.Position, camera.Size) = (new Vector3(0, 0, -10), 6);
            var page = Show("host_capling", stays: true);
            RunFrames(1);
            int small = page.Bytes;

            camera.Size = 2;
            RunFrames(1);
            page.FinishReading();
            Assert.That(page.Bytes, Is.EqualTo(small * 4).Within(5).Percent);

            camera.Size = 6;
            Resources.FreeUnused();
            RunFrames(70);
            page.FinishReading();
            Assert.That(page.Bytes, Is.EqualTo(small));
        });

    [Test]
    public void ADamagedPictureIsReportedAndShowsNothing() => DrawingThread.Draw(64, 64, () =>
        {
            Session.Log.Expect("Picture \"torn\" can't be read: no end");
            var torn = Texture.Later("torn", 8, 8, static _ => throw new InvalidDataException("no end"));
            Assert.That(torn.Number, Is.Not.Zero);
        });

    private static Texture Show(string picture, bool stays) =>
        (
            new SceneObject(picture) { StaysOnSceneChange = stays }
                .Add<SpriteRenderer>()
                .Sprite = Resources.Load<Sprite>(picture)
        )!.Texture;

    private static void RunFrames(int count)
    {
        for (int i = 0; i < count; i++)
            World.Current.RunFrame(1 / 60f);
    }
}
