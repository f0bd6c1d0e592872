using System.Globalization;
using System.Text.Json;
using static System.FormattableString;

namespace Zuvivi.Seasonal;

// The five sections in the player record, and their cloud copy.
public sealed partial class Halloween2024Manager
{
    internal const string HourFormat = "yyyyMMddHH";

    private const string DayFormat = "yyyyMMdd";
    private const string RunKey = "CK_3030";
    private const string TasksKey = "CK_3031";
    private const string ScoreKey = "CK_3032";
    private const string PacksKey = "CK_3033";
    private const string JarsKey = "CK_3034";

    private static readonly string[] sectionKeys = [RunKey, TasksKey, ScoreKey, PacksKey, JarsKey];

    private bool areJarsRead;

    public Dictionary<string, object?> GetSaveData() =>
        sectionKeys.Where(MyEasySave.HasKey).ToDictionary(static key => key, static object? (key) => MyEasySave.Load(key));

    /// <summary>Replaces the stored sections. They are read again after the reload that follows a restore.</summary>
    public void ParseSaveData(string json)
    {
        var sections = ReadSections(json);
        foreach (string key in sectionKeys)
        {
            if (Json.TextOf(sections.GetValueOrDefault(key)) is { } text)
                MyEasySave.Save(key, text);
            else
                MyEasySave.TryDeleteKey(key);
        }
    }

    internal static int ParseInt(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : 0;

    internal static DateTime ParseDate(string? text, string format) =>
        DateTime.TryParseExact(
            text,
            format,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var time
        )
            ? time
            : DateTime.MinValue;

    /// <summary>Unreadable text counts as an empty object.</summary>
    private static Dictionary<string, object?> ReadSections(string json)
    {
        try
        {
            return json.Length > 0 ? Json.ReadDict(json) : [];
        }
        catch (JsonException e)
        {
            MyDebug.LogErrorSp(e, $"The cloud section {SaveKey} is unreadable");
            return [];
        }
    }

    private void SaveTasks() => MyEasySave.Save(TasksKey, string.Concat(tasksDictById.Values.Select(static task => task.GetSaveData())));

    private void ReadTasks()
    {
        foreach (string[] pair in MyEasySave.Load(TasksKey).Split(';').Chunk(2))
        {
            if (pair is not [var id, var progress])
                continue;
            if (tasksDictById.TryGetValue(id, out var task))
                task.ParseSaveData(progress);
            else
                Session.Log.Info("存档里出现了不该出现的怪东西！");
        }
    }

    private void SaveScore() =>
        MyEasySave.Save(ScoreKey, Invariant($"{curScore};{progressReceived};{totalLoginDay};{lastLoginDate:yyyyMMdd}"));

    private void ReadScore()
    {
        string[] pieces = MyEasySave.Load(ScoreKey).Split(';');
        if (pieces is [var score, var received, ..])
            (curScore, progressReceived) = (ParseInt(score), ParseInt(received));
        if (pieces is [_, _, var days, var date, ..])
            (totalLoginDay, lastLoginDate) = (ParseInt(days), ParseDate(date, DayFormat));
    }

    private void SavePacks() =>
        MyEasySave.Save(
            PacksKey,
            string.Concat(
                allPackDict.Values.Where(static pack => pack.BuyTimes > 0).Select(static pack => Invariant($"{pack.ID},{pack.BuyTimes};"))
            )
        );

    private void ReadPacks()
    {
        foreach (var pack in allPackDict.Values)
            pack.BuyTimes = 0;
        foreach (string[] pair in MyEasySave.Load(PacksKey).Split(',', ';').Chunk(2))
            if (pair is [var id, var count] && allPackDict.TryGetValue(id, out var pack))
                pack.BuyTimes = ParseInt(count);
    }

    private void SaveJars()
    {
        using var save = QVSaveLoad.Together();
        MyEasySave.Save(
            JarsKey,
            Invariant($"{hammerCount};{jarLevel};{lastWatchAdTime:yyyyMMdd};")
                + string.Concat(allJarState.Select(static state => Invariant($"{state},")))
        );
    }

    private void ReadJars()
    {
        (hammerCount, jarLevel, lastWatchAdTime, areJarsRead) = (0, 0, DateTime.MinValue, true);
        ResetJar();
        if (MyEasySave.Load(JarsKey).Split(';') is not [var hammers, var level, var adDate, var states, ..])
            return;
        (hammerCount, jarLevel, lastWatchAdTime) = (ParseInt(hammers), ParseInt(level), ParseDate(adDate, DayFormat));
        foreach (var (index, state) in states.Split(',').Take(JarCount).Index())
            allJarState[index] = ParseInt(state);
    }
}
