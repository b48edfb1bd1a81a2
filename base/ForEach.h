#pragma once

// FOR_EACH(macro, a, b, c) gives macro(a) macro(b) macro(c), for up to about 340 names.
#define FOR_EACH_PARENS ()
#define FOR_EACH_1(...) FOR_EACH_2(FOR_EACH_2(FOR_EACH_2(FOR_EACH_2(__VA_ARGS__))))
#define FOR_EACH_2(...) FOR_EACH_3(FOR_EACH_3(FOR_EACH_3(FOR_EACH_3(__VA_ARGS__))))
#define FOR_EACH_3(...) FOR_EACH_4(FOR_EACH_4(FOR_EACH_4(FOR_EACH_4(__VA_ARGS__))))
#define FOR_EACH_4(...) FOR_EACH_5(FOR_EACH_5(FOR_EACH_5(FOR_EACH_5(__VA_ARGS__))))
#define FOR_EACH_5(...) __VA_ARGS__
#define FOR_EACH(macro, ...) __VA_OPT__(FOR_EACH_1(FOR_EACH_STEP(macro, __VA_ARGS__)))
#define FOR_EACH_STEP(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_NEXT FOR_EACH_PARENS(macro, __VA_ARGS__))
#define FOR_EACH_NEXT() FOR_EACH_STEP

#define JOIN_NAMES(a, b) JOIN_NAMES_NOW(a, b)
#define JOIN_NAMES_NOW(a, b) a##b
