namespace Lumo.Game.Gameplay;

/// <summary>From a cell to one of its neighbours.</summary>
public enum Direction { None, Up, Down, LeftUp, Left, LeftDown, RightUp, Right, RightDown }
