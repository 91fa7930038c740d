namespace Cellora;

/// <summary>What a button means. There is one amber button on a screen at most.</summary>
enum ButtonLook
{
    /// <summary>Ordinary things.</summary>
    Petrol,

    /// <summary>The next step.</summary>
    Amber,

    /// <summary>Something is lost.</summary>
    Coral,
}
