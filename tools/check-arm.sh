#!/usr/bin/env bash
# Fights the recorded battles with a build for 64-bit Arm, the processor of the phones, under an emulator.
set -euo pipefail
cd "$(dirname "$0")/.."
. tools/setup.sh
install_packages ccache g++-aarch64-linux-gnu qemu-user

folder=build-arm
export folder options='-std=c++20 -O2 -ffp-contract=off -fwrapv -Wno-psabi -Wno-invalid-offsetof -fpch-preprocess -I.'
export CCACHE_SLOPPINESS=pch_defines,time_macros
mkdir -p "$folder"
compile() {
  local object=$folder/${1//\//-}.o
  # shellcheck disable=SC2086
  ccache aarch64-linux-gnu-g++ $options -include "$folder/Base.h" -c "$1" -o "$object"
}
export -f compile
echo '#include "base/Base.h"' >"$folder/Base.h"
# shellcheck disable=SC2086
ccache aarch64-linux-gnu-g++ $options -x c++-header "$folder/Base.h" -o "$folder/Base.h.gch"
# Digests need a library that battles do without.
find base game/combat/sim apps/velmo-battle -name '*.cpp' ! -name '*_test.cpp' ! -name '*_fuzz.cpp' ! -name '*_bench.cpp' \
  ! -name Digest.cpp -print0 | xargs -0 -P "$(nproc)" -I{} bash -c 'compile {}'
aarch64-linux-gnu-g++ -static "$folder"/*.o -o "$folder/velmo-battle"
exec qemu-aarch64 "$folder/velmo-battle" recorded "$@"
