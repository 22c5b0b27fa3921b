using Varrow.Desktop;

return GameProgram.Run(LaunchOptions.Parse(args));
