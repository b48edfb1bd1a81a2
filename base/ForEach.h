#pragma once

// FOR_EACH(macro, a, b, c) gives macro(a) macro(b) macro(c), for up to about 340 names. The compiler reads everything
// once more for each turn of the circle, so eight names are taken in a turn.
#define FOR_EACH(macro, ...) __VA_OPT__(FOR_EACH_36(FOR_EACH_6(FOR_EACH_A(macro, __VA_ARGS__))))
#define FOR_EACH_36(...) FOR_EACH_6(FOR_EACH_6(FOR_EACH_6(FOR_EACH_6(FOR_EACH_6(FOR_EACH_6(__VA_ARGS__))))))
#define FOR_EACH_6(...) FOR_EACH_1(FOR_EACH_1(FOR_EACH_1(FOR_EACH_1(FOR_EACH_1(FOR_EACH_1(__VA_ARGS__))))))
#define FOR_EACH_1(...) __VA_ARGS__
#define FOR_EACH_A(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_B(macro, __VA_ARGS__))
#define FOR_EACH_B(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_C(macro, __VA_ARGS__))
#define FOR_EACH_C(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_D(macro, __VA_ARGS__))
#define FOR_EACH_D(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_E(macro, __VA_ARGS__))
#define FOR_EACH_E(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_F(macro, __VA_ARGS__))
#define FOR_EACH_F(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_G(macro, __VA_ARGS__))
#define FOR_EACH_G(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_H(macro, __VA_ARGS__))
#define FOR_EACH_H(macro, item, ...) macro(item) __VA_OPT__(FOR_EACH_AGAIN FOR_EACH_PARENS(macro, __VA_ARGS__))
#define FOR_EACH_AGAIN() FOR_EACH_A
#define FOR_EACH_PARENS ()

#define JOIN_NAMES(a, b) JOIN_NAMES_NOW(a, b)
#define JOIN_NAMES_NOW(a, b) a##b
