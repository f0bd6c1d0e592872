namespace Zuvivi.Ui;

/// <summary>Keeps a picture with a material of its own inside the scroll view that it stands in.</summary>
public sealed class SetUITexureRoundMaterial : Component
{
    private PictureWidget? avatar;
    private ScrollView? scrollView;
    private Vector4 area;

    protected override void OnCreated() => avatar = Object.Get<PictureWidget>();

    protected override void OnEnabled()
    {
        scrollView = Object.GetAbove<ScrollView>();
        if (avatar.Exists())
            avatar.Rendering += Refresh;
    }

    protected override void OnDisabled()
    {
        if (avatar.Exists())
            avatar.Rendering -= Refresh;
    }

    private void Refresh(Material material)
    {
        if (!scrollView.Exists())
            return;
        Span<Vector3> corners = stackalloc Vector3[4];
        scrollView.Panel.GetWorldCorners(corners);
        var now = new Vector4(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
        if (now == area)
            return;
        area = now;
        // The material is copied, since its other users have other clip areas.
        if (material == Material.Default(material.Shader))
            avatar!.Material = material = material.Copy();
        material.SetVector("clipRange", area);
    }
}
