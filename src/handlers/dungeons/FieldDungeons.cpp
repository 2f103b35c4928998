// Areas where bosses appear in turn, the dungeon where all players fill a common gauge, and the lawless zone.
#include "handlers/dungeons/DungeonPackets.h"

#include "game/News.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Dungeons.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossArea.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"

// --- Boss areas

void DungeonPackets::ReceiveBossArea(const SP_BossArea& packet) {
    TextDataHolder::GetTextData_BossArea().BossArea_UserData(packet._i32Data1, packet._ui32Remaintime);
    News::Tell(Refresh::BossTicket);
}

// Looks up the packet's boss first, then stores the new info and fires the event last, so that its
// listeners find the info up to date. If no boss is found, the info is stored all the same, but no
// event follows.
void DungeonPackets::ReceiveBossAreaBossData(const SP_BOSSAREA_BOSSDATA& packet) {
    TextData_BossArea& areas = TextDataHolder::GetTextData_BossArea();
    const auto* boss = areas.BossArea_GroupBossData(packet.bossAreaInfo);
    areas.SetBossAreaInfo(packet.bossAreaInfo);
    if (boss) TextData_BossArea::BossChanged.Fire(boss->_i32GroupIndex, boss->_i32LocalIndex);
}

// --- The common gauge

static std::string WordsOf(int news) { // empty if there is no news
    // Stays null for news that is neither of the two below. The text is then empty, and
    // ReceiveCooperDungeon shows no message.
    const char* key = nullptr;
    if (news == SP_COOP_DUNGEON_SCORE::BossAppears) key = "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE";
    if (news == SP_COOP_DUNGEON_SCORE::BossIsDown) key = "UI.COOPERATE_DUNGEON.BOSS_APPEAR_NOTICE_KILL";
    if (!key) return "";
    // The dungeon's name is looked up by the map that the player is on now, not taken from the
    // packet.
    const std::string dungeon = TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonMapName(
        Game().MyMapIndex, ToInt(Enum_DungeonType::Cooper));
    return GameMain::GetTranslationFile(key, "<DUNGEON_NAME>", dungeon);
}
// The values replace the old ones instead of being added to them. They are stored before
// News::Tell, so that whoever is told finds the new ones.
void DungeonPackets::ReceiveCooperDungeon(const SP_COOP_DUNGEON_SCORE& packet) {
    GameMain& game = Game();
    game.coopPoints = packet._i32CurrentScore;
    game.coopMaxPoints = packet._i32MaxScore;
    game.coopBosses = packet._i32CurrentBossCount;
    game.coopMaxBosses = packet._i32MaxBossCount;
    News::Tell(Refresh::CommonGauge);
    if (const std::string words = WordsOf(packet._i32Result); !words.empty())
        UIManager::instance->Confirm_BossAppearMsg(words);
}

// --- The lawless zone

void DungeonPackets::ReceiveAnarchyDungeonScore(const SP_ANARCHY_SCORE& packet) {
    Game().anarchyScore = packet._i3Score;
    Game().anarchyRank = packet._i32Rank;
    News::Tell(Refresh::LawlessScore);
}

void DungeonPackets::ReceiveAnarchyRanking(const SP_ANARCHY_RANKING& packet) {
    auto& ranking = Game().dic_AnarchyRanking;
    // The packet replaces the whole ranking. Without this, ranks that are no longer filled would
    // keep their old players.
    ranking.Clear();
    for (const stAnarchyDungeonRankInfo& rank : packet.stRankInfo) {
        // If the third entry has rank 0 or no name, for example, only the first two are kept.
        if (rank.i32Rank == 0 || std::string(rank.wcName).empty()) break; // the places behind it are empty, too
        ranking.Set(rank.i32Rank, rank);
    }
    News::Tell(Refresh::LawlessRanks);
}

static const Receives<&DungeonPackets::ReceiveBossArea, &DungeonPackets::ReceiveBossAreaBossData,
                      &DungeonPackets::ReceiveCooperDungeon, &DungeonPackets::ReceiveAnarchyDungeonScore,
                      &DungeonPackets::ReceiveAnarchyRanking>
    fieldDungeonsMessages;
