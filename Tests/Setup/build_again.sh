#!/usr/bin/env bash
# build_again.sh SETUP_BUILD COMPILER: Setup/build goes on building a small project when the system's headers
# or libraries change, and when the project's folder is moved.
set -euo pipefail
compiler=$2
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
cd "$folder"
mkdir -p app/Setup system
cp "$1" app/Setup/build

cat >app/CMakeLists.txt <<END
cmake_minimum_required(VERSION 3.25)
project(Small LANGUAGES CXX)
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_EXTENSIONS OFF)
add_compile_options("SHELL:-Xclang -fno-pch-timestamp")
add_executable(DoodleSheets Small.cpp)
target_precompile_headers(DoodleSheets PRIVATE $folder/system/header.h)
target_link_libraries(DoodleSheets PRIVATE $folder/system/liblibrary.so)
set_target_properties(DoodleSheets PROPERTIES RUNTIME_OUTPUT_DIRECTORY App)
END
cat >app/Small.cpp <<END
#include <cstdio>
int Library();
int main() { std::printf("%d %d", Header(), Library()); }
END

# Packages bring files with old dates.
install_header() {
  echo "inline int Header() { return $1; }" >system/header.h
  touch -d 2020-01-01 system/header.h
}
install_library() {
  rm -f system/*.so*
  echo "int Library() { return $1; }" |
    "$compiler" -x c++ - -shared -fPIC "-Wl,-soname,liblibrary.so.$1" -o "system/liblibrary.so.$1"
  touch -d 2020-01-01 "system/liblibrary.so.$1"
  ln -s "liblibrary.so.$1" system/liblibrary.so
}
expect() {
  "$1/Setup/build" app DoodleSheets >said || { cat said; exit 1; }
  local got
  got=$("$1/build/app/App/DoodleSheets")
  [ "$got" = "$2" ] || { echo "$1 says $got, not $2"; exit 1; }
}

install_header 9
install_library 9
expect app "9 9"
expect app "9 9"
grep -q "no work to do" said || { echo "what didn't change was built again:"; cat said; exit 1; }
install_header 10
expect app "10 9"
install_library 10
expect app "10 10"
mv app "another place"
expect "another place" "10 10"
