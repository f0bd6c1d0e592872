using System.Collections.Frozen;

namespace Zuvivi.Social;

/// <summary>The filter for the names of camps and elves. Its word lists are the text files "banned_names" and "safe_names".</summary>
public static class ProfanityCheck
{
    private const string LookAlikes = "!@0123456789";
    private const string ReadAs = "iaoizeasgtbg";
    private const int ShortestTested = 3;

    private static WordLists Words => Session.Of<WordLists>();

    /// <summary>A banned word stands anywhere in the name, also written with digits or split by marks.</summary>
    public static bool IsProfane(string input)
    {
        string reduced = GetReducedInput(input);
        if (reduced.Length < ShortestTested || Words.K_SAFE_NAMES.Contains(reduced))
            return false;
        var banned = Words.K_BAD_NAMES.GetAlternateLookup<ReadOnlySpan<char>>();
        for (int start = 0; start < reduced.Length - 1; start++)
        for (int length = 2; start + length <= reduced.Length; length++)
            if (banned.Contains(reduced.AsSpan(start, length)))
                return true;
        return false;
    }

    /// <summary>One of the whole words is banned.</summary>
    public static bool IsLimitChat(string input) => input.ToLowerInvariant().Split(' ').Any(Words.K_BAD_NAMES.Contains);

    /// <param name="callback">Runs when the dialog closes.</param>
    public static void ShowNameNotAllowedModal(string input, Action? callback = null) =>
        UIManager.Show(
            ModalGeneric1ButtonDefinition.Presets.Simple1Button(
                LocalizedText.Dialog_ProfaneName_Header,
                $"{TextMarkup.Escape(input)}\n\n{LocalizedText.Dialog_ProfaneName_Body}",
                LocalizedText.Button_Okay,
                callback is not null,
                callback
            )
        );

    private static string GetReducedInput(string input) =>
        string.Concat(
            input
                .ToLowerInvariant()
                .Select(static letter => LookAlikes.IndexOf(letter, StringComparison.Ordinal) is >= 0 and var at ? ReadAs[at] : letter)
                .Where(static letter => char.IsAsciiLetter(letter) || letter is ' ' or '-')
        );

    private sealed class WordLists
    {
        public readonly FrozenSet<string> K_BAD_NAMES = Read(Resources.Load<TextFile>("banned_names")!);
        public readonly FrozenSet<string> K_SAFE_NAMES = Read(Resources.Load<TextFile>("safe_names")!);

        private static FrozenSet<string> Read(TextFile list) =>
            list.Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).ToFrozenSet(StringComparer.Ordinal);
    }
}
