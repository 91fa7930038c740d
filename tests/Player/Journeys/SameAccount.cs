using Cellora.Account;

namespace Cellora.Playing;

/// <summary>The game's own server starts with it, and knows the player again at the next start, on another port.</summary>
sealed class SameAccount : Journey
{
    protected override void Prepare() => SkipWelcome();

    protected override async Task Play()
    {
        await WaitUntil(() => TaloranHelper.IsReady);
        Tell("account", TaloranHelper.UserId!);
        RestartInto(ComeBack);
    }

    async Task ComeBack()
    {
        await WaitUntil(() => TaloranHelper.IsReady);
        Check(TaloranHelper.UserId == await Hear("account"));
    }
}
