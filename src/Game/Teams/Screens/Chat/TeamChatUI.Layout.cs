/*
 * Builds the chat's view: the list of lines, and below it a strip with the text box. Layout must
 * have run before OnCreated, which subscribes to the list and the box.
 */
namespace Cellora.Teams;

partial class TeamChatUI
{
    TableView tableView = null!;
    TextBox chatInputField = null!;

    public override Element Layout()
    {
        // The box's limit is also the length at which OnChatTyping tells the player that no more
        // will fit.
        chatInputField = new TextBox("Write a message") { MaxLength = MaxChatTextLength };
        var input = TeamLook.InputLine(chatInputField, "icon_send", "send", OnChatFinished);
        input.Anchor = Anchor.Fill;
        return new Column
        {
            Grows = true,
            With =
            {
                this,
                (tableView = new TableView { Spacing = new(0, 20), ContentBottomPadding = 20 }),
                new Element
                {
                    Height = 120,
                    With = { new Plate(Palette.Ink) { Anchor = Anchor.Fill, SizeDelta = new(PageFrame.EdgeToEdge, 0) }, input },
                },
            },
        };
    }
}
