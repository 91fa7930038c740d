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

    /// <summary>Something of little weight on a panel.</summary>
    Quiet,

    /// <summary>Quiet, and it leads to a loss.</summary>
    QuietLoss,

    /// <summary>A solved level, the chosen tab.</summary>
    Cream,

    /// <summary>A locked level: it neither rises from the table nor answers the pointer with a colour.</summary>
    Flat,

    /// <summary>Only its text or icon, until the pointer comes.</summary>
    Bare,
}
