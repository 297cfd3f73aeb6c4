#!/usr/bin/env bash
# Installs the system packages that the game needs, and those named after it, where they are missing. Run by ./play and ./test.
set -euo pipefail

# elsewhere than on Debian and its relatives, the system has to bring all this
if ! command -v dpkg-query >/dev/null; then
    [[ $(uname) != Linux || -n $(fc-list Quicksand 2>/dev/null) ]] ||
        echo "This system's packages have other names, so please install these yourself: the fonts Quicksand and Noto Sans CJK, and fontconfig, OpenGL, X11, ALSA; for tests and tours also Xvfb." >&2
    exit 0
fi

is_installed() { [[ $(dpkg-query -W -f='${db:Status-Status}' "$1" 2>/dev/null) == installed ]]; }

missing=()
for package in fonts-quicksand fonts-noto-cjk libfontconfig1 libgl1 libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2 libasound2 "$@"; do
    # newer systems have renamed some libraries
    is_installed "$package" || is_installed "${package}t64" || missing+=("$package")
done
((${#missing[@]})) || exit 0
# gives the emoji of other players their colours; the game gets by without, so it is never waited for alone
missing+=(fonts-noto-color-emoji)

# apt doesn't take every renamed library by its old name
names() { for package in "${missing[@]}"; do apt-cache show "${package}t64" &>/dev/null && package+=t64; echo "$package"; done; }

if ((EUID == 0)); then
    as_root=()
elif sudo -n true 2>/dev/null; then
    as_root=(sudo)
else
    echo "Some system packages are missing. Type this, then try again: sudo apt-get install" $(names) >&2
    exit 1
fi
echo "Installing system packages: ${missing[*]}"
log=$("${as_root[@]}" apt-get update -qq 2>&1 &&
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends $(names) 2>&1) || {
    echo "$log" >&2
    exit 1
}
