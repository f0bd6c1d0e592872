/*
 * Keeps the popup's title and message in code, keyed by language code, so these two need no term
 * in the text tables. The caller passes the code to GetTitle and GetDesc, which read the same
 * entry; the button's label comes from LocalizedText instead.
 */
namespace Zuvivi.Content;

/// <summary>The rating popup's own texts, which belong to no table.</summary>
public static class HypeConstants
{
    public const string HYPE_SEGMENT = "VIPER_USER";
    public const string HYPE_POPUP_SHOWN = "hypePopupShown";
    public const string HYPE_POPUP_MAX_SHOW_COUNT = "hypePopupMaxShowCount";

    private static readonly Dictionary<string, (string Title, string More)> texts = new(StringComparer.Ordinal)
    {
        ["en"] = ("You’ve been chosen!", "Within a few weeks you will get something special that only a few players have. Stay tuned!"),
        ["fr"] = (
            "Vous faites partie des heureux élus\u00A0!",
            "D’ici quelques semaines, vous recevrez une surprise réservée à quelques joueurs seulement. À très bientôt\u00A0!"
        ),
        ["de"] = ("Du wurdest auserwählt!", "In ein paar Wochen bekommst du etwas Besonderes, das nur wenige haben. Bleib dran!"),
        ["es"] = ("¡Te han elegido!", "En unas semanas tendrás algo especial que solo unos pocos jugadores recibirán. ¡No te lo pierdas!"),
        ["ja"] = ("君は選ばれし者となった！", "数週間のうちに、選ばれた人だけの特別な機能が届くよ。お楽しみに！"),
        ["ko"] = ("특별한 자격이 주어졌습니다!", "몇 주 안에 소수의 플레이어만 쓸 수 있는 특별한 기능이 찾아옵니다. 기대해 주세요!"),
        ["pt-BR"] = (
            "Você foi escolhido!",
            "Em algumas semanas, você vai ganhar algo especial que só poucos jogadores terão. Fique de olho!"
        ),
        ["ru"] = (
            "Поздравляем!",
            "Через несколько недель вы получите нечто особенное, доступное лишь немногим игрокам. Следите за новостями!"
        ),
        ["it"] = (
            "Ti abbiamo scelto!",
            "Tra qualche settimana riceverai qualcosa di speciale, riservato a pochi giocatori. Resta con noi!"
        ),
        ["zh-CN"] = ("您已被选中！", "几周之内，您将获得只有少数玩家才有的特别功能。敬请期待！"),
        ["nl"] = (
            "Je bent uitgekozen!",
            "Binnen een paar weken krijg je iets bijzonders dat maar weinig spelers hebben. Houd het in de gaten!"
        ),
        ["tr"] = ("Seçildin!", "Birkaç hafta içinde yalnızca birkaç oyuncuya özel bir şeye kavuşacaksın. Takipte kal!"),
    };

    /// <summary>
    /// A code without an entry gives an empty string, with no fall back to English.
    /// </summary>
    public static string GetTitle(string code) => texts.TryGetValue(code, out var text) ? text.Title : "";

    /// <summary>
    /// The title is part of the result: "en" gives "You’ve been chosen! Within a few weeks…".
    /// Showing GetTitle above it repeats that sentence.
    /// </summary>
    public static string GetDesc(string code) => texts.TryGetValue(code, out var text) ? $"{text.Title} {text.More}" : "";

    /// <summary>
    /// The code has no influence here, unlike in the two methods above.
    /// </summary>
    public static string GetConfirm(string code) => LocalizedText.Button_OkayExclaim;
}
