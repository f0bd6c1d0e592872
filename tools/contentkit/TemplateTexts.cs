using System.Text.RegularExpressions;

namespace Zuvivi.Tools.Contents;

/// <summary>The terms of templates have a text, and no label holds words of its own, which would stay English in every language.</summary>
internal sealed partial class TemplateTexts : IContentCheck
{
    private static readonly string gameName = new HostOptions().Title;

    public void Run(GameContent content, FaultList faults)
    {
        var terms = content.Texts["en"].Terms;
        foreach (string file in content.Files("templates", "*.xml"))
        {
            string template = File.ReadAllText(file);
            foreach (Match label in LabelText().Matches(template))
            {
                if (label.Groups[1].Value is var words && words != gameName && HoldWords(words))
                    faults.AddUnmade(file, LineOf(label), FaultOf(words));
            }
            foreach (Match term in Term().Matches(template))
            {
                if (!terms.ContainsKey(term.Groups[1].Value))
                    faults.AddUnmade(file, LineOf(term), $"no term is called \"{term.Groups[1].Value}\"");
            }

            int LineOf(Match match) => template.AsSpan(0, match.Groups[1].Index).Count('\n') + 1;
        }
    }

    /// <summary>Signs, numbers and the names of pictures are no words.</summary>
    public static bool HoldWords(string text) => !text.Contains('_') && Letters().IsMatch(text);

    public static string FaultOf(string words) =>
        $"players read \"{words}\" in every language: give it a term, for LocalizedText.Get or a {nameof(TermLabel)}";

    [GeneratedRegex(@"\p{L}{2}")]
    private static partial Regex Letters();

    [GeneratedRegex("<Label\\b[^>]*\\stext=\"([^\"]*)\"")]
    private static partial Regex LabelText();

    [GeneratedRegex("\\s\\w*[tT]erm=\"([^\"]+)\"")]
    private static partial Regex Term();
}
