// Operations of the quest windows that are not written yet; a written one takes the place of its entry here.

#include "engine/NotBuilt.h"
