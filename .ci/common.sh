# What the commands share. Each of them sources this file from the top of the project.
set -euo pipefail
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 MSBUILDDISABLENODEREUSE=1

say() { printf '%s\n' "$*" >&2; }

# Whoever only asks for help gets it without a build.
for word; do
    case $word in -h | --help) [ -n "${help:-}" ] && cat "$help" && exit ;; esac
done

if ! command -v dotnet >/dev/null; then
    say "Torvane 2 needs the .NET 10 SDK: see https://dotnet.microsoft.com/download"
    exit 1
fi

# Debian packages, as patterns: some have a number or an ending in their names that changes from release to release.
runtime=(ca-certificates 'libicu[0-9]+' 'libssl3(t64)?')
drawing=(libgl1 libgl1-mesa-dri libegl1)
window=(libxcursor1 libxi6 libxrandr2 'libasound2(t64)?')

# need_packages PATTERN... installs the Debian packages that this machine misses, those of .NET among them.
need_packages() {
    local missing=() as_root=() pattern installed available i
    command -v dpkg-query >/dev/null || return 0
    installed=$(dpkg-query -W -f='${db:Status-Abbrev} ${Package}\n' | sed -n 's/^ii *//p')
    for pattern in "${runtime[@]}" "$@"; do
        grep -qxE "$pattern" <<<"$installed" || missing+=("$pattern")
    done
    [ ${#missing[@]} -eq 0 ] && return 0

    if [ "$(id -u)" -ne 0 ]; then
        if ! command -v sudo >/dev/null; then
            say "This machine misses Debian packages, and only its administrator can install them: ${missing[*]}"
            exit 1
        fi
        as_root=(sudo)
    fi
    say "Installing what this machine misses: ${missing[*]}"
    "${as_root[@]}" apt-get update -qq >/dev/null
    available=$(apt-cache pkgnames)
    for i in "${!missing[@]}"; do missing[i]=$(grep -xE "${missing[i]}" <<<"$available" | sort -V | tail -n 1); done
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# Chinese, Japanese and Korean letters, where no font has them and who plays may install some. The game starts without them, too.
want_letters() {
    [ "$(id -u)" -eq 0 ] || command -v sudo >/dev/null || return 0
    [ -z "$(find /usr/share/fonts /usr/local/share/fonts ~/.fonts ~/.local/share/fonts \( -iname '*CJK*' -o -iname '*wqy*' -o -iname '*SourceHan*' \) -print -quit 2>/dev/null)" ] || return 0
    # Whoever is without a network is not kept waiting at each start.
    local asked=${XDG_CACHE_HOME:-$HOME/.cache}/Torvane2/letters-asked
    [ ! -f "$asked" ] || return 0
    mkdir -p "$(dirname "$asked")" 2>/dev/null && touch "$asked" 2>/dev/null || true
    (need_packages fonts-noto-cjk) || say "Chinese, Japanese and Korean are shown without their letters."
}

find_sources() {
    find engine logic client generators content tests/look tests/bench tests/peer tests/life tests/*.cs ./*.props \( -name bin -o -name obj \) -prune -o -type f "$@" -print
}

# build_if_stale PROJECT PROGRAM [publish] builds when a source is newer than the last build of that program, came or went.
# A published program is compiled for this machine beforehand: a slower build, a quicker and smoother start.
build_if_stale() {
    local project=$1 program=$2 how=("${3:-build}") stamp names started log
    [ "${how[0]}" = build ] || how+=(-o "$(dirname "$program")")
    stamp="$(dirname "$program")/.built"
    names=$(find_sources | sort | cksum)
    if [ -f "$program" ] && [ -f "$stamp" ] && [ "$(<"$stamp")" = "$names" ] && [ -z "$(find_sources -newer "$stamp")" ]; then return 0; fi

    for folder in "$PWD" "${DOTNET_CLI_HOME:-${HOME:-the home folder}}"; do
        [ -w "$folder" ] && continue
        say "Torvane 2 must be built first, but nothing can be written to $folder."
        exit 1
    done
    say "Building..."
    started=$(mktemp) log=$(mktemp)
    printf '%s' "$names" >"$started"
    if ! dotnet "${how[@]}" "$project" -c Release -v quiet >"$log" 2>&1; then
        cat "$log" >&2
        exit 1
    fi
    mv "$started" "$stamp"
    rm -f "$log"
}
