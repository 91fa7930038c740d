using System.Numerics;

namespace Cellora;

// A cell that blinks as a hint, or falls away when the board is cleared or a decoy is removed.
partial class BoxWidgetHandler
{
    const float FallDepth = 25;
    const float FallSeconds = 3;
    const float SpinSeconds = 2;
    const float Spin = 960;
    const float BlinkSpeed = 1.3f;

    /// <summary>The fall adds up step by step, so all frame rates have to take the same steps.</summary>
    const float FallStep = 1 / 60f;

    /// <summary>The cell falls away.</summary>
    public bool isClear;

    /// <summary>Wants the burst of colour, and plays it while it falls.</summary>
    public bool shouldEffect = true;
    public bool isNormal = true;

    /// <summary>
    /// Holders of a burst of colour, each with one <see cref="Particles"/>. Only active ones count; the last of them wins.
    /// </summary>
    public SceneObject[] clearEffectParents = [];

    /// <summary>An effect that may be lent to others, and where it belongs. A theme can bring one.</summary>
    public SceneObject? effectObj;
    public SceneObject? effectObjOrgTr;

    readonly float g = -0.1f;
    float time;
    float untilStep;
    Vector3 velocity = Vector3.One;
    bool rotation;
    float fallLimitY = -20;
    Particles? clearParticle;
    Vector3 effectInitPosition;
    bool isInitPos;

    /// <summary>A season may bring a burst of its own.</summary>
    protected override void OnStarted()
    {
        if (Owner.FindComponent<ISeasonHolder>() is { ApplyCallback: not null } seasonHolder)
            seasonHolder.ApplyCallback = FindTarget;
    }

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (ActiveBlink && Cover != CellCover.OwnBlock)
            SetAlpha(BlinkAlpha(Clock.Time));
        if (isClear)
            Fall();
    }

    /// <summary>Swings from 0.1 to 0.5 and back.</summary>
    static float BlinkAlpha(double seconds)
    {
        var round = (float)(seconds * BlinkSpeed % 2);
        return 0.1f + 0.4f * (1 - MathF.Abs(round - 1));
    }

    public void FindTarget()
    {
        clearParticle = null;
        foreach (var parent in clearEffectParents)
            if (parent.Active && parent.FindBelow<Particles>() is { } found)
                clearParticle = found;
        if (clearParticle is null)
            return;
        clearParticle.Active = false;
        clearParticle.Position = default;
        clearParticle.Clear();
    }

    public void BeginFallAway()
    {
        (time, untilStep, isClear, rotation) = (0, 0, true, false);
        velocity = DrawVelocity();
        fallLimitY = Owner.Position.Y - FallDepth;
    }

    /// <summary>
    /// A copy of the cell falls out of the picture and its colour bursts; the cell itself is hidden unless it stays.
    /// </summary>
    public void ClearAnimation(bool stays = false)
    {
        if (shouldEffect)
            Burst();
        var sides = Sides;
        Sides = 0; // it leaves the block and is a tile of its own now
        var copy = Scenes.Add(Owner.Copy());
        copy.FindAllBelow<BoxCollider>().ForEach(static collider => collider.Enabled = false);
        copy.FindComponent<BoxWidgetHandler>()?.BeginFallAway();
        copy.Destroy(FallSeconds);
        Owner.Active = stays;
        if (stays)
            Sides = sides;
    }

    /// <summary>Puts an effect that was shown elsewhere back to its place, for the next time.</summary>
    public void ResetPositionEffect()
    {
        effectObj!.AttachTo(effectObjOrgTr!);
        effectObj.Position = default;
        effectObj.FindComponent<Particles>()?.Clear();
        effectObj.Active = false;
    }

    void Burst()
    {
        var effects = clearEffectParents.Where(static parent => IsAlive(parent) && parent.Active)
            .Select(static parent => parent.FindBelow<Particles>());
        if (effects.FirstOrDefault(static effect => effect is not null) is not { } effect)
            return;
        var copy = (Particles)effect.Copy();
        copy.Rotation = 0;
        copy.Active = true;
        Scenes.Add(copy).Destroy(FallSeconds);
    }

    void Fall()
    {
        if (!rotation)
        {
            rotation = true;
            Owner.Rotate(Chance.ForLooks.Next(2) == 0 ? -Spin : Spin, SpinSeconds);
        }
        for (untilStep += Clock.Delta; untilStep >= FallStep && Owner.Position.Y >= fallLimitY; untilStep -= FallStep)
        {
            time += FallStep;
            velocity.Y += time * g;
            Owner.Position += velocity * time;
        }
        if (!isNormal)
            clearParticle?.Stop();
        else if (shouldEffect && clearParticle is not null)
            ShowEffect(clearParticle);
    }

    /// <summary>In a season the effect stays where the fall began, and comes again until the cell has landed.</summary>
    void ShowEffect(Particles effect)
    {
        if (!isInitPos)
            (isInitPos, effectInitPosition) = (true, effect.WorldPosition);
        if (!effect.Active)
        {
            effect.Parent!.Active = effect.Active = ISeason.IsOn;
            return;
        }
        effect.WorldPosition = effectInitPosition;
        effect.WorldRotation = 0;
        if (!effect.IsPlaying && Owner.Position.Y >= fallLimitY)
            effect.Play();
    }

    static Vector3 DrawVelocity() =>
        new(Chance.ForLooks.NextSingle() * 0.8f - 0.4f, Chance.ForLooks.NextSingle() * 0.5f + 0.5f, 0);
}
