namespace Cellora.Tools;

/// <summary>The settings of the level editor and its commands. Levels are counted from 1 here, positions from 0.</summary>
[Guarded]
sealed partial class EditLevelConditions(EditSceneHandler scene)
{
    public string packageName = "";
    public int levelIndex = 1;
    public int levelLength;

    /// <summary>The level on the board has decoys.</summary>
    public bool isFakeInfo;

    /// <summary>Insert and Add store the drawing as it is, in place of cutting its shape into random blocks.</summary>
    public bool isDrawMode;

    /// <summary>The most tray orders that a shuffle tries.</summary>
    public int retryGeneratorCount = 100;
    public int levelCount = 1;
    public int widthMin = 5, widthMax = 5, heightMin = 5, heightMax = 5;
    public int minBlockTile = 4, maxBlockTile = 6;
    public int blockCount = 6;

    /// <summary>The most pairs of equal blocks in a level.</summary>
    public int overlapBlockCount = 999;
    public int fakeCount = 1;
    public bool isFake, isDouble, isRotate;

    public event Action<int>? OnLevelLoad, OnDeleteLevel, OnGeneratorLevel, OnAddGeneratorLevel, OnShuffleIndex;
    public event Action<int, int>? OnChangeLevel;
    public event Action<int, bool>? OnAddDrawLevel;
    public event Action? OnOverlapCheck, OnPackageOverlapBlockCheck, OnStopGenerator;
    public event Action? OnSortNumber, OnTwoOverlapPackage, OnPorting;

    PackageGenerator Batch => scene.packageGenerator;

    /// <summary>A known package is found whatever the case: on some systems two spellings would share one file.</summary>
    public void SetPackName(string packName) => packageName =
        Array.Find(PackageFiles.Names, name => name.Equals(packName.Trim(), StringComparison.OrdinalIgnoreCase)) ?? packName.Trim();

    public void SetLevelIndex(int idx) => levelIndex = idx;

    public void LoadLevel(int index) => OnLevelLoad?.Invoke(index);

    public void ChangeLevel(int index, int index2) => OnChangeLevel?.Invoke(index, index2);

    public void DeleteLevel(int index) => OnDeleteLevel?.Invoke(index);

    public void ShuffleIndex(int index) => OnShuffleIndex?.Invoke(index);

    public void AddDrawLevel(int index, bool isAdd) => OnAddDrawLevel?.Invoke(index, isAdd);

    public void GeneratorLevel(int index) => OnGeneratorLevel?.Invoke(index);

    public void AddGeneratorLevel(int index) => OnAddGeneratorLevel?.Invoke(index);

    public void OverlapCheck() => OnOverlapCheck?.Invoke();

    public void PackageOverlapBlockCheck() => OnPackageOverlapBlockCheck?.Invoke();

    public void StopGenerator() => OnStopGenerator?.Invoke();

    public void SortNumber() => OnSortNumber?.Invoke();

    public void TwoOverlapPackage() => OnTwoOverlapPackage?.Invoke();

    public void Porting() => OnPorting?.Invoke();

    public void OnClickEditLevel()
    {
        (Batch.editPack, Batch.editLevel) = (packageName, levelIndex - 1);
        Batch.OnClickEditLevel().Forget();
    }

    public void OnClickReformLevel()
    {
        (Batch.editPack, Batch.editLevel) = (packageName, levelIndex - 1);
        Batch.OnClickReformLevel().Forget();
    }

    /// <summary>Replaces the current level by one that is generated on the painted board, which comes into view for that.</summary>
    public void OnClickSaveLevel()
    {
        if (!scene.LoadPackage(packageName) || !scene.Select(levelIndex))
            return;
        scene.EnterEdit();
        if (scene.PaintedBoard() is { } board)
            Batch.ReplaceLevel(board, levelIndex - 1).Forget();
    }

    public void OnClickInsertLevel(int levelIndex)
    {
        if (isDrawMode)
            AddDrawLevel(levelIndex, true);
        else
            Batch.RunGenerator(null, Math.Max(levelIndex - 1, 0));
    }

    public void OnClickAddLevel()
    {
        if (!isDrawMode)
            Batch.RunGenerator(null, -1);
        else if (scene.LoadPackage(packageName)) // the length may still be that of another package
            AddDrawLevel(levelLength, false);
    }
}
