namespace Cellora.Analytics;

/// <summary>For how long a counter reports.</summary>
enum ActionEventType
{
    /// <summary>For its time limit, from the moment of the installation.</summary>
    INST,

    /// <summary>For ever, counting from zero each day.</summary>
    DAILY,

    /// <summary>For seven days, of which that of the installation is the first.</summary>
    D7,
    D10,

    /// <summary>For ever.</summary>
    LT,
}
