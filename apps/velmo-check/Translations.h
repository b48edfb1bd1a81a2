#pragma once
#include "base/Base.h"

// The language files beside the English texts that they say in other words. Each of their lines tells which English
// text it was made of ("of", the beginning of its digest), so that a later change of that text is noticed.
struct Translations {
    // Lines that can't work: values that the English text hasn't.
    static List<std::string> Mistakes();
    // Reasons of the server and the rules that no text says.
    static List<std::string> WordlessRefusals();
    // What is still to be translated, or again. Players see English instead, or the older words.
    static List<std::string> Missing();
    // Notes that a language says all that English says today.
    static void Confirm(const std::string& language);
};
