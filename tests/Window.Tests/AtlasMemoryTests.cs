namespace Zuvivi.Tests;

public sealed class AtlasMemoryTests
{
    [Test]
    public void ASceneChangeFreesUnusedAtlasPages()
    {
        DrawingThread.Draw(64, 64, () =>
        {
            new SceneObject("Camera") { StaysOnSceneChange = true }.Add<Camera>().Position = new Vector3(0, 0, -10);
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

        static Texture Show(string picture, bool stays) =>
            (new SceneObject(picture) { StaysOnSceneChange = stays }.Add<SpriteRenderer>().Sprite = Resources.Load<Sprite>(picture))!.Texture;

        static void RunFrames(int count)
        {
            for (int i = 0; i < count; i++)
                World.Current.RunFrame(1 / 60f);
        }
    }
}
