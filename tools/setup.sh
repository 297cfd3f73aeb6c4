# Installs the system packages that the game needs, and those named after it, where they are missing. Run by ./play and ./test.
set -euo pipefail

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing: install it from your system's packages or from Microsoft, then try again." >&2
    exit 1
fi

if command -v dpkg-query >/dev/null; then
    missing=()
    for package in fonts-quicksand fonts-noto-cjk libgl1 libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 libasound2 "$@"; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'install ok installed' || missing+=("$package")
    done
    if ((${#missing[@]})); then
        command="apt-get install -y --no-install-recommends ${missing[*]}"
        if ((EUID == 0)); then
            echo "Installing system packages: ${missing[*]}"
            apt-get update -qq && DEBIAN_FRONTEND=noninteractive $command -qq >/dev/null
        elif sudo -n true 2>/dev/null; then
            echo "Installing system packages: ${missing[*]}"
            sudo apt-get update -qq && sudo DEBIAN_FRONTEND=noninteractive $command -qq >/dev/null
        else
            echo "Some system packages are missing. Type this, then try again: sudo $command" >&2
            exit 1
        fi
    fi
fi
