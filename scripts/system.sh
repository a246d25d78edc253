# What the machine must have for playing and testing. Sourced by ./play and ./test.

need_dotnet() {
    command -v dotnet >/dev/null && dotnet --list-sdks | grep '^10\.' >/dev/null && return
    echo "Skirmora needs the .NET 10 SDK: https://dotnet.microsoft.com/download"
    exit 1
}

# install PACKAGE...: with apt, as root or through sudo; elsewhere it says what is missing.
install() {
    local as_root=()
    [ "$(id -u)" = 0 ] || as_root=(sudo)
    if ! command -v apt-get >/dev/null || { [ "$(id -u)" != 0 ] && ! command -v sudo >/dev/null; }; then
        echo "Please install what these Debian packages hold: $*"
        return 1
    fi
    echo "Installing $* ..."
    "${as_root[@]}" apt-get update -qq >/dev/null
    "${as_root[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null 2>&1 \
        || { echo "apt could not install: $*"; return 1; }
}

# ldconfig is not on the path of ordinary users. grep reads to the end, or ldconfig would fail.
has_library() { PATH="$PATH:/usr/sbin:/sbin" ldconfig -p | grep "$1" >/dev/null; }

need_opengl() {
    [ "$(uname)" = Linux ] || return 0
    has_library 'libGL\.so\.1' || install libgl1 libgl1-mesa-dri
}

# A virtual screen for machines without a real one. Its pictures are drawn by the processor.
need_screen() {
    [ "$(uname)" = Linux ] || return 0
    need_opengl
    compgen -G '/usr/lib*/dri/swrast_dri.so' >/dev/null || compgen -G '/usr/lib*/*/dri/swrast_dri.so' >/dev/null || install libgl1-mesa-dri
    command -v Xvfb >/dev/null && command -v xauth >/dev/null || install xvfb xauth
}

# What moves the pointer and strikes the keys of a virtual screen, and changes their layout.
need_devices() {
    [ "$(uname)" = Linux ] || return 0
    has_library 'libXtst\.so\.6' || install libxtst6
    command -v setxkbmap >/dev/null || install x11-xkb-utils
}

# on_screen COMMAND...: runs it on a virtual screen of its own, where there is Xvfb. Without -noreset that starts anew whenever its last
# client leaves, and turns away who comes in that moment.
on_screen() {
    if command -v xvfb-run >/dev/null; then
        xvfb-run -a -s "-screen 0 3840x2160x24 -noreset +extension GLX" "$@"
    else
        "$@"
    fi
}
