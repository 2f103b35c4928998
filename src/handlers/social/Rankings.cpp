// Rankings of players.
#include "handlers/social/SocialPackets.h"

#include "game/state/OwnState.h"
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "protocol/ClassKinds.h"
#include "protocol/Dungeons.h"
#include "protocol/Events.h"
#include "requests/ServerRankings.h"
#include "ui/dungeons/UICon_Confirm_DPSDungeonRankingList.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonRanking.h"

template <typename Window>
static void Show(enum_UICon kind, const SP_RANKING& packet) {
    if (const auto window = UIManager::instance->Find<Window>(kind)) window->SetRanking(packet);
}

void SocialPackets::ReceiveRanking(const SP_RANKING& packet) {
    const enum_RankingType type{packet._iType};
    if (std::ranges::count(classKinds, type, &ClassKind::DamageRanking) > 0)
        return Show<UICon_Confirm_DPSDungeonRankingList>(enum_UICon::UICon_Confirm_DPSDungeonRankList, packet);
    if (type == enum_RankingType::WaveDungeon)
        return Show<UICon_Confirm_WaveDungeonRanking>(enum_UICon::UICon_Confirm_WaveDungeonRanking, packet);
    OwnState<ServerRankings>().SetRanking(packet); // UICon_Ranking and the older window have the others
}

void SocialPackets::ReceiveCoopFieldBossRank(const SP_COOP_BOSS_RANK_LIST& packet) {
    const auto ranks = std::make_shared<List<stCoopBossRank>>();
    for (const stCoopBossRank& rank : packet._stRankLIst) {
        if (rank._ui64Damage == 0) break;
        ranks->Add(rank);
    }
    Game().stCoopRankingInfos = ranks;
    Game().myCoopRankingInfo = std::make_shared<stCoopBossRank>(packet._stMyRank);
    UIManager::instance->UIOpen(enum_UICon::UICon_Control_Coop_FieldBoss);
}

static const Receives<&SocialPackets::ReceiveRanking, &SocialPackets::ReceiveCoopFieldBossRank> rankingsMessages;
