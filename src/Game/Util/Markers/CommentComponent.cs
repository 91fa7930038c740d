namespace Cellora;

/// <summary>A note for whoever works on the scene.</summary>
sealed class CommentComponent : Component
{
    public string comment = "Enter a comment here.";
}
