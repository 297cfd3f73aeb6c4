namespace Lumo.Game.Core.Audio;

public enum USoundChannelMode
{
    Idle,
    Playing,
    Paused,
    FadingOut,
}
