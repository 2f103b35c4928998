// The contest between clans of several servers for a boss. Its times and the clan's rank keep their last values after
// the contest.
#include "handlers/clans/ClanPackets.h"

#include "engine/TextTools.h"
#include "game/texts/ClanText.h"
#include "game/texts/GameNames.h"
#include "game/texts/ServerText.h"
#include "game/texts/Words.h"
#include "handlers/Receives.h"
#include "map/MapManage.h"
#include "protocol/Castles.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/castles/UICon_Castle.h"
#include "ui/castles/contests/UICon_WorldBangPa.h"
#include "ui/framework/OpenWindows.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static Ref<UICon_WorldBangPa> Contest() {
    // The contest is a page of the castle window. While that isn't visible the result is null, and
    // the answers meant for the page are dropped.
    const auto castles = Visible<UICon_Castle>(enum_UICon::UICon_Castle);
    return castles ? castles->_WorldBangPa : nullptr;
}
void ClanPackets::ReceiveWorldBangpaOpen(const SP_WORLDBANGPA_OPEN& packet) {
    if (const auto contest = Contest()) contest->SetUI(packet);
}
void ClanPackets::ReceiveWorldBangpaRanking(const SP_WORLDBANGPA_RANKING& packet) {
    if (const auto contest = Contest()) contest->_Obj_RankingCon->SetListItem(packet._Info_Ranking);
}

void ClanPackets::ReceiveWorldBangpaTimeProcess(const SP_WORLDBANGPA_TIMEPROCESS& packet) {
    // Both values are already points in time and are stored as they come, whereas the handlers of
    // raids turn a remaining time into an end with EndOf.
    Game().worldBangPaEndTimeStamp = packet._ui32BasicTime_EndStamp;
    Game().worldBangPaChargeEndTimeStamp = packet._ui32ChargeTime_EndStamp;
}

// --- The boss

void ClanPackets::ReceiveWorldBangpaBossinfo(const SP_WORLDBANGPA_BOSS_INFO& packet) {
    // The boss's life isn't kept here, so a message that finds no main screen leaves no trace.
    if (const auto screen = MainScreen())
        screen->OnWorldBossUI(packet._i32_BossIndex, static_cast<float>(packet._i32_MaxHP),
                              static_cast<float>(packet._i32_CurHP));
}

// The text about the death of the boss. In the forsaken land, a group of servers wins; elsewhere the killer's clan.
static std::string DeathOfBoss(const SP_WORLDBANGPA_NOTICE_BOSSKILL& packet, const std::string& boss) {
    if (IsOnMap(enum_MapType::ForsakenLandDungeon)) {
        constexpr int RegionsOfWorld = 3; // worlds and regions are counted from 1
        // Three regions make one world: regions 1 to 3 give world 1, and region 4 gives (4 - 1) /
        // 3 + 1 = 2. The division drops the remainder. Without the subtraction, region 3 would
        // already count as world 2.
        const int world = (packet._i32RegionIndex - 1) / RegionsOfWorld + 1;
        const std::string text = Words("UI.BaseScreen.BSUI_DugeonInfo.ForsakenLand.BossKill.AllServer.Text");
        // This text calls its placeholder <BOSS>, while the texts below use <BOSSNAME>. Each has
        // to match its text exactly, or the name isn't filled in.
        return ReplaceAll(ReplaceAll(text, "<SERVER>", GameNames::GetForsakenWorld(world)), "<BOSS>", boss);
    }
    // Each boss has a text of its own: index 12 looks up UI.WORLDBANGPA.BOSSKILL.NOTICE_12.
    std::string text = Words(fmt::format("UI.WORLDBANGPA.BOSSKILL.NOTICE_{}", packet._i32BossIndex));
    text = ReplaceAll(text, "<SERVER>", ServerText(packet._strBossKill_ServerName.Text()));
    text = ReplaceAll(text, "<BOSSNAME>", boss);
    return ReplaceAll(text, "<BANGPANAME>", ClanText(packet._strBossKill_BangpaName.Text()));
}

void ClanPackets::ReceiveWorldBangpaTimeNoticeBossKill(const SP_WORLDBANGPA_NOTICE_BOSSKILL& packet) {
    UIManager& windows = *UIManager::instance;
    // Bosses are found in the table of NPCs. For an unknown index this is null and no message
    // appears, since both branches need the boss's name.
    const auto* boss = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Get(packet._i32BossIndex);
    if (boss && packet._i32Type == packet.Falls) {
        // Tests the same map as DeathOfBoss, so text and effect belong together: the forsaken land
        // names a group of servers and has no effect, and elsewhere the clan's victory gets Win.
        // Change both tests together.
        const CastleMsg_EffType effect =
            IsOnMap(enum_MapType::ForsakenLandDungeon) ? CastleMsg_EffType::None : CastleMsg_EffType::Win;
        windows.Confirm_BossAppearMsg(DeathOfBoss(packet, boss->GetNPCName()), effect);
    }
    // The type equals at most one of the two constants, so one packet shows one message at most.
    // Other types show nothing.
    if (boss && packet._i32Type == packet.Appears) {
        const std::string text = Words(fmt::format("UI.WORLDBANGPA.BOSSAPPEAR.NOTICE_{}", packet._i32BossIndex));
        windows.Confirm_BossAppearMsg(ReplaceAll(text, "<BOSSNAME>", boss->GetNPCName()));
    }
}

// --- The own rank

void ClanPackets::ReceiveWorldBangpaRankBuff(const SP_WORLDBANGPA_RANK_BUFF& packet) {
    // Only the number is stored. The title on the character is set by ReceiveWorldBangpaRankTitle,
    // through a message of its own.
    Game()._i32WorldBangPa_Rank = packet._i32BuffRank;
}

void ClanPackets::ReceiveWorldBangpaRankTitle(const SP_WORLDBANGPA_RANK_TITLE& packet) {
    const Ref<PC> own = OwnCharacter();
    // The own character may not exist yet, so it is tested before its number is read. Messages
    // about other characters are ignored.
    if (own && own->unique == packet._ui32FieldUnique) own->SetWorldBangPa_RankTitle();
}

static const Receives<&ClanPackets::ReceiveWorldBangpaOpen, &ClanPackets::ReceiveWorldBangpaRanking,
                      &ClanPackets::ReceiveWorldBangpaTimeProcess, &ClanPackets::ReceiveWorldBangpaBossinfo,
                      &ClanPackets::ReceiveWorldBangpaTimeNoticeBossKill, &ClanPackets::ReceiveWorldBangpaRankBuff,
                      &ClanPackets::ReceiveWorldBangpaRankTitle>
    worldClanWarMessages;
