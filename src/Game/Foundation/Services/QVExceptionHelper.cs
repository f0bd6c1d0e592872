/*
 * Turns an error code into a QVException with a readable message. The overloads with a Type look
 * the template up in QVErrorRepository and name the source; those with a string take the message
 * as given and never ask the repository.
 */
using System.Globalization;

namespace Zuvivi.Foundation;

/// <summary>Builds the framework's errors and their messages.</summary>
public static class QVExceptionHelper
{
    public static string CreateErrorMessage(int code, Type? source, IReadOnlyList<string>? args)
    {
        if (QVErrorRepository.GetErrorMessage(code) is not { Length: > 0 } template)
            return $"[{code}] [message_not_defined]";
        string origin = source is null ? "undefined_source" : source.FullName!;
        // Empty arguments become null, so a template with {0} is left as it is; formatting it with
        // no arguments would throw.
        return Fill($"[{code}] {template} [source:{origin}]", args is { Count: > 0 } ? args : null);
    }

    public static string CreateErrorMessage(int code, string? message, IReadOnlyList<string>? args) =>
        $"[{code}] "
        + (
            message.IsNullOrEmpty()
                ? " [message_not_defined] " + (args is { Count: > 0 } ? $"[args:{string.Join(", ", args)}]" : "")
                : Fill(message, args)
        );

    public static QVException CreateException(int code, Type? source, IReadOnlyList<string>? args) =>
        new(code, CreateErrorMessage(code, source, args));

    public static QVException CreateException(int code, string? message, IReadOnlyList<string>? args) =>
        new(code, CreateErrorMessage(code, message, args));

    /// <summary>
    /// Null skips formatting, so braces in the text do no harm; otherwise each placeholder needs
    /// its argument, or Format throws.
    /// </summary>
    private static string Fill(string text, IReadOnlyList<string>? args) =>
        args is null ? text : string.Format(CultureInfo.InvariantCulture, text, [.. args]);
}
