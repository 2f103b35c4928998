// The common hunt: what each character kills counts for himself, his server and his clan.
#pragma once

#include "server/Player.h"

namespace Server {

// For a monster that several players of one server have felled together, and that counts for each of them: their server
// and each clan among them get its points only once.
void CountTogether(const List<Player*>& hunters);

} // namespace Server
