// Points for meditation, which come with awakenings and with time.
#pragma once

namespace Server {

class Session;

void GiveMeditation(Session& session, int points);

} // namespace Server
