using SkiaSharp;

namespace Cellora.Gallery;

/// <summary>Many photographs at half their size in one picture, each with its name below it.</summary>
sealed class ContactSheet(int count, int photoWidth, int photoHeight) : IDisposable
{
    const int UsualRow = 2000;
    const int Gap = 8;
    const int Caption = 26;

    readonly SKSizeI cell = new(photoWidth / 2 + Gap, photoHeight / 2 + Caption);
    SKSurface? surface;
    int added;

    /// <summary>A row as wide as a screen; more where the sheet would become a strip too long for picture viewers.</summary>
    int Columns => Math.Clamp(Math.Max(UsualRow / cell.Width, (int)Math.Sqrt(count * cell.Height / cell.Width)), 1, count);

    public void Add(string name, byte[] png)
    {
        surface ??= MakePaper();
        var (x, y) = (added % Columns * cell.Width + Gap, added / Columns * cell.Height + Gap);
        added++;
        using var photo = SKImage.FromEncodedData(png);
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { IsAntialias = true };
        surface.Canvas.DrawImage(photo, SKRect.Create(x, y, photoWidth / 2, photoHeight / 2),
            new SKSamplingOptions(SKFilterMode.Linear));
        surface.Canvas.DrawText(name, x, y + cell.Height - Gap, SKTextAlign.Left, font, ink);
    }

    public void Save(string file)
    {
        using var picture = (surface ??= MakePaper()).Snapshot();
        using var png = picture.Encode();
        File.WriteAllBytes(file, png.ToArray());
    }

    public void Dispose() => surface?.Dispose();

    SKSurface MakePaper()
    {
        var rows = (count + Columns - 1) / Columns;
        var paper = SKSurface.Create(new SKImageInfo(Columns * cell.Width + Gap, rows * cell.Height + Gap));
        paper.Canvas.Clear(SKColors.White);
        return paper;
    }
}
