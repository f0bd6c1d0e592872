namespace Zuvivi.Ui;

/// <summary>A term that is true only with a confirmed date. While that is in doubt, the label asks to check it.</summary>
public sealed class DatedTermLabel : TermLabel
{
    public override void Write() => Get<Label>()!.Text = LocalizedText.Get(Since.IsInDoubt ? "Services/Date/Awaited" : Term);

    protected override void OnFrame() => Write();
}
