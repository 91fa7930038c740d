using System.Globalization;

namespace Cellora;

/// <summary>Puts a row of single letters in the place of a text, so that each can be moved by itself.</summary>
[Guarded(GuardFamily.Utility)]
sealed class TextSplitter : Component
{
    public Label? originalText { get; set; }

    public void Split()
    {
        if (!IsAlive(originalText))
        {
            Log.Error("OriginalText reference not set.");
            return;
        }
        var root = new Row("SplitRoot") { Align = Align.Center };
        var letters = StringInfo.GetTextElementEnumerator(originalText.Text); // an accent or an emoji must stay whole
        while (letters.MoveNext())
            root.Add(new Label(letters.GetTextElement(), originalText.Font)
            {
                Name = $"Char_{letters.Current}", Color = originalText.Color,
            });
        var place = originalText.Position;
        root.AttachTo(originalText.Parent);
        (root.Index, root.Position) = (originalText.Index, place);
        originalText.Active = false;
    }
}
