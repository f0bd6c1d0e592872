namespace Zuvivi.Presentation;

// The game itself doesn't call these.
public sealed partial class Component_MaintainScale
{
    public void SetNewScale(float x, float y, float z) => m_originalScale = new Vector3(x, y, z);
}
