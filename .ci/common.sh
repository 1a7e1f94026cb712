# What the commands share. Each of them sources this file from the top of the project.
set -euo pipefail
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 MSBUILDDISABLENODEREUSE=1

say() { printf '%s\n' "$*" >&2; }

# need_packages PACKAGE... installs the Debian packages that this machine misses.
need_packages() {
    local missing=() package
    command -v dpkg-query >/dev/null || return 0
    for package in "$@"; do
        dpkg-query -W -f='${db:Status-Abbrev}' "$package" 2>/dev/null | grep -q '^ii' || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return 0
    say "Installing what this machine misses: ${missing[*]}"
    local as_root=()
    [ "$(id -u)" -eq 0 ] || as_root=(sudo)
    "${as_root[@]}" apt-get update -qq >&2
    DEBIAN_FRONTEND=noninteractive "${as_root[@]}" apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2
}

need_dotnet() {
    command -v dotnet >/dev/null && return 0
    say "Torvane 2 needs the .NET 10 SDK: see https://dotnet.microsoft.com/download"
    exit 1
}

drawing=(libgl1 libgl1-mesa-dri libegl1)
window=(libxcursor1 libxi6 libxrandr2 libasound2)

# build_if_stale PROJECT PROGRAM builds when a source is newer than the last build of that program.
build_if_stale() {
    local project=$1 program=$2 stamp
    stamp="$(dirname "$program")/.built"
    if [ -f "$stamp" ] && [ -f "$program" ] &&
        [ -z "$(find engine logic client generators content tests/look tests/bench ./*.props \
            \( -name bin -o -name obj \) -prune -o -newer "$stamp" -print -quit)" ]; then
        return 0
    fi
    need_dotnet
    say "Building..."
    local started log
    started=$(mktemp) log=$(mktemp)
    if ! dotnet build "$project" -c Release -v quiet >"$log" 2>&1; then
        cat "$log" >&2
        exit 1
    fi
    mv "$started" "$stamp"
    rm -f "$log"
}
