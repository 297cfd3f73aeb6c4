namespace Lumo.Engine;

public enum TouchPhase { Began, Moved, Stationary, Ended, Cancelled }

/// <summary>The player's finger, or the mouse with its button down.</summary>
/// <param name="Phase">What happened to it since the last frame.</param>
/// <param name="Position">In pixels of the screen from its lower left corner.</param>
public readonly record struct Touch(TouchPhase Phase, Vector2 Position);

/// <summary>
/// Keys that the game, a list or a text field reads. Letters come as text, and so does what the player pastes. The last
/// three stand for what the system's own keys ask for.
/// </summary>
public enum Key { Escape, Enter, Backspace, Delete, Left, Right, Up, Down, PageUp, PageDown, Home, End, SelectAll, Copy, Cut }
