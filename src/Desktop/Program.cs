/*
 * Parses the arguments and runs the game; unknown ones give exit code 2.
 */
using Varrow.Desktop;

LaunchOptions options;
try { options = LaunchOptions.Parse(args); }
catch (ArgumentException e)
{
    Terminal.Complain(e.Message);
    return 2;
}
return GameProgram.Run(options);
