# What the .NET SDK needs to work on a bare machine. Read by ./play and ./test.

# a later one will do too
if [[ ! $(dotnet --list-sdks 2>/dev/null) =~ (^|$'\n')[1-9][0-9]+\. ]]; then
    echo "The .NET 10 SDK is missing: install it from your system's packages or from Microsoft, then try again." >&2
    exit 1
fi
# it keeps its things at home, or here where that can't be written
[[ -z ${HOME:-} || -w $HOME ]] || export DOTNET_CLI_HOME="$root/artifacts/home"
# it would refuse to start where the system's library of languages is missing; nothing here needs that
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1
