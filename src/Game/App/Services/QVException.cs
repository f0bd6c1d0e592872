using System.Globalization;

namespace Zuvivi.App;

/// <summary>A fault in how the framework's services are wired or configured.</summary>
public sealed class QVException(int errorCode, string message) : Exception(message)
{
    public int ErrorCode { get; } = errorCode;
}

/// <summary>The framework's errors and their texts.</summary>
public static class QVCoreErrors
{
    public const int GENERIC_EXCEPTION = 10000;
    public const int SERVICE_PARAMTERS_ARE_NOT_SET_IN_CONTEXT__ERROR_CODE = 10001;
    public const int SERVICE_NOT_INITIALIZED_OR_NOT_FOUND = 10002;
    public const int SERVICE_DEPENDENCY_NOT_INITIALIZED_OR_NOT_FOUND = 10003;
    public const int SDK_NOT_CONFIGURED_PROPERLY_TO_RUN = 10004;
    public const int SDK_SUB_CONTEXT_CANNOT_BE_VALIDATED = 10005;
    public const int PARAMETERS_CANNOT_BE_VALIDATED = 10006;
    public const int SERVICE_ADAPTER_IS_NOT_READY = 10007;

    public static IReadOnlyDictionary<int, string> ERROR_MESSAGE_MAP { get; } = new Dictionary<int, string>
    {
        [GENERIC_EXCEPTION] = "An exception occured! Details: {0}",
        [SERVICE_PARAMTERS_ARE_NOT_SET_IN_CONTEXT__ERROR_CODE] = "Context parameters are not configured properly for service \"{0}\".",
        [SERVICE_NOT_INITIALIZED_OR_NOT_FOUND] =
            "Somebody is trying to access \"{0}\" but service key not found or service is not ready yet.",
        [SERVICE_DEPENDENCY_NOT_INITIALIZED_OR_NOT_FOUND] =
            "Service has dependency to \"{0}\" but cannot dependent service is null or not initialized.",
        [SDK_NOT_CONFIGURED_PROPERLY_TO_RUN] = "Service SDK \"{0}\" is not properly configured. Breaking the service initialization.",
        [SDK_SUB_CONTEXT_CANNOT_BE_VALIDATED] = "Service SDK sub context cannot be validated. Details: {0}",
        [PARAMETERS_CANNOT_BE_VALIDATED] = "Cannot validate parameters passed. Details: {0}",
        [SERVICE_ADAPTER_IS_NOT_READY] = "Service communication adapter is not ready yet for service \"{0}\"",
    };
}

/// <summary>The known error codes with their texts; more can be registered, none replaced.</summary>
public static class QVErrorRepository
{
    public const int ERROR_REPOSITORY_CANNOT_REGISTER = 99999;

    private static State My => Session.Of<State>();

    public static bool IsStarted() => My.IsStarted;

    public static void Start()
    {
        if (My.IsStarted)
            return;
        RegisterError(QVCoreErrors.ERROR_MESSAGE_MAP);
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
        foreach (var (code, template) in templates)
            RegisterError(code, template);
    }

    public static string? GetErrorMessage(int code)
    {
        Start();
        return My.Templates.GetValueOrDefault(code);
    }

    private static QVException Refusal(string reason) => QVExceptionHelper.CreateException(
        ERROR_REPOSITORY_CANNOT_REGISTER, "Cannot register error to repository. Reason: " + reason, null);

    private sealed class State
    {
        public readonly Dictionary<int, string> Templates = [];
        public bool IsStarted;
    }
}

/// <summary>Builds the framework's errors and their messages.</summary>
public static class QVExceptionHelper
{
    public static string CreateErrorMessage(int code, Type? source, IReadOnlyList<string>? args)
    {
        if (QVErrorRepository.GetErrorMessage(code) is not { Length: > 0 } template)
            return $"[{code}] [message_not_defined]";
        string origin = source is null ? "undefined_source" : source.FullName!;
        return Fill($"[{code}] {template} [source:{origin}]", args is { Count: > 0 } ? args : null);
    }

    public static string CreateErrorMessage(int code, string? message, IReadOnlyList<string>? args) => $"[{code}] " + (message.IsNullOrEmpty()
        ? " [message_not_defined] " + (args is { Count: > 0 } ? $"[args:{string.Join(", ", args)}]" : "")
        : Fill(message, args));

    public static QVException CreateException(int code, Type? source, IReadOnlyList<string>? args) =>
        new(code, CreateErrorMessage(code, source, args));

    public static QVException CreateException(int code, string? message, IReadOnlyList<string>? args) =>
        new(code, CreateErrorMessage(code, message, args));

    private static string Fill(string text, IReadOnlyList<string>? args) =>
        args is null ? text : string.Format(CultureInfo.InvariantCulture, text, [.. args]);
}
