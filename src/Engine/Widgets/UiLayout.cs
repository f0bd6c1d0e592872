namespace Zuvivi.Engine;

/// <summary>Lays out the widgets and numbers their draw calls once a frame.</summary>
[Pending]
internal static partial class UiLayout
{
    internal static void Update()
    {
    }
}
