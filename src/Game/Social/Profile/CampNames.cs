using System.Globalization;
using System.Text;
using static Zuvivi.Ui.ModalGeneric1ButtonDefinition.Presets;

namespace Zuvivi.Social;

/// <summary>The rule for camp names, and what both profile editors do with their name field.</summary>
public static class CampNames
{
    public const int Longest = 16;

    public static bool IsValidCampName(string? name) =>
        !string.IsNullOrEmpty(name)
        && name.EnumerateRunes().All(MayStandInNames)
        && !ProfanityCheck.IsProfane(string.Concat(name.Split(' ', '.', '_')))
        && !name.StartsWith("www.", StringComparison.OrdinalIgnoreCase)
        && !name.Contains("://", StringComparison.Ordinal)
        && !name.EndsWith(".com", StringComparison.OrdinalIgnoreCase);

    /// <summary>Many vowels of Thai, Hindi and other scripts are marks.</summary>
    internal static bool MayStandInNames(Rune letter) =>
        Rune.IsLetterOrDigit(letter)
        || Rune.IsPunctuation(letter)
        || Rune.IsWhiteSpace(letter)
        || Rune.GetUnicodeCategory(letter) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;

    /// <summary>The name that the game gave out stays allowed, although its random digits may read as a banned word.</summary>
    internal static bool CanSave(string name) => name == QVNakamaFriendService.Instance.GetMyUserModel()?.CampName || IsValidCampName(name);

    /// <summary>The name of a camp that comes with the game, in the player's language.</summary>
    internal static string OfNeighbour(string name) => Localization.Translate("Neighbours/" + name) ?? name;

    /// <summary>The name of a new garden, until the player chooses one.</summary>
    internal static string GivenOut(uint number) =>
        FormattableString.Invariant($"{LocalizedText.Get(LanguageConsts.CampDefaultNameKey)}#{number:00000}");

    /// <summary>A name that was given out in another language, in the one that is on; null for every other name.</summary>
    internal static string? InThisLanguage(string name) =>
        name.LastIndexOf('#') is > 0 and var mark
        && LocalizedText.Get(LanguageConsts.CampDefaultNameKey) is var own
        && own != name[..mark]
        && Localization.Elsewhere(LanguageConsts.CampDefaultNameKey).Any(line => line.Text == name[..mark])
            ? own + name[mark..]
            : null;

    /// <summary>A name for the player's own garden, where nothing needs the number of a given one.</summary>
    internal static string AtHome(string name) =>
        name.LastIndexOf('#') is > 0 and var mark && name[..mark] == LocalizedText.Get(LanguageConsts.CampDefaultNameKey)
            ? name[..mark]
            : name;

    internal static string TypedIn(InputField field) => field.Value.Trim().ReplaceLineEndings("");

    internal static void Show(InputField field, string name)
    {
        if (name.Length == 0)
            name = Numbered();
        // In some languages the default name is longer than the limit. Cutting it would rename the camp.
        (field.Limit, field.Placeholder, field.Value) = (0, name, name);
        field.Limit = Longest;

        [return: Names(ContentKind.Mixed)]
        static string Numbered() => $"{LocalizedText.Setting_Edit_Profile_Default_Name} #{Session.Random.Next(1000, 10000)}";
    }

    internal static void ShowRejection()
    {
        AudioManager.Play(AudioManager.SFX_Friend_Profile_ProfanityFound);
        UIManager.Show(Simple1Button(LocalizedText.Setting_Edit_Profile_Title, LocalizedText.String_Not_Valid));
    }

    internal static void ShowSaveError() =>
        UIManager.Show(
            Simple1Button(
                "",
                QVServices.GetGameBackendService.IsAvailable ? LocalizedText.Friend_Generic_Error : LocalizedText.Friends_Connection_Error
            ),
            ShowUIType.ReplaceFirst
        );
}
