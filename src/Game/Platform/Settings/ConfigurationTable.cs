namespace Cellora;

/// <summary>
/// Which application a build is, where it is sold and which services it talks to, from "r7nplatform.configuration". The members
/// have the names of the file. A service without its id or address is left out.
/// </summary>
sealed class ConfigurationTable
{
    public string appname = "";

    /// <summary>The application's name among all others, such as "com.example.game".</summary>
    public string bundle = "";
    public StoreType storeType;

    /// <summary>The game's id in its store.</summary>
    public string storekey = "";

    /// <summary>The store's page of a game; {0} stands for the game's id.</summary>
    public string store_address = "";

    /// <summary>The page that lists our other games.</summary>
    public string more_games_address = "";

    /// <summary>Our service that recommends updates, and its twin for testers.</summary>
    public string storeupdate_address = "";
    public string storeupdate_test_address = "";

    /// <summary>Who publishes the game: consents are given to him, see <see cref="PublisherTransfer"/>.</summary>
    public string pubid = "";
    public string team = "";

    /// <summary>Answers with the country that the question came from.</summary>
    public string geolocation_address = "";

    /// <summary>Our time service; the next two are other sources of the time, which the game doesn't choose.</summary>
    public string time_address = "";
    public string sntp_host = "";
    public string time_function_address = "";

    /// <summary>The control centre: user level, notices and gifts.</summary>
    public string control_address = "";

    /// <summary>The 16 characters that our small services share with the game. They ship, so they keep nothing secret.</summary>
    public string request_key = "";

    /// <summary>Our log service, which gets nearly every event.</summary>
    public string fastlog_address = "";
    public string critical_log_address = "";

    /// <summary>Knows what an ad can bring in at most.</summary>
    public string ecpm_address = "";

    /// <summary>The mailbox of our support.</summary>
    public string support_email = "";

    // For testers: who takes their logs, and who has the levels that a link can name.
    public string logupload_address = "";
    public string leveldata_address = "";

    // For testers too: the web application of their spreadsheet, the document's id, and who takes the solver's results.
    public string sheet_address = "";
    public string sheet_id = "";
    public string solverlog_address = "";

    /// <summary>A folder that stands for the cloud's newer asset bundles and their catalogue.</summary>
    public string cloud_folder = "";

    // Where the attribution service hears that another game of ours was seen, or tapped.
    public string promotion_impression_address = "";
    public string promotion_click_address = "";

    // The accounts with outside services, by their names. What would open an account has no place in a file that ships.
    public string helpshift_domain = "";
    public string helpshift_appid = "";
    public string helpshift_apikey = "";
    public string appsflyer_appid = "";

    /// <summary>The same as the id, unless the service has given another.</summary>
    public string appsflyer_sdk_token = "";
    public string admob_appid = "";
    public string vungle_appid = "";
    public string facebook_appid = "";
    public string facebook_clienttoken = "";
    public string googleplaygames_key = "";
    public string flurrykey = "";
    public string kochava_appid = "";
    public string fabrickey = "";
    public string backtrace_address = "";
    public string auto_campaign_mgr = "";
}
