#pragma once
#include "base/Base.h"

// Whether the tables of the game fit together: every id exists, every level can be reached and paid, every mission can
// be fought. A line for each mistake: file, id, what is wrong.
List<std::string> CheckPlan();
