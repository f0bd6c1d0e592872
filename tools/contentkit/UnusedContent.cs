using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

/// <summary>
/// Finds what is built and switched off: a column that no row sets, a custom call that no row names, and a template that only
/// a demo scene shows.
/// </summary>
internal sealed partial class UnusedContent(GameContent content, FaultList faults)
{
    private readonly LinkExceptions exceptions = new(content, faults, static finding => IsOwn().IsMatch(finding));

    private string ColumnsFile => Path.Combine(content.Folder, "tables", "columns.txt");

    public void Run()
    {
        CheckColumns();
        CheckCalls("On Tap: Custom Script", CallNames.Tap);
        CheckCalls("On Created: Custom Function", CallNames.Created);
        CheckCalls("On Destroyed: Custom Function", CallNames.Destroyed);
        CheckCalls("Adjacent Tile Restored Callback", CallNames.Neighbour);
        CheckTemplates(Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "..", "..", "..", "..", "src")));
        exceptions.ReportUnused();
    }

    // Sheets that are listed together, or that take over the columns of another, are one table in parts.
    private void CheckColumns()
    {
        var columns =
            from sheet in content.Sheets.Values
            from column in content.Columns.Of(sheet.Name)!.Keys
            where column != "*"
            group sheet by (Owner: content.Columns.OwnerOf(sheet.Name, column), column);
        foreach (
            var (owner, column) in columns
                .Where(column => !column.Any(sheet => IsSet(sheet, column.Key.column)))
                .Select(column => column.Key)
        )
            Report($"column {owner}.{column}", ColumnsFile, column, $"no row of {owner} sets the column {column}");
    }

    private static bool IsSet(Sheet sheet, string column) =>
        sheet.Headers.Contains(column) && sheet.Rows.Exists(row => sheet.Text(row, column).Length > 0);

    private void CheckCalls(string column, HashSet<string> calls)
    {
        var named = content
            .ItemSheets.SelectMany(sheet => sheet.Rows.Select(row => sheet.Text(row, column)))
            .ToHashSet(StringComparer.Ordinal);
        foreach (string call in calls.Except(named))
            Report($"call {call}", ColumnsFile, column, $"no row names the call {call}");
    }

    private void CheckTemplates(string source)
    {
        var users = new Dictionary<string, (bool Scene, bool Game)>(StringComparer.Ordinal);
        var texts = new[] { "templates", "tables", "levels", "lessons", "events", "services", "configs" }.SelectMany(folder =>
            content.Files(folder, "*")
        );
        foreach (
            string file in texts.Concat(
                Directory.Exists(source) ? Directory.EnumerateFiles(source, "*.cs", SearchOption.AllDirectories) : []
            )
        )
        {
            bool isScene = file.StartsWith(Path.Combine(source, "Scenes"), StringComparison.Ordinal);
            // A template and the class of the same name don't use themselves.
            string itself = Path.GetFileName(file).Split('.')[0];
            string text = File.ReadAllText(file);
            bool opensItself =
                text.Contains($"\"{itself}\";", StringComparison.Ordinal) || text.Contains($"nameof({itself})", StringComparison.Ordinal);
            foreach (string word in Word().Matches(text).Select(static match => match.Value).Distinct())
            {
                if (word == itself && !opensItself)
                    continue;
                var (scene, game) = users.GetValueOrDefault(word);
                users[word] = (scene || isScene, game || !isScene);
            }
        }
        foreach (
            string file in content
                .Files("templates", "*.xml")
                .Where(static file => !Path.GetFileName(file).StartsWith("SceneFrame_", StringComparison.Ordinal))
        )
        {
            string name = Path.GetFileNameWithoutExtension(file);
            if (users.GetValueOrDefault(name) is (true, false))
                Report($"template {name}", file, "", $"only a demo scene shows the template {name}");
        }
    }

    private void Report(string finding, string file, string text, string fault)
    {
        if (exceptions.Excuses(finding))
            return;
        int line =
            text.Length == 0
                ? 0
                : Array.FindIndex(File.ReadAllLines(file), known => known.TrimStart().StartsWith(text, StringComparison.Ordinal));
        faults.Add(
            file,
            Math.Max(line, 0) + 1,
            1,
            $"{fault} (if that is intended, list \"{finding}\" with its reason in settings/{LinkExceptions.FileName})"
        );
    }

    [GeneratedRegex("^(column|call|template) ")]
    public static partial Regex IsOwn();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
