using System.Collections.Concurrent;
using Zuvivi.Scenes;

namespace Zuvivi.Tests.Sweep;

public sealed class SweepTests
{
    // Each scene is swept once, for its own test and for the one that asks whether every panel was shown.
    private static readonly ConcurrentDictionary<string, Lazy<SceneSweep>> sweeps = new();

    private static IEnumerable<TestCaseData> Scenes =>
        SceneCatalog.All.Select(scene => new TestCaseData(scene.Name).SetName("Scene_" + scene.Name));

    [TestCaseSource(nameof(Scenes))]
    public void SceneHasNoFlaws(string name) => AssertExcused(name, SweepOf(name).Findings);

    [Test]
    public void EveryPanelHasAScene()
    {
        // Backwards, so that it doesn't wait behind the scenes' own tests.
        var shown = SceneCatalog
            .All.Reverse()
            .Where(scene => scene.Backdrop != Backdrop.None)
            .SelectMany(scene => SweepOf(scene.Name).Shown)
            .Select(name => name[(name.LastIndexOf('/') + 1)..])
            .ToHashSet();
        using var host = new HeadlessHost();
        var classes = typeof(PopupUIBase)
            .Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(PopupUIBase)) && !type.IsAbstract)
            .Select(type => type.Name);
        var templates = Resources
            .Names<SceneObject>()
            .Where(name =>
                name.StartsWith("UIPanel_", StringComparison.Ordinal) && Resources.Load<SceneObject>(name)?.Get<PopupUIBase>() is not null
            );
        AssertExcused(
            SweepExceptions.NoScene,
            [
                .. classes
                    .Union(templates)
                    .Except(shown)
                    .Select(panel => new Finding(Flaw.NoScene, panel, "no scene on Backdrop.Garden or Backdrop.Camp opens this panel")),
            ]
        );
    }

    [Test]
    public void SceneNamesAreUniqueAndExceptionsNameThem()
    {
        string[] names = [.. SceneCatalog.WithContent.Select(scene => scene.Name)];
        Assert.That(names, Is.Unique);
        Assert.That(SweepExceptions.All.Select(excuse => excuse.Scene).Except([.. names, SweepExceptions.NoScene]), Is.Empty);
    }

    [TestCase("Dreamflower_4")]
    [TestCase("Level_Test_Island")]
    public void ItemsAndLevelsOpenByTheirId(string id) => AssertExcused(id, SweepOf(id).Findings);

    [Test]
    public void AnExceptionThatIsNotNeededFails()
    {
        Excuse[] excuses = [new("mail", Flaw.NoTap, "Send", "")];
        Assert.That(Complaints("mail", [new(Flaw.NoTap, "Window/Send", "")], excuses), Is.Empty);
        Assert.That(Complaints("mail", [], excuses), Has.One.Contains("no longer needed"));
    }

    private static SceneSweep SweepOf(string name) =>
        sweeps.GetOrAdd(name, static name => new(() => new SceneSweep(SceneCatalog.Find(name)!))).Value;

    private static void AssertExcused(string scene, List<Finding> findings)
    {
        if (Complaints(scene, findings, SweepExceptions.All) is { Length: > 0 } complaints)
            Assert.Fail(string.Join('\n', complaints));
    }

    private static string[] Complaints(string scene, List<Finding> findings, Excuse[] allExcuses)
    {
        var excuses = allExcuses.Where(excuse => excuse.Scene == scene).ToArray();
        return
        [
            .. from finding in findings
            where !excuses.Any(excuse => excuse.Covers(finding))
            group finding by (finding.Flaw, finding.Path) into same
            let first = same.First()
            let others = string.Join(", ", same.Select(other => other.When).Distinct().Skip(1))
            select $"{scene} {first.When}".Trim()
                + $" | {first.Flaw} at {first.Path}: {first.Detail}{(others.Length > 0 ? $" (also {others})" : "")}",
            .. from excuse in excuses
            where !findings.Any(excuse.Covers)
            select $"{scene}: the exception for {excuse.Flaw} at \"{excuse.PathEnd}\" is no longer needed; remove it from {nameof(SweepExceptions)}",
        ];
    }
}
