using System.Collections;
using System.ComponentModel;
using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Tools;

/// <summary>
/// The level editor. It shows either the painter or the board with the selected level. Every command changes the package's file,
/// and the editor then reads it again: only a drawing waits to be saved.
/// </summary>
[Guarded]
sealed partial class EditSceneHandler : ScreenHandler, IGameScene
{
    public const string SceneName = "EditScene";

    public readonly EditLevelConditions conditions;
    public readonly PackageGenerator packageGenerator;
    public readonly EditGenerator generator;
    public readonly EditDrawCtrl editDrawCtrl = new();
    readonly PackageReader packageReader = new();

    /// <summary>The package as it was last read.</summary>
    public Data.Package? editPackage;
    public Data.Level? level;

    /// <summary>The painter is shown, not the board.</summary>
    bool isCustom = true;
    bool isSolution;

    /// <summary>An export or a pass of photographs.</summary>
    Routine? job;

    /// <summary>The question before the window closes; it may still wait behind another alert.</summary>
    Task ending = Task.CompletedTask;

    static EditSceneHandler() => App.Resetting += () => selectCursor = NumberKey.None;

    public EditSceneHandler()
    {
        conditions = new(this) { isDrawMode = true };
        packageGenerator = new(packageReader) { Editor = this, hardLevel = "5,10,15,20" };
        generator = new(Chance.Source) { SetGeneratorInfo = SetGeneratorInfo, SetPrompt = SetPrompt };
        form = new(() => IsBusy);
    }

    /// <summary>The number that the painter gives to a cell.</summary>
    public static int selectCursor { get; set; } = NumberKey.None;

    /// <summary>The decoy that it lays over the cell; below 0 none.</summary>
    public static int fakeCursor
    {
        get => BoardWidgetHandler.FakeCursor;
        set => BoardWidgetHandler.FakeCursor = value;
    }

    [NonTryCatchable]
    public bool IsBusy => !isDone || packageGenerator.IsRunning || job is { IsDone: false };

    protected override void OnCreated()
    {
        Subscribe(Screen.Resized, _ => ApplyBannerLayout());
        Subscribe(App.Closing, OnClosing);
    }

    protected override void OnEnabled() => SubscribeUntilDisabled(
        () => BlockBannerAnchor.OnBannerChanged += ApplyBannerLayout,
        () => BlockBannerAnchor.OnBannerChanged -= ApplyBannerLayout);

    protected override void OnStarted() => packageGenerator.Init();

    public void DoDataExchange() => form.Refresh();

    public void OnEnterScene(object? param)
    {
        InitNumberColors();
        conditions.OnAddDrawLevel += OnClickAddDrawLevel;
        conditions.OnGeneratorLevel += OnClickGenerator;
        conditions.OnAddGeneratorLevel += OnClickAddGenerator;
        conditions.OnLevelLoad += OnClickLoad;
        conditions.OnChangeLevel += OnClickChange;
        conditions.OnDeleteLevel += OnClickDelete;
        conditions.OnShuffleIndex += OnClickShuffleIndex;
        conditions.OnOverlapCheck += OnClickOverlap;
        conditions.OnPackageOverlapBlockCheck += OnClickPackageOverlapBlock;
        conditions.OnStopGenerator += OnStopGenerator;
        editDrawCtrl.onUpdateTileCount += OnUpdateTileCount;
        editDrawCtrl.UpdateCurrentTileCount();
        ShowMode(isCustom);
    }

    public void OnLeaveScene()
    {
        OnStopGenerator();
        conditions.OnAddDrawLevel -= OnClickAddDrawLevel;
        conditions.OnGeneratorLevel -= OnClickGenerator;
        conditions.OnAddGeneratorLevel -= OnClickAddGenerator;
        conditions.OnLevelLoad -= OnClickLoad;
        conditions.OnChangeLevel -= OnClickChange;
        conditions.OnDeleteLevel -= OnClickDelete;
        conditions.OnShuffleIndex -= OnClickShuffleIndex;
        conditions.OnOverlapCheck -= OnClickOverlap;
        conditions.OnPackageOverlapBlockCheck -= OnClickPackageOverlapBlock;
        conditions.OnStopGenerator -= OnStopGenerator;
        editDrawCtrl.onUpdateTileCount -= OnUpdateTileCount;
    }

    /// <summary>To the title page; a game that was opened with the editor has yet to start. A run is only stopped.</summary>
    public void OnEscape()
    {
        if (IsBusy)
            OnStopGenerator();
        else
            Leave().Forget();
    }

    /// <summary>No way leads back to the editor, so the drawing ends here.</summary>
    async Task Leave()
    {
        if (!await MayLoseDrawing("Leave"))
            return;
        editDrawCtrl.ReSet();
        if (Scenes.Find<Director>() is null)
            Scenes.Load(nameof(EmptyScene));
        else
            SceneBridge.ChangeTo(Director.TitlePage);
    }

    /// <summary>Whoever closes the window once more while they are asked is not asked twice.</summary>
    void OnClosing(CancelEventArgs closing)
    {
        if (!editDrawCtrl.IsUnsaved)
            return;
        closing.Cancel = true;
        if (ending.IsCompleted)
            (ending = EndGame()).Forget();
    }

    /// <summary>Whoever answers another alert first and gives the drawing up there has gone on working, so the window stays.</summary>
    async Task EndGame()
    {
        await Frames.Until(static () => !Alerts.IsOpen);
        if (editDrawCtrl.IsUnsaved && await MayLoseDrawing("Quit"))
            App.Quit();
    }

    [NonTryCatchable]
    protected override void OnLate() => form.Refresh();

    public void OnClickEdit() => ShowMode(!isCustom);

    public void EnterEdit() => ShowMode(isDrawing: true);

    public void ExitEdit() => ShowMode(isDrawing: false);

    public void OnClickNumber(NumberKey item)
    {
        if (item.Number is NumberKey.NextDecoy or NumberKey.PreviousDecoy)
            fakeCursor += item.Number == NumberKey.NextDecoy ? 1 : -1;
        else
            selectCursor = item.Number;
        InvalidateDrawInfo();
    }

    public void Hint() => puzzleCtrl.UseHint();

    public void Solution() => puzzleCtrl.Solution(isSolution = !isSolution);

    public void Refresh() => LoadLevel();

    public void OnClickReset()
    {
        InitNumberColors();
        editDrawCtrl.ReSet();
        ShowMode(isCustom);
    }

    public void ClickBoardInfo()
    {
        Log.Info("ClickBoardInfo");
        Alerts.Show("Board info", editDrawCtrl.GetBoard() is null ? "Nothing is painted." : editDrawCtrl.DebugBoard().Trim());
    }

    public void SetGeneratorInfo(string str) => txtGeneratorInfo.Text = str;

    public void SetPrompt(string text) => prompt = text;

    /// <summary>Runs something long that Stop can end.</summary>
    public void RunJob(IEnumerator steps)
    {
        if (IsBusy)
            return;
        SetGeneratorInfo("");
        job = Run(Watch());

        IEnumerator Watch()
        {
            var end = "-Not finished-";
            try
            {
                while (steps.MoveNext())
                    yield return steps.Current;
                end = "-Finished!-";
            }
            finally { SetPrompt(end); }
        }
    }

    /// <summary>Shows the selected level on the board. False without either, and when the tray is too small.</summary>
    public bool LoadLevel()
    {
        if (isCustom || level is null)
            return false;
        InitMapInfo(level.width, level.height);
        var isDealt = puzzleCtrl.LoadLevel(level, _isTutorial: false, _isClearPosition: false, level.isRotate, _isReply: false);
        (isSolution, conditions.isFakeInfo) = (false, level.isFake);
        ApplyBannerLayout();
        return isDealt;
    }

    /// <summary>Board and painter share one grid, so what comes into view is laid anew. True when a level is dealt whole.</summary>
    bool ShowMode(bool isDrawing)
    {
        isCustom = isDrawing;
        (editDrawCtrl.Owner.Active, table.Active) = (isDrawing, !isDrawing && level is not null);
        form.Refresh();
        if (!isDrawing)
            return LoadLevel();
        InitMapInfo(editDrawCtrl.GridSize.X, editDrawCtrl.GridSize.Y);
        editDrawCtrl.DefaultBoardMake();
        ApplyBannerLayout();
        return false;
    }

    void InitNumberColors()
    {
        selectCursor = fakeCursor = NumberKey.None;
        InvalidateDrawInfo();
    }

    void InvalidateDrawInfo() =>
        txtDrawInfo.Text = $"select : {EditorForm.Text(selectCursor)}/fake : {EditorForm.Text(fakeCursor)}";

    void OnUpdateTileCount(string tileCount) => currentTileCount.Text = tileCount;
}
