namespace Zuvivi.DevTools;

/// <summary>A remnant of the competition events: it reports a scene that still holds it.</summary>
public sealed class PuzzleEventMagicButton : Singleton<PuzzleEventMagicButton>
{
    protected override void OnCreated() => Session.Log.Error("Competition events are deprecated!");
}
