namespace Cellora;

/// <summary>A phone's display. A pixel need not be square.</summary>
sealed record DisplayMetrics(int WidthPixels, int HeightPixels, float XDpi, float YDpi)
{
    public float DiagonalInInches => MathF.Sqrt(MathF.Pow(WidthPixels / XDpi, 2) + MathF.Pow(HeightPixels / YDpi, 2));
}
