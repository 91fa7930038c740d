/*
 * Reports each threshold that a step crosses: going from 4 to 10 sends 5 and 10.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class UseItemEvent() : ActionEventBase(AEO_Events.USE_ITEM, 5, 10, 15)
{
    public override string Description => "- AEO_Events.USE_ITEM: total number of items used";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
