/*
 * Numbers the framework's errors and gives each a text template. QVErrorRepository registers the
 * map when it starts, and QVExceptionHelper looks a template up by its code and puts the arguments
 * into it.
 */
namespace Zuvivi.Foundation;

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

    /// <summary>
    /// Each code needs an entry, or its message is only the number and [message_not_defined]. A new
    /// code must be at least 1, unused and not 99999, and its template not empty, or the
    /// repository's Start throws. {0} takes the first argument: 10005 with "no key" ends in
    /// "Details: no key". Without arguments the placeholder stays in the text as it is.
    /// </summary>
    public static IReadOnlyDictionary<int, string> ERROR_MESSAGE_MAP { get; } =
        new Dictionary<int, string>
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
