namespace Zuvivi.Worlds;

public sealed partial class Component_FogArea
{
    [Pending] public void SetTransparencyFogGroup() { }
    [Pending] public void SetFogAlpha(Component_FogArea? curFogArea, bool isDelay) { }
    [Pending] public void SetDrawnObjectUnderFog(FogGroupID fogGroupID) { }
}
