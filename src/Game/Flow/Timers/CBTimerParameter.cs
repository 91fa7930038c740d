namespace Cellora.Flow;

/// <summary>What a timer was made with. The length that counts is the one it is begun with.</summary>
sealed record CBTimerParameter(float FloatValue, int IntValue)
{
    public static CBTimerParameter CreateFloat(float f) => new(f, 0);

    public static CBTimerParameter CreateInt(int i) => new(0, i);
}
