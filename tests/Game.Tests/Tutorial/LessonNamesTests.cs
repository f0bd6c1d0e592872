using System.Text.RegularExpressions;

namespace Zuvivi.Tests.Tutorial;

/// <summary>A lesson is named by the lessons themselves and by its own feature. Everything else asks for a <see cref="Milestone"/>, or tells what has happened.</summary>
public class LessonNamesTests
{
    /// <summary>The lessons of the features that start some by themselves, by folder.</summary>
    private static readonly Dictionary<string, string> owners = new()
    {
        ["BattlePass/Weekly/"] = "Tip_WeekBattlePass",
        ["Collections/Discovery/"] = "Tip_DiscoverUnLock",
        ["Goals/Newcomers/"] = "Tip_FreshMan",
        ["Goals/QuestShip/"] = "Tip_BPWeeklyVault",
        ["Hud/Buttons/HudButtons.Table.cs"] = "", // which lesson presents each button
        ["Seasonal/Halloween/"] = "Tip_HalloweenActivity",
        ["Social/Friends/"] = "Tip_Friend_",
        ["Tutorial/"] = "",
    };

    [Test]
    public void OnlyItsOwnFeatureNamesALesson()
    {
        string source = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "..", "..", "..", "src", "Game"));
        // Some texts are called like the lesson that shows them.
        var names = new Regex($@"(?<!{nameof(GameTipTypeID)}\.)\b({string.Join('|', Enum.GetNames<TutorStep>())})\b");
        var strangers =
            from file in Directory.GetFiles(source, "*.cs", SearchOption.AllDirectories)
            let place = Path.GetRelativePath(source, file).Replace('\\', '/')
            let own = owners.FirstOrDefault(owner => place.StartsWith(owner.Key, StringComparison.Ordinal)).Value
            from Match name in names.Matches(File.ReadAllText(file))
            where own is null || !Regex.IsMatch(name.Value, "^" + own)
            select $"{place} names {name.Value}";
        Assert.That(strangers.Distinct(), Is.Empty);
    }
}
