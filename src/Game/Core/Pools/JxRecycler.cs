namespace Cellora;

/// <summary>The name that the first templates know their <see cref="Recycler"/> by.</summary>
class JxRecycler : Recycler;
