# What the machine must have for building, playing and testing. Sourced by the commands beside it.

# The Debian packages that could not be installed.
missing=''

need_dotnet() {
    local sdks
    if ! command -v dotnet >/dev/null || ! sdks=$(dotnet --list-sdks | grep '^10\.'); then
        echo "Skirmora needs the .NET 10 SDK: https://dotnet.microsoft.com/download"
        exit 1
    fi
    # Each line ends with its folder, "[/usr/share/dotnet/sdk]". The game's starter finds .NET there, even if only the path leads to it.
    sdks=${sdks#*\[}
    export DOTNET_ROOT=${sdks%%?sdk]*}
}

# install PACKAGE...: with apt, as root or through sudo; elsewhere it says what is missing.
install() {
    [[ "$missing " != *" $* "* ]] || return 1 # was tried, and said
    if ! command -v apt-get >/dev/null || { [ "$(id -u)" != 0 ] && ! command -v sudo >/dev/null; }; then
        echo "Please install what these Debian packages hold: $*"
    else
        echo "Installing $* ..."
        run_apt update || true
        run_apt install -y --no-install-recommends "$@" && return
        echo "apt could not install: $*"
    fi
    missing+=" $*"
    return 1
}

# run_apt COMMAND...: waits for up to five minutes while another program holds apt, as automatic updates do.
run_apt() {
    local as_root=() said waited
    [ "$(id -u)" = 0 ] || as_root=(sudo)
    for ((waited = 0; ; waited += 3)); do
        said=$("${as_root[@]}" env LC_ALL=C DEBIAN_FRONTEND=noninteractive apt-get -qq "$@" 2>&1 >/dev/null) && return
        [[ $said = *"Could not get lock"* ]] && [ $waited -lt 300 ] || break
        [ $waited != 0 ] || echo "Another program is using apt. Waiting for it ..."
        sleep 3
    done
    echo "$said"
    return 1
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
    if need_opengl && ! compgen -G '/usr/lib*/dri/swrast_dri.so' >/dev/null && ! compgen -G '/usr/lib*/*/dri/swrast_dri.so' >/dev/null; then
        install libgl1-mesa-dri
    fi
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
