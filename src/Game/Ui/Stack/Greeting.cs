namespace Zuvivi.Ui;

/// <summary>A panel that opens by itself: a row of <see cref="AutoPanelManager"/>.</summary>
/// <param name="Key">Its name in the memory of what has opened. Rows with the same key share that memory.</param>
/// <param name="IsDue">Whether there is something to show. It is asked again and again, and changes nothing.</param>
/// <param name="Open">Shows it, and remembers nothing: the panel may have to make way before anybody can have noticed it.</param>
/// <param name="Noticed">Remembers that it was shown, where its feature has a memory of its own.</param>
internal sealed record Greeting(string Key, HowOften HowOften, GreetingTime Time, Func<bool> IsDue, Action Open, Action? Noticed = null);
