using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.RegularExpressions;
using Zuvivi.Publisher;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// Validates every remote value against its form (see <see cref="RemoteValueAttribute"/>) and every calendar rule over two years,
/// since a mistake in either only leaves a feature off.
/// </summary>
internal sealed partial class RemoteValueCheck : IContentCheck
{
    // The second year is a leap year.
    private static readonly DateTime firstDay = new(2027, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    private static readonly DateTime lastDay = firstDay.AddYears(2);
    private static readonly string[] ruleMembers = ["key", "value", "every", "start", "shift", "days", "notice", "keep"];

    // Stricter than the game, which skips a misspelt member.
    private static readonly JsonSerializerOptions strict = new()
    {
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    private static readonly ILookup<string, Type> forms = new[] { typeof(IRemoteValue).Assembly, typeof(RemoteValueCheck).Assembly }
        .SelectMany(code => code.GetTypes())
        .SelectMany(type => type.GetCustomAttributes<RemoteValueAttribute>(false).Select(mark => (mark.Key, Type: type)))
        .ToLookup(form => form.Key, form => form.Type);

    /// <summary>The calendar's rules that can be read; the others are faults.</summary>
    public static List<(CalendarRule Rule, string Path)> Rules(GameContent content, FaultList faults)
    {
        var rules = new List<(CalendarRule, string)>();
        foreach (var (_, path, node) in content.Services.Sources.Where(source => source.Name == "calendar.json"))
        {
            foreach (var written in node as JsonArray ?? [null])
            {
                try
                {
                    var members = written as JsonObject ?? throw new FormatException("a calendar file is a list of rules, each an object");
                    if (members.Select(member => member.Key).Except(ruleMembers).FirstOrDefault() is { } unknown)
                        throw new FormatException($"a rule has no member \"{unknown}\"");
                    rules.Add((new CalendarRule(members), path));
                }
                catch (Exception e) when (e is FormatException or InvalidOperationException)
                {
                    faults.Add(path, 1, 1, e.Message);
                }
            }
        }
        return rules;
    }

    public void Run(GameContent content, FaultList faults)
    {
        var rules = Rules(content, faults);
        foreach (var (_, path, node) in content.Services.Sources.Where(source => source.Name == "remote.json"))
        {
            foreach (var (key, value) in node as JsonObject ?? [])
            {
                Report(faults, path, key, FaultsOf(content, key, value));
                if (rules.Exists(dated => dated.Rule.Key == key))
                    Report(faults, path, key, ["a calendar rule has this key too, so this value is never read"]);
            }
        }
        var seen = new List<(string Key, CalendarWindow Window)>();
        foreach (var (rule, path) in rules)
        {
            var windows = WindowsOf(rule);
            Report(faults, path, rule.Key, windows.Count == 0 ? ["the rule never opens"] : FaultsOf(content, rule, windows[0]));
            foreach (var window in windows)
            {
                if (seen.Exists(other => other.Key == rule.Key && other.Window.Start < window.End && window.Start < other.Window.End))
                {
                    Report(
                        faults,
                        path,
                        rule.Key,
                        [FormattableString.Invariant($"two windows of this key overlap at {window.Start:yyyy-MM-dd}")]
                    );
                    break;
                }
                seen.Add((rule.Key, window));
            }
        }
    }

    private static List<CalendarWindow> WindowsOf(CalendarRule rule) =>
        [
            .. Enumerable
                .Range(0, (lastDay - firstDay).Days)
                .Select(day => firstDay.AddDays(day))
                .Select(day => (Day: day, Window: rule.At(day)))
                .Where(at => at.Window.Distance(at.Day) == TimeSpan.Zero)
                .Select(at => at.Window)
                .Distinct(),
        ];

    private static void Report(FaultList faults, string path, string key, IEnumerable<string> found)
    {
        foreach (string fault in found.Distinct())
            faults.Add(
                path,
                Math.Max(Array.FindIndex(File.ReadAllLines(path), line => line.Contains($"\"{key}\"", StringComparison.Ordinal)) + 1, 1),
                1,
                $"{key}: {fault}"
            );
    }

    private static List<string> FaultsOf(GameContent content, CalendarRule rule, CalendarWindow window)
    {
        try
        {
            var value = rule.Value(window);
            var found = FaultsOf(content, rule.Key, value);
            found.AddRange(Texts(value).Where(text => Place().IsMatch(text)).Select(text => $"the calendar can't fill in \"{text}\""));
            if (JsonNode.DeepEquals(value, rule.Value(rule.At(window.End.AddYears(2)))))
                found.Add("the value holds none of the rule's dates");
            return found;
        }
        catch (FormatException e)
        {
            return [e.Message];
        }
    }

    private static List<string> FaultsOf(GameContent content, string key, JsonNode? value)
    {
        if (value is JsonObject variants && variants.ContainsKey("defaultConfig"))
            return [.. variants.SelectMany(variant => FaultsOf(content, key, variant.Value))];
        var check = new ContentNames(content);
        foreach (var form in forms[key])
        {
            try
            {
                check.Member((IRemoteValue?)value.Deserialize(form, strict), "the value");
            }
            catch (JsonException e)
            {
                check.Faults.Add(e.Message);
            }
        }
        if (!forms.Contains(key))
        {
            CheckByLooks(content, check, value);
            check.Expect(value is JsonValue, "a list or an object needs a form: a class with [RemoteValue] of this key");
        }
        return [.. check.Faults, .. check.Flaws];
    }

    // Without a form, only what is plainly a list of rewards or a term is looked up.
    private static void CheckByLooks(GameContent content, RemoteCheck check, JsonNode? value)
    {
        foreach (string text in Texts(value))
        {
            if (RewardList().IsMatch(text))
            {
                foreach (var reward in GameUtil.GetGiftRewards(text))
                    check.Item(reward.name);
            }
            else if (
                TermName().Match(text) is { Success: true } term
                && content.Texts["en"].Terms.Keys.Any(known => known.StartsWith(term.Groups[1].Value, StringComparison.Ordinal))
            )
            {
                check.Term(text);
            }
        }
    }

    private static IEnumerable<string> Texts(JsonNode? node) =>
        node switch
        {
            JsonObject members => members.SelectMany(member => Texts(member.Value)),
            JsonArray list => list.SelectMany(Texts),
            JsonValue leaf when leaf.TryGetValue(out string? text) => [text],
            _ => [],
        };

    [GeneratedRegex(@"^([A-Za-z]\w*,\d+([,;|]|$))+$")]
    private static partial Regex RewardList();

    [GeneratedRegex(@"^(\w+/)[\w/]*\w$")]
    private static partial Regex TermName();

    [GeneratedRegex(@"\{[a-z][^{}""]*\}")]
    private static partial Regex Place();
}
