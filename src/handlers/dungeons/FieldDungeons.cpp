// Areas where bosses appear in turn, the dungeon where all players fill a common gauge, and the lawless zone.
#include "handlers/dungeons/DungeonPackets.h"

#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/dungeons/UICon_AnarchyRanking.h"
#include "ui/dungeons/UICon_BossArea.h"

// --- Boss areas

static Ref<BossArea_BossMap> BossMap() {
    const auto window = Opened<UICon_BossArea>(enum_UICon::UICon_BossArea_Develop);
    return window ? window->_BossArea_BossMap : nullptr;
}

void DungeonPackets::ReceiveBossArea(const SP_BossArea& packet) {
    TextDataHolder::GetTextData_BossArea().BossArea_UserData(packet._i32Data1, packet._ui32Remaintime);
    if (const auto map = BossMap()) map->UISet_MyTiketState();
}

void DungeonPackets::ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& packet) {
    TextData_BossArea& areas = TextDataHolder::GetTextData_BossArea();
    const auto* boss = areas.BossArea_GroupBossData(packet.bossAreaInfo);
    areas.SetBossAreaInfo(packet.bossAreaInfo);
    if (const auto map = BossMap(); map && boss) map->UIUpdate_LocalBoss(boss->_i32GroupIndex, boss->_i32LocalIndex);
}

// --- The common gauge

static std::string WordsOf(int news) { // empty if there is no news
    const char* key = nullptr;
    if (news == SP_COOP_DUNGEON_SCORE::BossAppears) key = "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE";
    if (news == SP_COOP_DUNGEON_SCORE::BossIsDown) key = "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE_KILL";
    if (!key) return "";
    const std::string dungeon = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonMapName(
        Game().MyMapIndex, ToInt(Enum_DungeonType::Cooper));
    return GameMain::GetTranslationFile(key, "<DUNGEON_NAME>", dungeon);
}
void DungeonPackets::ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& packet) {
    if (const auto panel = PanelInDungeon()) {
        panel->CooperatePointUpdate(packet._i32MaxScore, packet._i32CurrentScore);
        panel->CooperateBossSummon(packet._i32MaxBossCount, packet._i32CurrentBossCount);
    }
    if (const std::string words = WordsOf(packet._i32Result); !words.empty())
        UIManager::instance->Confirm_BossAppearMsg(words);
}

// --- The lawless zone

void DungeonPackets::ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& packet) {
    if (const auto panel = PanelInDungeon()) panel->ShowAnarchyScore(packet._i3Score, packet._i32Rank);
}

void DungeonPackets::ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& packet) {
    auto& ranking = Game().dic_AnarchyRanking;
    ranking.Clear();
    for (const stAnarchyDungeonRankInfo& rank : packet.stRankInfo) {
        if (rank.i32Rank == 0 || std::string(rank.wcName).empty()) break;
        ranking.Set(rank.i32Rank, rank);
    }
    if (const auto window = Opened<UICon_AnarchyRanking>(enum_UICon::UICon_AnarchyRanking)) window->RefreshRanking();
}

static const Receives<&DungeonPackets::ReceiveBossArea, &DungeonPackets::ReceiveBossAreaBossData,
                      &DungeonPackets::ReceiveCooperDungeon, &DungeonPackets::ReceiveAnarchyDungeonScore,
                      &DungeonPackets::ReceiveAnarchyRanking>
    fieldDungeonsMessages;
