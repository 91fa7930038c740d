using System.Collections;

namespace Cellora.Tools;

partial class EditSceneHandler
{
    const int PhotographedLevels = 80;

    /// <summary>For all levels of a pass together.</summary>
    const int Reshuffles = 101;

    /// <summary>Goes through the package, deals anew what the tray cannot take, and leaves a picture of each level.</summary>
    public void ReshuffleBlock()
    {
        if (LoadPackage(PackageName) && Has(1))
            RunJob(CoReshuffleBlock());
    }

    IEnumerator CoReshuffleBlock()
    {
        Directory.CreateDirectory(PackageGenerator.OutputFolder);
        var tries = 0;
        for (var number = 1; number <= Math.Min(PhotographedLevels, conditions.levelLength); number++)
        {
            OnClickLoad(number);
            SetPrompt($"{PackageName} {number}");
            yield return Wait.Unscaled(0.3f);
            while (puzzleCtrl.initPoint.Children.Count > 0)
            {
                Log.Info($"[reshupple] : {number}");
                if (++tries > Reshuffles)
                {
                    Log.Info($"[reshupple] Please check :: {number}");
                    break;
                }
                OnClickShuffleIndex(number);
                yield return Wait.Unscaled(0.3f);
            }
            using (var photo = Photo.Take())
                WholeFile.Write(Path.Combine(PackageGenerator.OutputFolder, $"{PackageName}_{number}.png"), photo.ToPng());
            yield return Wait.Unscaled(0.1f);
        }
    }
}
