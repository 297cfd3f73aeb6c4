using System.Runtime.CompilerServices;

namespace Lumo.Game.Tests.Core.Net;

/// <summary>Tests that compute keep all threads of the pool busy. Answers must not have to wait for one of them.</summary>
internal static class NetThreads
{
    [ModuleInitializer]
    internal static void Add() => ThreadPool.SetMinThreads(8 * Environment.ProcessorCount, 8 * Environment.ProcessorCount);
}
