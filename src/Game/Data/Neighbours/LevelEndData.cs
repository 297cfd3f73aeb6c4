namespace Lumo.Game.Data;

/// <summary>How a try at a level went, for those who balance the levels.</summary>
/// <param name="Level">Its number, negative for a stage of the league.</param>
/// <param name="Name">Its name in the file.</param>
/// <param name="LevelMax">The level that the player has come to.</param>
/// <param name="Offers">Offers of more moves.</param>
/// <param name="Result">The stars, 0 for a loss, -1 for a player who gave up.</param>
/// <param name="Score">Points.</param>
/// <param name="MovesGiven">Moves at the start.</param>
/// <param name="MovesMade">Moves up to the end.</param>
/// <param name="Seconds">Since the first move.</param>
public sealed record LevelEndData(
    int Level, string Name, int LevelMax, int Offers, int Result, int Score, int MovesGiven, int MovesMade, int Seconds);
