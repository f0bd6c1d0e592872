namespace Zuvivi.Engine;

/// <summary>Mixes all that plays and hands it to the device.</summary>
[Pending]
public static class SoundOutput
{
    /// <summary>Volume of everything, from 0 to 1.</summary>
    public static float Volume { get => 1; set { } }
}
