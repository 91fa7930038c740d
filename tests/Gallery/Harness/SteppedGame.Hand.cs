using System.Numerics;

namespace Cellora.Gallery;

// What a player does, fed to the input as the window would. Targets are those of Sight; points are pixels, y up.
partial class SteppedGame
{
    const float LongestLook = 5;
    const float LongestAim = 1;
    const int DragSteps = 8;

    /// <summary>Clicks a text, or an element by its name or picture, as soon as it can be reached and stands still.</summary>
    /// <param name="index">Which one of several, counted from the top.</param>
    public void Click(string target, int index = 0) => Click(Aim(target, index));

    /// <summary>Clicks where the element is, whatever lies over it; for one that has just appeared he waits.</summary>
    public void Click(Element element)
    {
        TryStepUntil(() => !SlipGuard.IsSlip(element, Sight.PointOf(element)), LongestAim);
        Click(Sight.PointOf(element));
    }

    public void Click(Vector2 point)
    {
        Input.Press(point);
        Step();
        Input.Release(point);
        Step();
    }

    /// <summary>Types into the field that was clicked. A line break is the enter key.</summary>
    public void Type(string text)
    {
        foreach (var letter in text.EnumerateRunes())
            if (letter.Value == '\n')
                PressKey(Key.Enter);
            else
                Input.Type(letter.ToString());
        Step();
    }

    /// <summary>Presses the keys in this order, and lets them go.</summary>
    public void PressKey(params Key[] keys)
    {
        Array.ForEach(keys, Input.KeyDown);
        Step();
        Array.ForEach(keys, Input.KeyUp);
        Step();
    }

    public void PressEscape() => PressKey(Key.Escape);

    /// <summary>He turns to another window, or comes back.</summary>
    public void Focus(bool isFocused) => App.SetFocused(isFocused);

    public void Drag(string target, Vector2 way)
    {
        var from = Aim(target, 0);
        Drag(from, from + way);
    }

    /// <summary>The hand rests before it lets go, so nothing is flung.</summary>
    public void Drag(Vector2 from, Vector2 to)
    {
        Input.Press(from);
        Step();
        for (var step = 1; step <= DragSteps; step++)
        {
            Input.Move(Vector2.Lerp(from, to, step / (float)DragSteps));
            Step();
        }
        Pass(0.5f);
        Input.Release(to);
        Step();
    }

    /// <summary>Turns the wheel over a target; negative notches go down a list.</summary>
    public void Wheel(string over, float notches) => Wheel(Aim(over, 0), notches);

    public void Wheel(Vector2 over, float notches)
    {
        Input.Move(over);
        Input.Scroll(new(0, notches));
        Step();
    }

    Vector2 Aim(string target, int index)
    {
        if (!TryStepUntil(() => Sight.Reach(target, index) is not null, LongestLook))
            throw new InvalidOperationException(Sight.WhyNot(target));

        Vector2? point = null;
        TryStepUntil(() =>
        {
            (var before, point) = (point, Sight.Reach(target, index));
            return point is not null && point == before;
        }, LongestAim); // some things never stand still
        return point ?? throw new InvalidOperationException(Sight.WhyNot(target));
    }
}
