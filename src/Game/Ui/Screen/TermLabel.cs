namespace Zuvivi.Ui;

/// <summary>Writes the translation of a term into the label on its object.</summary>
public class TermLabel : Component
{
    [Authored, Names(ContentKind.Term)]
    public string Term { get; set; } = "";

    public virtual void Write() => Get<Label>()!.Text = LocalizedText.Get(Term);

    protected override void OnEnabled() => Write();
}
