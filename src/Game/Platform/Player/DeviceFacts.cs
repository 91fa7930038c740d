/*
 * Answers each question anew from Profile or NativeInterface, storing nothing.
 */
namespace Cellora;

sealed class DeviceFacts : IDeviceFacts
{
    public string VID => Profile.VID;

    public bool IsMusicPlaying => NativeInterface.IsMusicPlaying();

    public bool IsEnableCheat => Profile.IsEnableCheat;
}
