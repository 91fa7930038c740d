using System.Numerics;
using Cellora.Quests;

namespace Cellora.Play;

/// <summary>Gives its object another look on hard levels, which are those with decoys, and in seasons.</summary>
[Guarded]
sealed class HardModeImageToggler : Component
{
    static readonly List<HardModeImageToggler> togglerList = [];

    static bool isHardLevel;

    /// <summary>Where it stood before the first shift.</summary>
    Vector3? initPosition;

    static HardModeImageToggler() => App.Resetting += () =>
    {
        togglerList.Clear();
        isHardLevel = false;
    };

    /// <summary>Of the level that is being played. Setting it reaches hidden togglers too.</summary>
    public static bool IsHardLevel
    {
        get => isHardLevel;
        set
        {
            isHardLevel = value;
            togglerList.RemoveAll(static toggler => !IsAlive(toggler));
            Array.ForEach([.. togglerList], static toggler => toggler.Apply());
        }
    }

    /// <summary>On Valentine's days <see cref="Ons"/> take the place of the object's picture and of <see cref="Offs"/>.</summary>
    public bool EffectOnEvent { get; init; }

    public SceneObject[] Ons { get; init; } = [];

    public SceneObject[] Offs { get; init; } = [];

    public Image? TargetImage { get; init; }

    public string? NormalSprite { get; init; }

    public string? HardSprite { get; init; }

    public string? SeasonSprite { get; set; }

    /// <summary>The shift on hard levels.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>The object is there only on hard levels.</summary>
    public bool ShouldToggle { get; init; }

    /// <summary>Follows the season's theme from frame to frame, and is never shifted.</summary>
    public bool ShouldEffectSeason { get; init; }

    static bool IsValentine => ISeason.IsOn && SeasonEventManager.Instance.CurrentEvent is { IsValentine: true };

    protected override void OnEnabled()
    {
        CheckSeason();
        Apply();
    }

    protected override void OnFrame()
    {
        if (ShouldEffectSeason)
            Apply();
    }

    public void Apply()
    {
        if (initPosition is null)
            togglerList.Add(this);
        initPosition ??= Owner.Position;

        var isReplaced = EffectOnEvent && IsValentine;
        ShowEventObjects(isReplaced);
        if (isReplaced)
            return;
        if ((isHardLevel ? HardSprite : ShouldEffectSeason && ISeason.IsOn ? SeasonSprite : NormalSprite) is { } sprite)
            TargetImage?.Picture = sprite;
        if (ShouldToggle)
            Owner.Active = isHardLevel;
        if (!ShouldEffectSeason && Offset != default) // without a shift its place stays the layout's business
            Owner.Position = initPosition.Value + (isHardLevel ? Offset : default);
    }

    /// <summary>Takes over the picture that the season's theme has put there.</summary>
    public void CheckSeason()
    {
        if (ISeason.IsRunning && ShouldEffectSeason)
            SeasonSprite ??= TargetImage?.Picture;
    }

    void ShowEventObjects(bool isOn)
    {
        foreach (var thing in Ons)
            thing.Active = isOn;
        foreach (var thing in Offs)
            thing.Active = !isOn;
        (Owner as Graphic)?.Visible = !isOn;
        TargetImage?.Visible = !isOn;
    }
}
