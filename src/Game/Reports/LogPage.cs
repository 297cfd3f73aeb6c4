namespace Lumo.Game.Reports;

/// <summary>Where the player pays. The numbers stand in the publisher's logs.</summary>
public enum LogPage { None, Shop, BundleShop, BuyCoins, NoMoney, OutOfLives, BuyResources, Ego }
