namespace Cellora.Engine;

/// <summary>Gives a scroll view its time in each frame.</summary>
sealed class ScrollFrame : Component
{
    protected internal override void OnLate() => ((ScrollView)Owner).Follow();
}
