using BenchmarkDotNet.Running;

// dotnet run -c Release --project tests/Benchmarks -- --filter '*Board*'
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args);
