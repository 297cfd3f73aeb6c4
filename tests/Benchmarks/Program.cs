using BenchmarkDotNet.Columns;
using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Loggers;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Lumo.Benchmarks;

// Runs all, or those that are named: dotnet run -c Release --project tests/Benchmarks -- --filter '*Data*'
var config = ManualConfig.CreateEmpty()
    .AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance))
    .AddColumnProvider(DefaultColumnProviders.Descriptor, DefaultColumnProviders.Statistics, DefaultColumnProviders.Metrics)
    .AddLogger(ConsoleLogger.Default)
    .WithArtifactsPath(AppContext.BaseDirectory);
BenchmarkSwitcher.FromAssembly(typeof(WorldBenchmarks).Assembly).Run(args.Length == 0 ? ["--filter", "*"] : args, config);
Console.WriteLine($"batches in a picture of 1,000 sprites: {new WorldBenchmarks().Batches}");
BusiestFrame.Print();
StartTime.Print();
