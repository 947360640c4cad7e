# Shared by ./run and ./test: what the game needs from a Debian or Ubuntu system, and how to get it.

# The libraries that the game's own ones look for when it starts. A machine with a desktop has most of them.
GAME_PACKAGES=(
  libgl1 libegl1 libgl1-mesa-dri                                             # OpenGL
  libx11-6 libxext6 libxcursor1 libxfixes3 libxi6 libxrandr2 libxss1         # a window under X11
  libwayland-client0 libwayland-cursor0 libwayland-egl1 libdecor-0-0         # or under Wayland
  libxkbcommon0 libpulse0 libasound2                                         # keyboard, sound
  libfontconfig1 fonts-noto-cjk                                              # Chinese and Japanese
)

# The tests play in a real window on a virtual screen, with real keys of several layouts.
TEST_PACKAGES=(xvfb xdotool x11-xkb-utils x11-utils)

export DOTNET_NOLOGO=1   # its greeting would hide our own lines

need_sdk() {
  command -v dotnet >/dev/null || { echo "The .NET SDK 10 is missing: https://dotnet.microsoft.com/download" >&2; exit 1; }
}

# Names what is missing and installs it, as root or through sudo. Other systems are left alone. What cannot be had stops
# nobody: perhaps only a font is missing, and a library that is really needed is named when the game looks for it.
need_packages() {
  command -v dpkg-query >/dev/null && command -v apt-get >/dev/null || return 0
  local missing=() names=() p as=""
  for p in "$@"; do
    # Newer releases carry some libraries under a name with "t64". dpkg-query complains of the name that it does not know.
    [[ $(dpkg-query -W -f='${Status}\n' "$p" "${p}t64" 2>/dev/null) == *"ok installed"* ]] || missing+=("$p")
  done
  [ ${#missing[@]} -eq 0 ] && return 0
  echo "Installing system packages: ${missing[*]}"
  if [ "$(id -u)" != 0 ]; then
    command -v sudo >/dev/null || { echo "There is no sudo. Please install them as root." >&2; return 0; }
    as=sudo
  fi
  $as apt-get update -qq || true
  for p in "${missing[@]}"; do
    if apt-cache show "${p}t64" >/dev/null 2>&1; then names+=("${p}t64"); else names+=("$p"); fi
  done
  $as env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${names[@]}" >/dev/null ||
    echo "They could not be installed. It goes on without them." >&2
}

# Without a display the game gets a virtual screen.
with_display() {
  if [ "$(uname)" = Linux ] && [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ] && [[ ! " $* " =~ " --"(offscreen|help)" " ]]; then
    need_packages xvfb xauth
    command -v xvfb-run >/dev/null || { echo "There is no display here, and no xvfb-run for a virtual one." >&2; exit 1; }
    echo "No display here: the game plays on a virtual screen that nobody sees."
    export SDL_VIDEO_DRIVER=x11   # or it asks for Wayland first, and is told off
    exec xvfb-run -a -s "-screen 0 1280x720x24" "$@"
  fi
  exec "$@"
}
