// Points for meditation: awakenings bring them, and time.
#pragma once

namespace Server {

class Session;

void GiveMeditation(Session& session, int points);

} // namespace Server
