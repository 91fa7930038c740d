namespace Cellora;

/// <summary>Puts a season's things on the object that it belongs to.</summary>
interface ISeasonHolder
{
    /// <summary>Runs whenever that has changed the object.</summary>
    Action? ApplyCallback { get; set; }
}
