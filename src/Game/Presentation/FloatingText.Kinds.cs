namespace Zuvivi.Presentation;

public sealed partial class FloatingText
{
    [Pending] public static FloatingText? CreateInfoText(string text, InfoTextColorID color, DrawnObject item) => null;
    [Pending] public static FloatingText? CreateOverheadSpeech(string text, string template, Vector3 position, SceneObject follow) => null;
    [Pending] public static FloatingText? CreateCurrencyFloatingText(string text, CurrencyID currency, Vector3 position, int itemLevel) => null;
    [Pending] public static FloatingText? CreateBonusPointsText(string text, int points, SceneObject? template, Vector3 position, int itemLevel) => null;
    [Pending] public static FloatingText? CreateObjectMatchedPointsText(int points, SceneObject? template, DrawnObject item) => null;
}
