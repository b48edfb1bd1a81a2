#pragma once
#include <string>

// Sets what a language asks for besides its words: how numbers are written, which forms its words have beside an amount
// ("{0|stone|stones}"), and a typeface where the interface's own lacks some of its letters.
void Speak(const std::string& code);

// In capitals of the language that is spoken: a Turkish "i" keeps its dot.
std::string Capitals(const std::string& words);

// "Level: 5" in the order in which the language is read, or "Level:" before a value that stands elsewhere.
std::string Named(const std::string& name, const std::string& value = "", const std::string& between = " ");

// "5 stones" out of two finished texts, in the order in which the language is read.
std::string Beside(const std::string& first, const std::string& second, const std::string& between = " ");
