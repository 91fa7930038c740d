/*
 * Reports the thresholds 1 to 10 one by one: a jump from 2 to 4 sends 3 and 4.
 */
namespace Cellora.Analytics;

[SendInterface(typeof(ActionEventBase))]
sealed class ContinueEvent() : ActionEventBase(AEO_Events.CONTINUE, Steps(10))
{
    public override string Description => "- AEO_Events.CONTINUE : total number of continues";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;
}
