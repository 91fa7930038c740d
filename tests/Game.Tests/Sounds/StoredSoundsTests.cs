/*
 * Passes when the check of the stored sounds returns no faults.
 */
using Cellora.Synthesis;

namespace Cellora.Game.Tests;

public class StoredSoundsTests
{
    [Fact]
    public void Every_sound_is_there_and_keeps_its_limits() => Assert.Empty(Check.Faults(SoundFolder.Find()));
}
