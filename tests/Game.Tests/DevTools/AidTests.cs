using System.Xml;

namespace Zuvivi.Tests.DevTools;

public sealed class AidTests : GameTest
{
    [TestCase(2.3f, 1, ExpectedResult = 2.5f)]
    [TestCase(-2.3f, 1, ExpectedResult = -2.5f)]
    [TestCase(2.6f, 2, ExpectedResult = 3f)]
    [TestCase(2.5f, 2, ExpectedResult = 2f)]
    public float TheSnapperCentresOnACellOrALine(float value, int tiles) => StagingTool_CenterOnGridScript.Snap(value, tiles);

    [Test]
    public void ANoteRoundTripsThroughXml()
    {
        var written = new SceneObject("a").Add(
            new Note
            {
                text = "<mind> the gap",
                tags = ["art", "later"],
                scrollPos = new(1, 2.5f),
                managerScrollPos = new(3, 4),
            }
        );
        var read = new SceneObject("b").Add<Note>();
        read.SetNode(written.GetNode(new XmlDocument()));
        Assert.That(
            (read.text, read.tagsStr, read.scrollPos, read.managerScrollPos, read.expanded),
            Is.EqualTo((written.text, "art; later", written.scrollPos, written.managerScrollPos, true))
        );
    }
}
