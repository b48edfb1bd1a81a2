#!/usr/bin/env bash
# Installs what the project needs on a Debian machine; sourced by ./play and ./test.
packages=(
  g++ cmake ninja-build ccache lld pkg-config git nodejs npm ca-certificates
  libsdl2-dev libglm-dev libfreetype-dev libharfbuzz-dev libfribidi-dev libpng-dev libjpeg62-turbo-dev zlib1g-dev
  libcurl4-openssl-dev libboost-dev libsqlite3-dev libssl-dev libsecp256k1-dev
  libgtest-dev libgmock-dev libbenchmark-dev nlohmann-json3-dev
  libgles-dev libegl1 libgles2 libgl1-mesa-dri libegl-mesa0
  fonts-noto-core fonts-noto-cjk
)

say() { printf '%s\n' "$*" >&2; }

installed() { [ "$(dpkg-query -W -f='${db:Status-Status}' "$1" 2>/dev/null)" = installed ]; }

install_packages() {
  local missing=() package root=()
  for package in "$@"; do
    installed "$package" && continue
    # These may come from elsewhere than Debian.
    case "$package" in nodejs) command -v node >/dev/null && continue ;; npm) command -v npm >/dev/null && continue ;; esac
    missing+=("$package")
  done
  [ ${#missing[@]} -eq 0 ] && return 0
  if [ "$(id -u)" -ne 0 ]; then
    if sudo -n true 2>/dev/null; then
      root=(sudo)
    else
      say "These packages are missing. Install them with:"
      say "  sudo apt-get install ${missing[*]}"
      exit 1
    fi
  fi
  say "installing ${missing[*]}"
  "${root[@]}" apt-get update -qq >&2
  if ! "${root[@]}" env DEBIAN_FRONTEND=noninteractive \
    apt-get install -y -qq --no-install-recommends "${missing[@]}" >&2; then
    say "The packages couldn't be installed."
    exit 1
  fi
}

# install_node_packages [folder]
install_node_packages() {
  local folder=${1:-.} try
  [ "$folder/node_modules/.ready" -nt "$folder/package-lock.json" ] && return 0
  say "installing packages from npm"
  for try in 1 2 3; do
    npm ci --prefix "$folder" --no-audit --no-fund --loglevel=error --ignore-scripts >&2 &&
      touch "$folder/node_modules/.ready" && return 0
  done
  say "The npm packages couldn't be installed."
  exit 1
}

# build FOLDER [cmake options] -- targets
build() {
  local folder=$1 options=() log
  shift
  while [ "$1" != -- ]; do
    options+=("$1")
    shift
  done
  shift
  if ! log=$(cmake -G Ninja -B "$folder" "${options[@]}" . 2>&1); then
    say "$log"
    exit 1
  fi
  ninja -C "$folder" "$@" >&2 || exit 1
}
