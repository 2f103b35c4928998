#include "server/quests/StoryGifts.h"

#include "protocol/Limits.h"
#include "protocol/Social.h"
#include "protocol/enums/Clans.h"
#include "server/Table.h"
#include "server/growth/Guardians.h"
#include "server/growth/Pieces.h"
#include "server/social/Chat.h"

namespace Server {

// Announces a guardian that somebody got from the story. For drawn guardians, the client asks for the announcement
// itself.
static void TellOfGuardian(const GameServer& server, const Session& session, int guardian) {
    SP_Chat_System news;
    news.iSystemType = static_cast<int>(enum_SystemMsgType::SinsuGacha);
    news.uIndex = guardian;
    TellOfLuck(server, session, news);
}

void GiveForStory(GameServer& server, Session& session, int quest, StoryGift when) {
    for (const Table::Row& gift : server.world.OwnTable("storygifts").Rows()) {
        if (gift.Int("quest") != quest || gift.Int("end") != static_cast<int>(when)) continue;
        const PieceKind kind = KindDrawnAs(GachaType{gift.Int("kind")});
        const int piece = gift.Int("piece");
        if (when == StoryGift::AtOnce)
            TakeDrawn(server, session, kind, piece); // pieces of a high grade can be drawn again, as a talk explains
        else
            GivePiece(server, session, kind, piece);
        if (kind == PieceKind::Guardians && GradeOfSpirit(server, SpiritKind::Guardian, piece) >= Limits::GreatGrade)
            TellOfGuardian(server, session, piece);
    }
}

} // namespace Server
