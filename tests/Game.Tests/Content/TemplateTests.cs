namespace Zuvivi.Tests;

/// <summary>Templates found by name, whatever they are called now.</summary>
public class TemplateTests : GameTest
{
    [Test]
    public void ARenamedTemplateIsFoundUnderBothNamesAndKept()
    {
        UGameFileNames.Instance.GameNewFileNameDict["Old"] = "New";
        var template = Put("New");
        Assert.That(TemplateDB.GetTemplate("Old"), Is.SameAs(template));
        Assert.That(template.Name, Is.EqualTo("Old"));
        Assert.That((TemplateDB.TemplateExists("Old"), TemplateDB.TemplateExists("Other")), Is.EqualTo((true, false)));

        template.DestroyNow();
        var again = Put("New");
        Assert.That(TemplateDB.GetTemplate("Old"), Is.SameAs(again), "a destroyed template counts as missing");
    }

    [Test]
    public void AMissingTemplateIsReportedEachTimeAndAParcelStandsInForIt()
    {
        var parcel = Put("NeedDownLoad_1");
        for (int i = 0; i < 2; i++)
        {
            Session.Log.Expect("[Nowhere]");
            Assert.That(TemplateDB.GetTemplate("Nowhere"), Is.SameAs(parcel));
        }
        var late = Put("Nowhere");
        Assert.That(TemplateDB.GetTemplate("Nowhere"), Is.SameAs(late));
        Assert.That(new TemplateRef("").Template, Is.Null);
    }

    private static SceneObject Put(string name)
    {
        var template = SceneObject.NewTemplate(name);
        Resources.Put(name, template);
        return template;
    }
}
