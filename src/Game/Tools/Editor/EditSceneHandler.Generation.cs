namespace Cellora.Tools;

// Generations run over many frames, one at a time.
partial class EditSceneHandler
{
    /// <summary>False from the start of a generation until its result has been dealt with.</summary>
    public bool isDone = true;

    /// <param name="index">A position; -1 is the end of the package.</param>
    public void OnClickGenerator(int index) => GenerateByPanel(index, result =>
    {
        if (result)
            Alerts.Show(Notice, "Generator finished");
        if (conditions.levelLength == 0)
            Warn("The pack to be read has no levels.");
    });

    /// <param name="index">The number that the level gets; -1 is the end of the package.</param>
    public void OnClickAddGenerator(int index) => GenerateByPanel(Math.Max(index - 1, -1), static _ => { });

    /// <summary>Generates on the painted board for a batch run, which a failure ends.</summary>
    public void SkipAlterGenerator(int index, PackageGenerator lg)
    {
        if (PaintedBoard() is not { } board || !Generate(new(index, board) { FollowsCountAndDouble = true }, Done))
            Done(false);

        void Done(bool result)
        {
            lg.stopGenerate |= !result;
            if (result)
                ShowStored(-1);
            else
                Log.Info("Errors....help!");
        }
    }

    public void OnStopGenerator()
    {
        job?.Stop();
        packageGenerator.OnClickResetGenerator();
    }

    /// <summary>False when it could not start; the result is then never told.</summary>
    public bool Generate(GenerationRequest request, Action<bool> result)
    {
        if (!isDone || !CanStoreAt(request.Position))
            return false;
        var (from, to) = (conditions, generator);
        (to.packageName, to.isCustomBoard, to.customBoard) = (from.packageName, request.Board is not null, request.Board);
        (to.widthMin, to.widthMax, to.heightMin, to.heightMax) = (from.widthMin, from.widthMax, from.heightMin, from.heightMax);
        (to.minBlockTile, to.maxBlockTile, to.blockCount) = (from.minBlockTile, from.maxBlockTile, from.blockCount);
        (to.overlapBlockCount, to.isRotate) = (from.overlapBlockCount, from.isRotate);
        (to.isFake, to.fakeCount) = (from.isFake && from.fakeCount > 0, from.fakeCount);
        to.isDouble = request.FollowsCountAndDouble && from.isDouble;
        var drawing = request.Board is not null && editDrawCtrl.IsPlainShape ? editDrawCtrl.Marks : null;
        isDone = false;
        var count = request.FollowsCountAndDouble ? from.levelCount : 1;
        Run(generator.GeneratorLevel(count, request.Position, Done, request.Replaces));
        return true;

        void Done(bool isSaved)
        {
            try
            {
                if (isSaved && drawing is not null)
                    editDrawCtrl.MarkSaved(drawing);
                if (IsAlive(this) && IsActive)
                    result(isSaved);
            }
            finally { isDone = true; }
        }
    }

    /// <summary>A package has no gaps.</summary>
    public bool CanStoreAt(int position) => LoadPackage(PackageName) && (position <= conditions.levelLength
        || Warn($"{PlaceOf(position)}: the package has only {conditions.levelLength} levels before it."));

    /// <summary>The shape of the drawing as the generator takes it.</summary>
    public int[][]? PaintedBoard()
    {
        if (editDrawCtrl.GetBoard() is { } template)
            return Array.ConvertAll(template, static column =>
                Array.ConvertAll(column, static cell => cell == EditDrawCtrl.Painted ? EditBoard.Free : EditBoard.Outside));
        Warn("Paint a board first.");
        return null;
    }

    public void ReportGeneration(bool result, int position, string success)
    {
        SetGeneratorInfo(result ? success : generator.stopRequested ? "-Stopped-" : "-Failed-");
        if (result)
            return;
        SetPrompt("");
        if (!generator.stopRequested)
            Alerts.Show("Generator failed", $"Search again or relax the conditions....\n{PlaceOf(position)}: {generator.Failure}");
    }

    /// <summary>On the drawing while one is in view, else on boards of the panel's sizes.</summary>
    void GenerateByPanel(int position, Action<bool> done)
    {
        var board = isCustom && editDrawCtrl.editInfo.Count > 0 ? PaintedBoard() : null;
        Generate(new(position, board) { FollowsCountAndDouble = true }, result =>
        {
            if (result)
                ShowStored(position);
            ReportGeneration(result, position, "-done-");
            done(result);
        });
    }
}
