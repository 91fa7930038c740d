/*
 * Checks by table that Validate judges only the outer shape: once trimmed, the text must be one
 * object or array whose own kind of bracket balances outside string literals, so {"a":[} passes
 * and {] fails.
 */
namespace Cellora.Game.Tests;

public sealed class JsonValidatorTests
{
    [Theory]
    [InlineData(null, false)]
    [InlineData("  ", false)]
    [InlineData(" {}\n", true)]
    [InlineData("[]", true)]
    [InlineData("{\"a\":\"}\"}", true)]
    [InlineData("{}}", false)]
    [InlineData("{{}", false)]
    [InlineData("{\"a\":[}", true)]
    [InlineData("{\"a\":\"\\\"}\"}", true)]
    [InlineData("{\"a\":\"\\\\\"}", true)]
    [InlineData("{\"a\":\"}", false)]
    [InlineData("{\\}", true)]
    [InlineData("{]", false)]
    [InlineData("42", false)]
    public void Only_one_balanced_object_or_array_is_accepted(string? json, bool accepted) =>
        Assert.Equal(accepted, JsonValidator.Validate(json));
}
