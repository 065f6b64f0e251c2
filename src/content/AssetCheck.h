// The files that the game reads only when it needs them: a mistake in one of them would show late.
#pragma once
#include <string>
#include <vector>

// One line for each mistake, with the file's name.
std::vector<std::string> CheckFiles();
// Words in tables that the game doesn't know count as something else.
std::vector<std::string> CheckWords();
// Letters that the font lacks are drawn as boxes.
std::vector<std::string> CheckLetters();
