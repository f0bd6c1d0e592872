using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

/// <summary>Starts the built game with most features unlocked, changes its language, and lists the labels that are still English.</summary>
internal static partial class LabelCheck
{
    /// <summary>A camp with much on its HUD.</summary>
    private const string Camp = "finish 30; signed-in 7; pass 5 2; close; wait 5";

    private const string Other = "de";

    public static int Run(string folder)
    {
        // Before anything asks for the content: the game would look for it beside this program.
        AppContext.SetData("ContentRoot", Path.GetFullPath(Path.Combine(folder, "..", "artifacts")));
        var faults = new FaultList();
        var (english, other) = (
            new TextSource(Path.Combine(folder, "texts", "en"), faults),
            new TextSource(Path.Combine(folder, "texts", Other), faults)
        );
        // What reads the same in both languages tells nothing.
        var same = other.Terms.Values.Select(entry => entry.Text).ToHashSet(StringComparer.Ordinal);
        var terms = english
            .Terms.Where(entry => entry.Value.Text.AsSpan().ContainsAnyInRange('a', 'z') && !same.Contains(entry.Value.Text))
            .Select(entry => (entry.Key, entry.Value.File, entry.Value.Line, Form: FormOf(entry.Value.Text)))
            .ToList();
        foreach (var (path, text) in LabelsAfterChange())
        {
            if (terms.Find(term => term.Form.IsMatch(text)) is { Key: { } name } found)
                faults.Add(
                    found.File,
                    found.Line,
                    1,
                    $"after a change of language {path} still shows \"{text}\" ({name}): write it anew in {nameof(CommonUISystem)}.{nameof(CommonUISystem.Refresh_ByChangeLanguage)}, or give the label a {nameof(TermLabel)}"
                );
        }
        foreach (var fault in faults.Faults)
            Console.Error.WriteLine(fault);
        return faults.Faults.Count == 0 ? 0 : 1;
    }

    private static List<(string Path, string Text)> LabelsAfterChange()
    {
        using var host = new HeadlessHost();
        AutoPanelManager.Instance.IsSilenced = true;
        LeafActivityManager.Instance.ArePanelsSilenced = true;
        AppLoader.StartGame(withLessons: false);
        var script = new CommandScript(Camp, static _ => { });
        script.Start();
        if (!host.FramesUntil(() => script.IsDone) || script.Failure is not null)
            throw new InvalidOperationException($"The game didn't get to its camp. {script.Failure}");
        LanguageManager.PlayerSelectedNewLanguage(LanguageManager.LocalizedLanguageNameToCode.First(entry => entry.Value == Other).Key);
        CommonUISystem.Refresh_ByChangeLanguage();
        // What counts down or refreshes by itself does so every second.
        host.Frames(90);
        return
        [
            .. World
                .Current.FindAll<Label>()
                .Where(label => label.Text.Length > 0)
                .Select(label => (PathOf(label.Object), label.Text))
                .Distinct(),
        ];
    }

    private static string PathOf(SceneObject thing) => thing.Parent is null ? thing.Name : $"{PathOf(thing.Parent)}/{thing.Name}";

    /// <summary>The text with anything in place of its marks.</summary>
    private static Regex FormOf(string text) => new($"^{MarkPattern().Replace(Regex.Escape(text), ".+")}$", RegexOptions.CultureInvariant);

    [GeneratedRegex(@"\\\{[^{} ]+\}")]
    private static partial Regex MarkPattern();
}
