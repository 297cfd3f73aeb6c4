namespace Lumo.Game.Gameplay;

/// <summary>Explains a level, one step after the other. It may break off anywhere: its manager clears up.</summary>
public delegate IEnumerator<Wait> Tutorial(TutorialManager stage);
