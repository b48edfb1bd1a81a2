#!/usr/bin/env bash
# Builds the libraries that a phone lacks, from the sources of Debian's own packages:
#     tools/phone/libraries.sh NDK FOLDER
# What is ready in the folder stays.
set -euo pipefail
cd "$(dirname "$0")/../.."
. tools/setup.sh
ndk=$(realpath "$1")
mkdir -p "$2/src" "$2/lib/pkgconfig" "$2/include"
folder=$(realpath "$2")
tools=$ndk/toolchains/llvm/prebuilt/linux-x86_64/bin
export CC=$tools/aarch64-linux-android28-clang AR=$tools/llvm-ar RANLIB=$tools/llvm-ranlib CFLAGS='-O2 -fPIC'
export LDFLAGS=-Wl,-z,max-page-size=16384  # newer phones have larger pages
export PKG_CONFIG_LIBDIR=$folder/lib/pkgconfig
# SDL 2.26.5, the desktop's: the part in Java is missing in Debian's source package.
sdl_commit=ac13ca9ab691e13e8eebe9684740ddcb0d716203

# Debian's source packages, from where this machine's packages come from.
fetch_sources() {
  local apt=$folder/apt
  mkdir -p "$apt/lists/partial" "$apt/cache/archives/partial"
  apt-get indextargets --format '$(URI)' 'Created-By: Packages' |
    sed -nE 's|(.*)/dists/(.*)/([^/]*)/binary-[^/]*/Packages$|deb-src \1 \2 \3|p' | sort -u >"$apt/sources.list"
  local options=(-qq -o "Dir::Etc::SourceList=$apt/sources.list" -o Dir::Etc::SourceParts=/dev/null
    -o "Dir::State::Lists=$apt/lists" -o "Dir::Cache=$apt/cache")
  apt-get "${options[@]}" update
  (cd "$folder/src" && apt-get "${options[@]}" source "$@") >"$apt/log" 2>&1 || { tail "$apt/log" >&2 && exit 1; }
}

fetch_java() {
  rm -rf "$folder/java"
  git init -q "$folder/java"
  git -C "$folder/java" remote add origin https://github.com/libsdl-org/SDL
  git -C "$folder/java" fetch -q --depth 1 --filter=blob:none origin "$sdl_commit"
  git -C "$folder/java" checkout -q FETCH_HEAD -- android-project/app/src/main/java
}

# once NAME COMMAND…: runs it in the library's source folder, unless that was done.
once() {
  local name=$1 source
  shift
  [ -e "$folder/$name.done" ] && return
  say "building $name for the phone"
  source=$(find "$folder/src" -maxdepth 1 -type d -name "$name*" | head -n 1)
  set +e
  (set -e && cd "$source" && "$@") >"$folder/$name.log" 2>&1
  local status=$?
  set -e
  if [ $status -ne 0 ]; then
    tail -n 30 "$folder/$name.log" >&2
    say "$name couldn't be built, see $folder/$name.log"
    exit 1
  fi
  touch "$folder/$name.done"
}

with_cmake() {
  cmake -G Ninja -S . -B phone -DCMAKE_TOOLCHAIN_FILE="$ndk/build/cmake/android.toolchain.cmake" \
    -DANDROID_ABI=arm64-v8a -DANDROID_PLATFORM=android-28 -DCMAKE_BUILD_TYPE=Release -DBUILD_SHARED_LIBS=OFF \
    -DCMAKE_FIND_ROOT_PATH="$folder" -DCMAKE_INSTALL_PREFIX="$folder" -DCMAKE_INSTALL_LIBDIR=lib "$@"
  ninja -C phone install
}

with_configure() {
  ./configure --host=aarch64-linux-android --prefix="$folder" --disable-shared --enable-static "$@"
  make -j"$(nproc)"
  make install
}

openssl() {
  ./Configure linux-aarch64 no-shared no-tests no-engine no-dso no-legacy no-ktls --prefix="$folder" --libdir=lib
  make -j"$(nproc)" build_libs
  make install_dev
}

# describe NAME VERSION FLAGS: what pkg-config says of a library.
describe() { printf 'Name: %s\nDescription: %s\nVersion: %s\nLibs: -L%s/lib %s\nCflags: -I%s/include\n' \
  "$1" "$1" "$2" "$folder" "$3" "$folder" >"$folder/lib/pkgconfig/$1.pc"; }

# archive NAME OPTIONS… SOURCES…: for what is only a few files.
archive() {
  local name=$1
  shift
  mkdir -p phone
  (cd phone && $CC $CFLAGS -c "$@")
  $AR rcs "$folder/lib/lib$name.a" phone/*.o
}

secp256k1() {
  archive secp256k1 -I.. -I../src -DECMULT_WINDOW_SIZE=15 -DECMULT_GEN_PREC_BITS=4 -DENABLE_MODULE_RECOVERY \
    ../src/secp256k1.c ../src/precomputed_ecmult.c ../src/precomputed_ecmult_gen.c
  cp include/*.h "$folder/include"
  describe libsecp256k1 0.2.0 -lsecp256k1
}

sqlite() {
  env -u CC -u CFLAGS ./configure --disable-tcl
  make sqlite3.c
  archive sqlite3 -DSQLITE_THREADSAFE=1 ../sqlite3.c
  cp sqlite3.h "$folder/include"
  describe sqlite3 3 -lsqlite3
}

if [ ! -e "$folder/sources.done" ]; then
  install_packages dpkg-dev git make perl tcl
  fetch_sources freetype harfbuzz fribidi libpng1.6 libjpeg-turbo curl openssl libsecp256k1 sqlite3 libsdl2
  fetch_java
  touch "$folder/sources.done"
fi
describe zlib 1.2 -lz
describe glesv2 3 -lGLESv3
# Headers alone are the same for every processor.
ln -sfn /usr/include/boost "$folder/include/boost"
ln -sfn /usr/include/glm "$folder/include/glm"

once libpng with_cmake -DPNG_SHARED=OFF -DPNG_TESTS=OFF
once libjpeg with_cmake -DENABLE_SHARED=OFF -DWITH_TURBOJPEG=OFF -DCMAKE_INSTALL_LIBDIR="$folder/lib"
once freetype with_cmake -DFT_DISABLE_PNG=ON -DFT_DISABLE_BROTLI=ON -DFT_DISABLE_BZIP2=ON -DFT_DISABLE_HARFBUZZ=ON
once harfbuzz with_cmake -DHB_HAVE_FREETYPE=ON -DHB_BUILD_SUBSET=OFF
once fribidi with_configure --disable-deprecated
once openssl openssl
once curl with_cmake -DHTTP_ONLY=ON -DCURL_USE_OPENSSL=ON -DBUILD_CURL_EXE=OFF -DCURL_USE_LIBSSH2=OFF
once libsecp256k1 secp256k1
once sqlite3 sqlite
once libsdl2 with_cmake -DSDL_SHARED=ON -DSDL_STATIC=OFF -DSDL_TEST=OFF
