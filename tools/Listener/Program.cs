/*
 * Checks the arguments, ties a played session to a recording of its world, prints what both report
 * and ends with the measured loudness. Wrong arguments print the help and return 2.
 */
using Lumo.Listener;

const string Help = """
    Lets a made-up player play the game, and writes what is heard.

    FILE.wav [LEVELS] [FROM] [SEED]
        Plays 15 levels, or as many as you say, from the very first start on, or as a player who has come to level FROM.
        Prints what is played and when, how loud it is as a whole (LUFS), its highest peak, and every stretch of more than a
        second without a song or a phrase.
    """;

int levels = 15, from = 1;
var seed = 1ul;
// Each number is parsed only if it was given; otherwise its default stays.
if (args is [] or ["--help" or "-h"] || args.Length > 4 || args.Length > 1 && !int.TryParse(args[1], out levels)
    || args.Length > 2 && !(int.TryParse(args[2], out from) && from > 0) || args.Length > 3 && !ulong.TryParse(args[3], out seed))
{
    Console.Error.WriteLine(Help);
    return 2;
}

using var session = new Session(from, seed);
// Declared after the session, the recording is disposed first and can still let go of the world's
// event.
using var recording = new Recording(session.World, args[0]);
// Both handlers must be in place before Play, which runs the whole session.
session.World.Voices.Started += voice => Console.WriteLine($"{Clock(recording.Seconds)}  {session.Place,-20} {voice.Sound.Name}{(voice.Pitch == 1 ? "" : $" x {voice.Pitch:0.00}")}{(voice.Volume == 1 ? "" : $" at {voice.Volume:0.00}")}");
recording.WasQuiet += (from, to) => Console.WriteLine($"{Clock(to)}  {session.Place,-20} no music since {Clock(from)}");
session.Play(levels);
Console.WriteLine($"{Clock(recording.Seconds)} of sound, {recording.Loudness.Whole:0.0} LUFS, highest peak {recording.Loudness.Peak:0.0} dBFS");
return 0;

static string Clock(double seconds) => $"{(int)seconds / 60}:{seconds % 60:00.00}";
