namespace Zuvivi.Publisher;

/// <summary>The construction parameters of the services.</summary>
public sealed record ServiceSetup
{
    /// <summary>The version of the build.</summary>
    public static string DefaultVersion { get; } = typeof(ServiceSetup).Assembly.GetName().Version!.ToString(3);

    /// <summary>The folder of the store, reports and the log; without one everything stays in memory.</summary>
    public string? Folder { get; init; }

    /// <summary>Somebody has played here, so that a missing store is a lost one.</summary>
    public bool WasUsed { get; init; }

    /// <summary>Text of an authored file such as "remote.json", or none.</summary>
    public Func<string, string?> Content { get; init; } = _ => null;

    public TimeProvider Time { get; init; } = TimeProvider.System;

    /// <summary>Number of the running frame: a reply never comes in the frame of its request.</summary>
    public required Func<int> Frame { get; init; }

    /// <summary>The developer's log.</summary>
    public Action<string> Log { get; init; } = _ => { };

    /// <summary>Reports unexpected requests or data.</summary>
    public Action<string> Report { get; init; } = _ => { };

    public string Version { get; init; } = DefaultVersion;

    /// <summary>The name of a built-in player in the language that the game shows now.</summary>
    public Func<string, string> NameOf { get; init; } = static name => name;

    /// <summary>The two-letter code.</summary>
    public string Country { get; init; } = "US";

    /// <summary>The build date; a correct clock never shows an earlier day.</summary>
    public DateTime BuiltOn { get; init; }

    /// <summary>Development builds keep a log of events.</summary>
    public bool IsDevelopment { get; init; }
}
