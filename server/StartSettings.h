// How the client of a new character is set, until its player chooses for himself.
#pragma once

#include "engine/Containers.h"

namespace Server {

List<uint32_t> MakeStartSettings(); // the client's settings words

} // namespace Server
