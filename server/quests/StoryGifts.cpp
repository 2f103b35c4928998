#include "server/quests/StoryGifts.h"

#include "server/Table.h"
#include "server/growth/Pieces.h"

namespace Server {

void GiveForStory(GameServer& server, Session& session, int quest) {
    for (const Table::Row& gift : server.world.OwnTable("storygifts").Rows())
        if (gift.Int("quest") == quest) KeepPiece(server, session, GachaType{gift.Int("kind")}, gift.Int("piece"));
}

} // namespace Server
