namespace Cellora;

/// <summary>A tool that edits scenes doesn't show this reference.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Method)]
sealed class HiddenReferenceEditorAttribute : Attribute;
