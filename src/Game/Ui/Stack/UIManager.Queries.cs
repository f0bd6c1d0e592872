using System.Diagnostics.CodeAnalysis;

namespace Zuvivi.Ui;

// What is open.
public sealed partial class UIManager
{
    /// <summary>A panel is being shown or waits on the stack.</summary>
    public static bool HasUI => isShowingPanel || HasUIInStack;

    /// <summary>The stack holds a panel.</summary>
    public static bool HasUIInStack => uiList.Count > 0;

    public static PopupUIBase? GetCurrentActiveUI() => uiList.First?.Value;

    public static bool ContainesUI(string name) => TryGetUI(name, out _);

    /// <summary>The topmost open panel of a template.</summary>
    public static bool TryGetUI(string name, [NotNullWhen(true)] out PopupUIBase? panel)
    {
        panel = null;
        if (!IsTemplateName(name))
            return false;
        foreach (var open in uiList)
            if (IsOf(open, name))
            {
                panel = open;
                return true;
            }
        return false;
    }

    public static bool TryGetUI<T>(string name, [NotNullWhen(true)] out T? panel)
        where T : PopupUIBase
    {
        panel = TryGetUI(name, out var open) ? open as T : null;
        return panel is not null;
    }

    public static bool IsFirstUI(string name, [NotNullWhen(true)] out PopupUIBase? panel)
    {
        panel = IsTemplateName(name) && uiList.First?.Value is { } first && IsOf(first, name) ? first : null;
        return panel is not null;
    }

    public static PopupUIBase? GetUIByTemplateName(string name)
    {
        if (string.IsNullOrEmpty(name))
            return null;
        TryGetUI(name, out var panel);
        return panel;
    }

    private static bool IsTemplateName(string name)
    {
        if (!string.IsNullOrEmpty(name))
            return true;
        Session.Log.Error("templateName is empty!");
        return false;
    }

    private static bool IsOf(PopupUIBase open, string name)
    {
        if (!open.Exists())
            return false;
        if (open._templateName.Length == 0)
            Session.Log.Error("ui TemplateName is null!");
        return open._templateName == name;
    }
}
