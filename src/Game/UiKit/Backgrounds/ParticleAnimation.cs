using System.Globalization;

namespace Cellora;

/// <summary>
/// Lets petals, snow or hearts drift through the camera's view: the large and clear ones fast, the small and faint ones slowly.
/// Its object stands in the middle of the view.
/// </summary>
[Guarded]
sealed class ParticleAnimation : Component
{
    const int Count = 10;
    const int Pictures = 4;
    const float Depth = 3;
    const float LongestDelay = 2;

    public Func<Sprite> particleTemplate = static () => new();

    /// <summary>The pictures are called like this, with "_1" to "_4" behind it. Empty keeps the template's.</summary>
    public string particleSpriteName = "";

    public bool isRisingAnimation = true;

    readonly List<Sprite> particleList = [];
    float startY;
    float endY;
    float rightX;

    /// <summary>The main camera, unless one is given.</summary>
    public Camera? cam { get; set; }

    public void StartAnimation()
    {
        StopAnimation();
        if ((cam ?? Camera.Main) is not { } camera || Device.PrefersLessMotion)
            return;
        var half = camera.View.Size / 2;
        startY = isRisingAnimation ? -1.5f - half.Y : -half.Y;
        (endY, rightX) = (1 - startY, half.X);
        for (var i = 0; i < Count; i++)
            CreateParticle();
    }

    /// <summary>Their tweens end with them.</summary>
    public void StopAnimation()
    {
        particleList.ForEach(static particle => particle.Destroy());
        particleList.Clear();
    }

    protected override void OnEnabled()
    {
        StartAnimation();
        SubscribeUntilDisabled(Screen.Resized, _ => StartAnimation(), order: 1); // after those who fit the camera
    }

    protected override void OnDisabled() => StopAnimation();

    void CreateParticle()
    {
        var particle = particleTemplate();
        particleList.Add(particle);
        Owner.Add(particle);
        SetRandomParticleSprite(particle);
        StartTween(particle);
    }

    void SetRandomParticleSprite(Sprite particle)
    {
        if (particleSpriteName.Length == 0)
            return;
        var name = string.Create(CultureInfo.InvariantCulture, $"{particleSpriteName}_{Chance.ForLooks.Next(1, Pictures + 1)}");
        particle.Image = SpriteCacheHelper.Get(name) ?? particle.Image;
    }

    void StartTween(Sprite particle)
    {
        var (from, to) = isRisingAnimation ? (startY, endY) : (endY, startY);
        particle.Position = new(Chance.Vary(-rightX, rightX), from, Depth);
        particle.Rotation = Chance.ForLooks.Next(360);

        var nearness = isRisingAnimation ? Chance.Vary(0.3f, 0.7f) : Chance.Vary(0.1f, 0.3f);
        var (scale, alpha, moveSeconds, turnSeconds) = isRisingAnimation ? (0.3f, 0f, 30, 30) : (0.7f, 0.4f, 40, 15);
        (particle.Scale, particle.Color) = (nearness + scale, Color.White.Fade(nearness + alpha));

        var turn = (Chance.ForLooks.Next(2) == 1 ? -90 : 90) / nearness;
        particle.MoveYTo(to, moveSeconds * (1 - nearness), Ease.Linear).After(Chance.Vary(0, LongestDelay)).Loop();
        particle.RotateBy(turn, turnSeconds * (1 - nearness), Ease.Linear).Loop(yoyo: true);
    }
}
