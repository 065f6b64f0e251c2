// Reads what is left of a damaged profile.
#pragma once
#include <sqlite3.h>

#include <string>

// Copies every setting that can be read; false if there is none. `content` is the damaged file, `table`
// the command that once made its only table, `into` a sound profile, whose own settings stay.
bool CopyRemains(std::string content, const char* table, sqlite3* into);
