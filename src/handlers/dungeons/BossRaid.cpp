// Boss raids: announced to all players, fought by many of them together, with rewards by rank.
#include "handlers/dungeons/DungeonPackets.h"

#include "game/News.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "map/MapManage.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_BossRaidInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Follows a boss raid from its announcement to its reward. The alert stores which floor is open,
// the entry resets the cleared flag, the process messages set the end times and the ranking, and
// the clear message shows the result and sets the flag again. The state lies in Game(), apart from
// the entry counts in OwnState. Lookups in the tables may give null, which leaves out the step
// that depends on them.
const _TextData_BossRaidInfo* RaidOn(int boss, int floor) {
    const auto* floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(boss);
    return floors ? floors->Get(floor) : nullptr;
}

// The boss has come: the camera shows it to the player. bossUnique: its field id.
void ShowBoss(int bossUnique) {
    // The message brings just the boss's field id; dungeon and floor come from the window in which
    // the player chose them. Without that window or the own character nothing is shown.
    const auto window = UIManager::instance->Find<Control_BossRaidInfo>(enum_UICon::UICon_Confirm_BossRaidInfo);
    const Ref<PC> me = OwnCharacter();
    if (window && me) me->DoBossRaidEnter(window->OpenDID, window->ClickedFloor, static_cast<uint32_t>(bossUnique));
}

// If several rows fit, the last one counts: it is the one that the server hands out.
const _TextData_BossRaidRewardInfo* RewardOf(const SP_BOSS_RAID_CLEAR& packet, int server) {
    const _TextData_BossRaidRewardInfo* found = nullptr;
    for (const auto& [key, row] : TextDataHolder::GetTextData_BossRaidRewardInfo().m_dicTextData_BossRaidReward)
        if (row->iBoss_Index == packet._i32Index && row->iFloor == packet._i32Floor && row->IsFor(packet._i32Rank) &&
            row->iBoosting_Server == server)
            found = row;
    // Null if no row fits the boss, floor, rank and server. ReceiveBossRaidClear then shows no
    // reward dialog, even after a win.
    return found;
}

// "◈ 내 순위 3위 (기여도 12.5%)". The texts only have what stands before each of the two numbers.
std::string RankLine(const SP_BOSS_RAID_CLEAR& packet) {
    const std::string beforePlace = GameMain::GetAutoTranslate("NetworkProcess.ReceiveBossRaidClear.963.33"),
                      beforeShare = GameMain::GetAutoTranslate("NetworkProcess.ReceiveBossRaidClear.963.58");
    // The contribution comes in tenths of a percent: 125 / 10.0 gives 12.5, where an integer
    // division would lose the half. The closing bracket is added here because the texts hold just
    // the opening one.
    return beforePlace + PlaceText(packet._i32Rank, PlaceAs::Number) + beforeShare +
           ShareOfHarmText(packet._i32Contribution / 10.0) + ")";
}
// The dialog only shows items.
void ShowReward(const SP_BOSS_RAID_CLEAR& packet, const _TextData_BossRaidRewardInfo& row) {
    RewardThings things;
    // Parts that aren't items, or whose index or amount isn't positive, are left out. The dialog
    // opens even if no part remains.
    for (const BossRaidRewardData& part : row.rewardList)
        if (part.IsItem() && part.rewardItem > 0 && part.rewardValue > 0) things.Add(part.rewardItem, part.rewardValue);
    UIManager::instance->ConfirmWin_Reward_BossRaid({._strMainTitle = Words("UI.CONFIRM.REWARD.REWARD_BOSS_RAID"),
                                                     ._strSubTitle = RankLine(packet),
                                                     .Things = things});
}
} // namespace

void DungeonPackets::ReceiveBossRaidAlert(const SP_BOSS_RAID_ALERT& packet) {
    GameMain& game = Game();
    // Cleared first, so that index 0 or an unknown floor leaves no open raid behind and a known
    // one is the sole entry.
    game.dic_bossRaidEnterableFloor.Clear();
    const int floor = packet._i32EnterableFloor;
    if (const auto* raid = packet._i32DungeonIndex == 0 ? nullptr : RaidOn(packet._i32DungeonIndex, floor))
        game.dic_bossRaidEnterableFloor.Add(raid->iindex, {{raid->iType, floor}});
    // The message tells the time that remains; EndOf turns it into the moment of the end, which
    // can be stored.
    game.bossraidEnteranceTimeStamp = EndOf(packet._dwRemainTime);
    if (const Ref<BaseScreenUI> screen = MainScreen()) screen->ShowBossRaid(packet._i32Type == packet.IsOpen);
}

void DungeonPackets::ReciveEnterBossRaid(const SP_ENTER_BOSS_RAID& packet) {
    // A refused entry leaves the cleared flag and the automatic quest as they were.
    if (!TellIfRefused(packet.i32Result)) {
        // Undoes what ReceiveBossRaidClear has set in an earlier raid.
        Game()._bBossRaidDungeon_Clear = false;
        Game().StopAutoQuest();
    }
}

void DungeonPackets::ReciveBossRaidInfo(const SP_BOSS_RAID_INFO& packet) {
    // Both counts are replaced before the news, so that the two views read the new ones.
    OwnState<RaidEntries>() = {packet.i32RemainEnterCount, packet.i32DefaultEnterCount};
    News::Tell(Refresh::Today);
    News::Tell(Refresh::Raids);
}

void DungeonPackets::ReciveBossRaidProcess(const SP_BOSS_RAID_PROCESS& packet) {
    GameMain& game = Game();
    // One field serves several phases; the state decides below which of the three end times it
    // sets.
    const uint32_t end = EndOf(packet._dwRemainTime);
    // Stored before the switch, so None is recorded too, although it returns without touching the
    // player count or the ranking.
    game.bossRaidDungeonState = packet._i32CurrentState;
    using namespace BossRaidState;
    switch (packet._i32CurrentState) {
    case None: return;
    case Gathers: game.dungeonEndTimeStamp = end; break;
    case Fights: game.bossraidEndTimeStamp = end; break;
    // A win and a loss share the time at which the player has to leave.
    case IsWon:
    case IsLost: game.bossRaidDungeonExitTimeStamp = end; break;
    // Here the remaining time is not stored; the field id of the boss is what counts.
    case BossComes: ShowBoss(packet._MonsterIndex); break;
    }
    // A negative count is taken as 0.
    game.bossRaidDungeonPlayerCount = std::max(packet._i32UseCnt, 0);
    // Skipped while there is no dungeon panel, but the states and times above are kept all the
    // same.
    if (const auto panel = PanelInDungeon()) panel->ShowRaidRanking(packet);
}

void DungeonPackets::ReceiveBossRaidClear(const SP_BOSS_RAID_CLEAR& packet) {
    const bool isWon = packet._i32Type == packet.IsWon;
    if (!isWon)
        ToastWords("UI.BOSSRAID.FAIL");
    else if (const auto* row = RewardOf(packet, Game()._iBoostingServer))
        ShowReward(packet, *row);
    // Tells that he is led out soon, unless he has already left.
    if (IsOnMap(enum_MapType::BossRaid)) ToastWords("UI.BANGPA.RAID.EXIT.ALARM", isWon);
    // Set after a loss as well as after a win: it says that the raid is over, not that it was won.
    Game()._bBossRaidDungeon_Clear = true;
}

// A further boss raid handler must be named here too, as nothing else in these lines connects it
// with its message.
static const Receives<&DungeonPackets::ReceiveBossRaidAlert, &DungeonPackets::ReciveEnterBossRaid,
                      &DungeonPackets::ReciveBossRaidInfo, &DungeonPackets::ReciveBossRaidProcess,
                      &DungeonPackets::ReceiveBossRaidClear>
    bossRaidMessages;
