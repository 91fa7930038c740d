namespace Cellora.Account;

/// <summary>The sign-in that only tells who the player is. On a desktop the sync code goes through it.</summary>
[SendInterface(typeof(LoginBridge))]
sealed class GoogleLoginBridge : LoginBridge
{
    const string StoredInfoKey = "GO_LB_INFO";

    LoginInfo? info;

    public override string BridgeName { get; protected set; } = "GOOGLE";

    public override bool IsReady => true;

    public override bool IsCurrentPlatformSupported => true;

    public override TYPE Type => TYPE.GOOGLE;

    /// <summary>
    /// After a power cut the preferences may still name the code before, whereas the new one was written through to the disk.
    /// </summary>
    public override string? UniqueId
    {
        get
        {
            if (Info == null)
                R7NLogger.Log("GoogleLoginBridge's Info is null !!");
            return Info == null ? null : SignIn.ProvenId ?? Info.id;
        }
    }

    public override string? Proof => SignIn.Proof;

    static string Key => ServerKeys.Of(StoredInfoKey);

    /// <summary>It holds no token, so the preferences may keep it. Setting nothing keeps what is stored.</summary>
    public LoginInfo? Info
    {
        get => info ??= PreferenceUtil.GetObject<LoginInfo>(Key);
        set
        {
            info = value;
            if (value == null)
                return;
            PreferenceUtil.SetObject(Key, value);
            Preferences.Save();
        }
    }

    public override void Login(Action<bool>? callback)
    {
        Assertion.Check(callback != null, "callback is null");
        if (Info != null)
            callback.Raise(true);
        else if (!TrySignIn(new() { MayReuse = true }, answer => callback.Raise(OnSignIn(answer))))
            callback.Raise(false);
    }

    [Guarded(GuardFamily.Platform)]
    public override void Logout()
    {
        R7NLogger.Log("GoogleLoginBridge :: Logout !!");
        Reset();
        SignIn.SignOut(revokesAccess: true);
    }

    public override void Reset()
    {
        R7NLogger.Log("GoogleLoginBridge :: Reset");
        info = null;
        if (!Preferences.Has(Key))
            return;
        R7NLogger.Log("Remove GoogleLoginBridge Info");
        Preferences.Delete(Key);
        Preferences.Save();
    }

    [Guarded(GuardFamily.Platform)]
    bool OnSignIn(SignInAnswer? answer)
    {
        const string log = "GoogleSignIn::UserInfo::";
        if (answer is not { Error: null, Profile: { } profile })
            return false;

        R7NLogger.Log($"{log}sub {profile.Id}");
        R7NLogger.Log($"{log}email {profile.Email}");
        R7NLogger.Log($"{log}picture {profile.Picture}");
        R7NLogger.Log($"{log}name {profile.Name}");
        R7NLogger.Log($"{log}email_verified {profile.IsEmailVerified}");
        R7NLogger.Log($"{log}locale {profile.Locale}");
        Info = new() { email = profile.Email, id = profile.Id };
        return true;
    }

    public sealed class LoginInfo
    {
        public string? email;
        public string? id;

        // Never filled; they belong to the stored form.
        public string? idToken;
        public string? serverAuthCode;
        public string? displayName;
    }
}
