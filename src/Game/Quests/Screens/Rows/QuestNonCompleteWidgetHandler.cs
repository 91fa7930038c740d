namespace Cellora.Quests;

/// <summary>The row of a quest that is not done yet. A hidden one shows its bar, but no numbers.</summary>
[Guarded]
class QuestNonCompleteWidgetHandler : OpenQuestWidgetHandler
{
    /// <summary>Keeps the bars of the rows equally long, as far as their numbers allow.</summary>
    const float RateWidth = 74;

    Icon icon = null!;

    protected virtual Color IconColor => Palette.Umber;

    protected override ListRow Layout()
    {
        icon = new Icon("icon_quest", 48, IconColor);
        return Layout(new Field { Size = new(PictureSize), Padding = 0, Align = Align.Center, With = { icon } }, "icon_next");
    }

    protected override void DoDataExchange()
    {
        Show(Quest.desc);
        var reached = QuestProgress.Of(Quest);
        (clearRate.Text, icon.Picture) = QuestBook.IsHidden(Quest)
            ? ("?", "icon_help")
            : ($"{Digits.Group(reached.Done)}/{Digits.Group(reached.Target)}", "icon_quest");
        clearRate.Width = Math.Max(RateWidth, clearRate.PreferredSize.X);
        progress.Value = (float)reached.Done / reached.Target;
    }

    protected override void OnClick_Self()
    {
        Host.OnClickNonCompleteQuest(this);
        MarkSeen("QuestNonCompleteWidgethandler.OnClick_Self");
    }
}
