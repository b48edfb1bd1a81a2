# The one place for compile settings. Every target of the project links velmo_settings.
set(CMAKE_CXX_STANDARD 20)
set(CMAKE_CXX_STANDARD_REQUIRED ON)
set(CMAKE_CXX_EXTENSIONS OFF)
set(CMAKE_EXPORT_COMPILE_COMMANDS ON)
if(NOT CMAKE_BUILD_TYPE)
  set(CMAKE_BUILD_TYPE Release)
endif()
# Optimisation is chosen per room (see CMakeLists.txt); assertions stay in.
set(CMAKE_CXX_FLAGS_RELEASE "")

# A plain pointer to nothing may be used by mistake as well: that fails like any other step, see base/Guard.h. Much of
# the standard library promises never to throw; such a failure passes through it all the same. The simulation has its
# own rules and does without.
set(checked "$<NOT:$<IN_LIST:$<TARGET_PROPERTY:NAME>,sim;sim_tests>>")

option(VELMO_SANITIZE "Build with the address and undefined-behaviour sanitizers" OFF)

add_library(velmo_settings INTERFACE)
target_include_directories(velmo_settings INTERFACE ${CMAKE_SOURCE_DIR})
# _REENTRANT comes with some libraries; everybody has it, or the game's rooms can't share their precompiled header.
target_compile_definitions(velmo_settings INTERFACE _REENTRANT)
if(NOT ANDROID)  # every NDK brings another compiler, with warnings of its own
  set(strict -Werror)
endif()
# Battles are computed bit for bit alike on every processor: no fused multiply-add,
# no fast-math, wrapping whole numbers.
target_compile_options(velmo_settings INTERFACE
  -ffp-contract=off -fwrapv -g1
  -Wall -Wextra ${strict} -Wno-unused-parameter -Wno-missing-field-initializers -Wno-invalid-offsetof
  -Wno-psabi)
if(CMAKE_CXX_COMPILER_ID STREQUAL "GNU")
  # -fpch-preprocess lets ccache serve the precompiled header across work trees.
  target_compile_options(velmo_settings INTERFACE -fpch-preprocess
    "$<${checked}:-fnon-call-exceptions;-fno-delete-null-pointer-checks;-fno-enforce-eh-specs>"
    -Wno-dangling-pointer -Wno-subobject-linkage -Wno-use-after-free -Wno-maybe-uninitialized -Wno-stringop-overflow -Wno-array-bounds -Wno-restrict)
endif()
if(CMAKE_CXX_COMPILER_ID MATCHES "Clang")
  # Phones have this standard library, so that is what Clang is tried with.
  add_compile_options(-stdlib=libc++)
  add_link_options(-stdlib=libc++)
  # Asking for an object's type is meant to look at the object; `class X;` for a struct only troubles Microsoft's linker.
  target_compile_options(velmo_settings INTERFACE -Wno-potentially-evaluated-expression -Wno-mismatched-tags)
  # Boost doesn't know what Clang has together with this standard library.
  target_compile_definitions(velmo_settings INTERFACE BOOST_ASIO_HAS_CO_AWAIT BOOST_ASIO_HAS_STD_COROUTINE
    BOOST_ASIO_HAS_STD_INVOKE_RESULT)
endif()
if(VELMO_SANITIZE)
  # "null" takes thread-local variables of other files for null; a real one still ends the program.
  target_compile_options(velmo_settings INTERFACE -fsanitize=address,undefined -fno-sanitize=signed-integer-overflow,vptr,null,null
    -fno-sanitize-recover=undefined -fno-omit-frame-pointer)
  target_link_options(velmo_settings INTERFACE -fsanitize=address,undefined)
endif()
find_program(VELMO_LLD ld.lld)
if(VELMO_LLD)
  target_link_options(velmo_settings INTERFACE -fuse-ld=lld)
endif()

find_program(VELMO_CCACHE ccache)
if(VELMO_CCACHE)
  set(CMAKE_CXX_COMPILER_LAUNCHER ${CMAKE_COMMAND} -E env
    CCACHE_BASEDIR=${CMAKE_SOURCE_DIR} CCACHE_NOHASHDIR=1
    CCACHE_PCH_EXTSUM=1 CCACHE_SLOPPINESS=pch_defines,time_macros
    ${CMAKE_SOURCE_DIR}/tools/compile)
endif()

# Boost's socket templates take longest of all to compile, and minutes with the undefined-behaviour sanitizer. They
# wait for the network anyway; the code around them keeps both. Their names alone are 70 MB of debug information, and
# without the precompiled header they are compiled again only when what they include changes.
function(compile_lightly)
  set(options -O1 -g0)
  if(VELMO_SANITIZE)
    list(APPEND options -fno-sanitize=undefined)
  endif()
  set_source_files_properties(${ARGN} PROPERTIES COMPILE_OPTIONS "${options}" SKIP_PRECOMPILE_HEADERS ON)
endfunction()
