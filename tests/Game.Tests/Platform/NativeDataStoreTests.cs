namespace Cellora.Game.Tests;

public sealed class NativeDataStoreTests : GameTest
{
    [Theory]
    [InlineData("""{"IABTCF_gdprApplies":1,"IABTCF_TCString":"CPx"}""", 1, "CPx")]
    [InlineData("""{"IABTCF_gdprApplies":"yes"}""", -1, "none")]
    [InlineData("damaged", -1, "none")]
    [InlineData(null, -1, "none")]
    public void Consents_are_read_from_the_file_of_their_form(string? file, int applies, string text)
    {
        AllowErrors("JsonReaderException");
        using var folder = new PlayerFolder();
        if (file != null)
            folder.Write("consents.json", file);
        Preferences.DeleteAll();
        Assert.Equal(applies, NativeDataStore.GetInt("IABTCF_gdprApplies", -1));
        Assert.Equal(text, NativeDataStore.GetString("IABTCF_TCString", "none"));
    }
}
