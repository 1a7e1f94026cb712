/*
 * Defines login options as bit flags that can be combined.
 */
namespace Network;

[Flags]
public enum LoginFlags
{
    None = 0,
    SkipTutorial = 1,
}
