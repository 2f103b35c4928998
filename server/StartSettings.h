// How the client of a new character is set, until its player chooses for himself.
#pragma once

#include "engine/Containers.h"

namespace Server {

const List<uint32_t>& StartSettings(); // the client's settings words

} // namespace Server
