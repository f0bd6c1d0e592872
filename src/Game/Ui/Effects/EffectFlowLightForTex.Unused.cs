namespace Zuvivi.Ui;

/// <summary>Lets a band of light run over a picture now and then.</summary>
public sealed class EffectFlowLightForTex : Component
{
    private float mUvAdd;
    private bool mIsPlaying = true;

    [Authored]
    public float mUvStart { get; set; }

    /// <summary>How far the light comes in a frame.</summary>
    [Authored]
    public float mUvSpeed { get; set; } = 0.02f;

    [Authored]
    public float mUvXMax { get; set; } = 0.9f;

    /// <summary>Seconds from the end of one sweep to the next.</summary>
    [Authored]
    public float mTimeInteval { get; set; } = 3;

    [Authored]
    public Material? mCurMaterial { get; set; }

    public void PlayOnceAgain() => (mUvAdd, mIsPlaying) = (0, true);

    protected override void OnCreated()
    {
        if (Object.Get<Widget>() is not { } picture)
            return;
        picture.Material = mCurMaterial ?? new Material("FlowLight", ShaderKind.FlowLight);
        picture.Rendering += Move;
    }

    private void Move(Material material)
    {
        if (!mIsPlaying)
            return;
        mUvAdd += mUvSpeed;
        mIsPlaying = mUvAdd < mUvXMax;
        material.SetFloat("_FlowLightOffset", mUvAdd + mUvStart);
        material.SetFloat("_IsOpenFlowLight", mIsPlaying ? 1 : 0);
        if (!mIsPlaying)
            DelayInvoke.DelayDo(PlayOnceAgain, mTimeInteval);
    }
}
