namespace Cellora;

/// <summary>The field matters only while another member is set.</summary>
[AttributeUsage(AttributeTargets.Field)]
sealed class ShowIfAttribute(string targetMember) : Attribute
{
    public string TargetMember => targetMember;
}
