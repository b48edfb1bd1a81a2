#pragma once
#include "base/Base.h"

// Films each hero's ability in a real battle, for the heroes' screen, into content/videos/.
int SaveFilms();
