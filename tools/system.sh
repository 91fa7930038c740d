# Read by ./play, ./test and .ci/run: makes sure that the machine has what the game needs.

cd "$(dirname "${BASH_SOURCE[0]}")/.." || exit 1
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

fail() { echo "$*" >&2; exit 1; }

command -v dotnet >/dev/null || fail "Please install the .NET SDK 10 first: https://dotnet.microsoft.com/download"

# Those of these Debian packages that are not installed; none on other systems. A 32-bit one, as Steam brings it, is another package.
missing() {
    dpkg-query -W dpkg >/dev/null 2>&1 || return 0 # others may have the tool, but nothing that it has installed
    local package ours
    ours="installed ($(dpkg --print-architecture)|all)"
    for package; do
        grep -qxE "$ours" < <(dpkg-query -W -f '${db:Status-Status} ${Architecture}\n' "$package" 2>/dev/null) || printf '%s ' "$package"
    done
}

install_packages() {
    echo "Installing $* ..." >&2
    { apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends "$@"; } >/dev/null 2>&1
}

# What is missing is installed, or named when that takes another user's rights.
need() {
    set -- $(missing "$@")
    [ $# -gt 0 ] || return 0
    [ "$(id -u)" = 0 ] || fail "Please install what is missing: sudo apt-get install $*"
    install_packages "$@" || fail "Installing failed; try: apt-get install $*"
}

# Arabic, Chinese, Japanese, Korean, Thai and emoji. The game plays without them, and names a script that it has no font for.
want_fonts() {
    set -- $(missing fonts-dejavu-core fonts-wqy-microhei fonts-tlwg-loma-otf fonts-noto-color-emoji)
    [ $# -gt 0 ] && [ "$(id -u)" = 0 ] || return 0
    install_packages "$@" || echo "Going on without these fonts." >&2
}

# What a window needs where there is no screen, and what takes pictures of it.
need_virtual_screen() {
    need xvfb xauth xdotool imagemagick libgl1 libgl1-mesa-dri libx11-6 libxext6 libxcursor1 libxi6 libxfixes3 libxrandr2 libxss1
}

# For the chat's outside peers only. A Node from elsewhere will do.
need_node() {
    { command -v node && command -v npm; } >/dev/null || need nodejs npm
    command -v npm >/dev/null || fail "Please install Node.js with npm first."
}

# A screen that starts anew when its last window closes disturbs xvfb-run, which then ends with 5 in place of the program's own code.
on_virtual_screen() { SDL_AUDIO_DRIVER=dummy xvfb-run -a -s "-screen 0 1280x1440x24 -noreset" "$@"; }
