namespace Cellora.Quests;

/// <summary>The button of the menu pages that opens the quests.</summary>
sealed class QuestButton : HexButton
{
    public QuestButton() : base(ButtonLook.Petrol, "icon_quest", 84)
    {
        var (noti, pulse) = (new Badge { Active = false }, new AnimateScaleUpAndDown { upScale = new(1.05f), Enabled = false });
        var handler = new QuestIconWidgetHandler(noti, pulse);
        (Sound, Clicked) = (null, handler.OnClickQuest);
        Add(noti);
        Add(pulse);
        Add(handler);
    }
}
