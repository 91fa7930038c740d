namespace Cellora.Services;

static class RemoteLogKeyExtensions
{
    public static string GetKey(this RemoteLogKey key) => key switch
    {
        RemoteLogKey.IP => "R7N_RemoteLog_Ip",
        RemoteLogKey.Port => "R7N_RemoteLog_Port",
        RemoteLogKey.ClientID => "R7N_RemoteLog_Id",
        _ => "Unknown",
    };
}
