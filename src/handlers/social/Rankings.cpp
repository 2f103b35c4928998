// Rankings of players.
#include "handlers/social/SocialPackets.h"

#include "game/state/OwnState.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "requests/ServerRankings.h"

// Stores the rankings that the server sends and, for a field boss fought together, opens the
// window that shows them.
void SocialPackets::ReceiveRanking(const SP_RANKING& packet) {
    OwnState<ServerRankings>().SetRanking(packet);
}

void SocialPackets::ReceiveCoopFieldBossRank(const SP_COOP_BOSS_RANK_LIST& packet) {
    const auto ranks = std::make_shared<List<stCoopBossRank>>();
    for (const stCoopBossRank& rank : packet._stRankLIst) {
        // The first entry without damage ends the list: damages of 900, 400, 0 and 0 give two
        // ranks.
        if (rank._ui64Damage == 0) break;
        ranks->Add(rank);
    }
    Game().stCoopRankingInfos = ranks;
    Game().myCoopRankingInfo = std::make_shared<stCoopBossRank>(packet._stMyRank);
    // Comes last, so that both records are set when the window opens.
    UIManager::instance->UIOpen(enum_UICon::UICon_Control_Coop_FieldBoss);
}

static const Receives<&SocialPackets::ReceiveRanking, &SocialPackets::ReceiveCoopFieldBossRank> rankingsMessages;
