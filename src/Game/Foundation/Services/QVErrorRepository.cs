/*
 * Maps error codes to templates for the session. GetErrorMessage calls Start, which registers the
 * framework's own codes once, so callers needn't start it themselves. A refused registration
 * throws a QVException.
 */
namespace Zuvivi.Foundation;

/// <summary>The known error codes with their texts; more can be registered, none replaced.</summary>
public static class QVErrorRepository
{
    /// <summary>
    /// Reserved for refusals by the repository itself; it can't be registered.
    /// </summary>
    public const int ERROR_REPOSITORY_CANNOT_REGISTER = 99999;

    private static State My => Session.Of<State>();

    public static bool IsStarted() => My.IsStarted;

    public static void Start()
    {
        if (My.IsStarted)
            return;
        RegisterError(QVCoreErrors.ERROR_MESSAGE_MAP);
        // Set only after the registration has succeeded.
        My.IsStarted = true;
    }

    public static void RegisterError(int code, string? template)
    {
        if (code < 1 || template.IsNullOrEmpty())
            throw Refusal("Invalid parameters...");
        if (code == ERROR_REPOSITORY_CANNOT_REGISTER || !My.Templates.TryAdd(code, template))
            throw Refusal("Error code already registered...");
    }

    public static void RegisterError(IReadOnlyDictionary<int, string>? templates)
    {
        if (templates is not { Count: > 0 })
            throw Refusal("Invalid parameters...");
        // Entries are added one by one: if one is refused, those before it stay registered.
        foreach (var (code, template) in templates)
            RegisterError(code, template);
    }

    public static string? GetErrorMessage(int code)
    {
        Start();
        return My.Templates.GetValueOrDefault(code);
    }

    /// <summary>
    /// Uses the overload that takes a finished message. The one that takes a Type would ask this
    /// repository for a template and so call Start again.
    /// </summary>
    private static QVException Refusal(string reason) =>
        QVExceptionHelper.CreateException(ERROR_REPOSITORY_CANNOT_REGISTER, "Cannot register error to repository. Reason: " + reason, null);

    private sealed class State
    {
        public readonly Dictionary<int, string> Templates = [];
        public bool IsStarted;
    }
}
