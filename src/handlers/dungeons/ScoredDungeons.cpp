// The dungeon in which the damage is the score, and the wave dungeon.
#include "handlers/dungeons/DungeonPackets.h"

#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/dungeons/Shared.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/DungeonActions.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_DPSDungeonInfo.h"
#include "ui/dungeons/BSUI_DugeonInfo.h"
#include "ui/dungeons/Control_DPSDungeonInfo.h"
#include "ui/dungeons/UICon_Confirm_WaveDungeonCardList.h"

using Kind = enum_UICon;

// --- The damage dungeon

uint32_t DungeonPackets::DebouncedEndTs(uint32_t currentEndTs, uint32_t remainSec, uint32_t nowSec, uint32_t eps) {
    // 0 seconds left gives the end 0, which means that no clock is running, and not "ends now".
    const uint32_t end = remainSec == 0 ? 0 : nowSec + remainSec;
    // The numbers are unsigned, so the smaller is taken from the larger; otherwise an end that
    // moves back would wrap around to a huge difference.
    const uint32_t difference = std::max(currentEndTs, end) - std::min(currentEndTs, end);
    // Keeps a running clock from jumping by a second or so when messages arrive with a varying
    // delay. With the current end 1000, now 941 and 60 seconds left, the new end is 1001: an eps
    // of 3 keeps 1000, an eps of 1 takes 1001. If no clock is running (0), the new end is taken
    // however small the difference is.
    const bool isTheSame = currentEndTs != 0 && difference < eps;
    return isTheSame ? currentEndTs : end;
}

void DungeonPackets::ReceiveDPSDungeonStart(const SP_DPS_DUNGEON_START& packet) {
    UIManager& windows = *UIManager::instance;
    // The question closes only if the start was accepted. After a refusal it stays open, so the
    // player can try again.
    if (!TellIfRefused(packet._i32Result))
        if (const auto question = windows.Find<UICon>(Kind::UICon_Confirm_DPSDungeonStart)) question->Close();
}

void DungeonPackets::ReceiveDPSDungeonProcess(const SP_DPS_DUNGEON_PROCESS& packet) {
    // A difference below 1 can only be 0, so DebouncedEndTs keeps the old end only where it equals
    // the new one.
    constexpr uint32_t NoSlack = 1; // the new end always counts
    GameMain& game = Game();
    const int state = packet._i32State;
    // A negative total counts as 0.
    game.DPSDungeonCurScore = std::max(packet._i32TotalDamage, 0);
    game.DPSDungeonState = state;
    // Turns the seconds left into an end time and writes it to the clock that is passed in. The
    // packet has one remaining time, and the state decides below which of the three clocks it
    // belongs to.
    const auto move = [&, now = game.GetTImestampNowRealTime()](uint32_t& end) {
        end = DebouncedEndTs(end, packet._dwRemainTime, now, NoSlack);
    };
    if (state == DamageContest::Waits) move(game.dungeonEndTimeStamp);
    if (state == DamageContest::Fights) move(game.DPSDungeonEndTimeStamp);
    if (state == DamageContest::Leaves) {
        move(game.DPSDungeonQuitTimeStamp);
        // Only the clock for leaving may run on now, so the other two are set to "not running".
        game.dungeonEndTimeStamp = game.DPSDungeonEndTimeStamp = 0;
        UIManager::instance->CloseUI(Kind::UICon_Confirm_DPSDungeonStart); // it's too late to start the fight
    }
    // This comes last, so that the panel switches when the score, the state and the clocks are
    // already stored.
    if (const auto panel = PanelInDungeon()) panel->DPSUI_SwitchToState(state);
}

void DungeonPackets::ReceiveDPSDungeonResult(const SP_DPS_DUNGEON_RESULT& packet) {
    UIManager& windows = *UIManager::instance;
    const _TextData_DPSDungeonRewardInfo* found = nullptr; // the last that fits, which the server hands out
    // There is no break, so a later row that fits replaces an earlier one. A row has to match the
    // kind of reward, the dungeon and the player's boosting server.
    for (const auto& [key, row] : TextDataHolder::GetTextData_DPSDungeonRewardInfo().m_dicTextData_DPSDungeonReward)
        if (row->iType == ToInt(DamageReward::Result) && row->iDungeon_Index == packet._i32DungeonIndex &&
            row->iBoosting_Server == Game()._iBoostingServer)
            found = row;
    // Without a fitting row there is no reward window, but the toast below still appears.
    if (found) {
        const std::string score = GameMain::GetAutoTranslate("NetworkProcess.ReceiveDPSDungeonResult.1049.29");
        windows.ConfirmWin_Reward_DPS({._strMainTitle = Words("UI.CONFIRM.REWARD.DPS_DUNGEON"),
                                       ._strSubTitle = score + ScoreText(int{packet._i32Score}),
                                       .Things = RewardThings::OfPairs(found->rewardDicList)});
    }
    ToastWords("UI.BANGPA.RAID.EXIT.ALARM", true);
}

void DungeonPackets::ReceiveDPSDungeonReward(const SP_DPS_DUNGEON_REWARD& packet) {
    UIManager& windows = *UIManager::instance;
    if (!TellIfRefused(packet._i32Result)) {
        // The two values are only replaced if the server has accepted; a refusal leaves them as
        // they were. They are stored before the window is told to set up its list again.
        Game().DPSDungeonPersonalReward = packet._i32PersonalReward;
        Game().DPSDungeonServerReward = packet._i32ServerReward;
        if (const auto window = windows.Find<Control_DPSDungeonInfo>(Kind::UICon_Confirm_DPSDungeonInfo))
            window->SetRewardList();
    }
}

// --- The wave dungeon. SP_MUNPA_RAID_DUNGEON_TIME tells how much time is left for a wave.

void DungeonPackets::ReceiveWaveDungeonCardInfo(const SP_WAVE_DUNGEON_CARD_INFO& packet) {
    List<int> cards(packet._i32Index.begin(), packet._i32Index.end());
    // Zeros are unused places in the packet, not cards. The numbers 5, 0, 7 become 5, 7.
    cards.RemoveAll([](int card) { return card == 0; });
    UIManager::instance->Confirm_WaveDungeonCardList(cards);
}

void DungeonPackets::ReceiveWaveDungeonCardSelect(const SP_WAVE_DUNGEON_CARD_SELECT& packet) {
    // With another result the window stays open, and nothing is shown here.
    const bool isTaken = packet._i32Result == packet.Taken;
    UIManager& windows = *UIManager::instance;
    const auto cards = windows.Find<UICon_Confirm_WaveDungeonCardList>(Kind::UICon_Confirm_WaveDungeonCardList);
    if (cards && isTaken) cards->PlaySelectAnimationsAndClose(packet._i32Index);
}

void DungeonPackets::ReceiveWaveDungeonReady(const SP_WAVE_DUNGEON_READY& packet) {
    // In spite of its name, the field is used as a number of seconds from now; EndOf makes an end
    // time of it and leaves 0 as 0.
    Game().rankingDungeonIdleTime = EndOf(packet._dwTimestamp);
    Game().rankingDungeonNPCCount = 0;
    if (const auto panel = PanelInDungeon()) panel->RankingDungeonIdleTimeCheck();
}

void DungeonPackets::ReceiveWaveDungeonProcess(const SP_WAVE_DUNGEON_PROCESS& packet) {
    Game().rankingDungeonNPCCount = packet._i32RemainNpc;
    if (const auto panel = PanelInDungeon()) panel->Set_RankingDungeonRemainNPCCount();
}

void DungeonPackets::ReceiveWaveDungeonStart(const SP_WAVE_DUNGEON_START& packet) {
    GameMain& game = Game();
    game.rankingDungeonCurRound = packet._i32CurrentRound;
    game.rankingDungeonMaxRound = packet._i32MaxRound;
    UIManager::instance->Confirm_RoundMsg(
        GameMain::GetAutoTranslate("NetworkProcess.ReceiveWaveDungeonStart.1116.27") +
        StageText(packet._i32CurrentRound, "NetworkProcess.ReceiveWaveDungeonStart.1118.27"));
    // The count and the idle time have to be set before the panel is refreshed below, because its
    // methods get no values passed.
    game.rankingDungeonNPCCount = packet._i32RemainNpc;
    game.rankingDungeonIdleTime = 0; // the pause is over, even if the client's clock is behind
    if (const auto panel = PanelInDungeon()) {
        panel->RankingDungeonIdleTimeCheck();
        panel->Set_RankingDungeonRemainNPCCount();
        panel->Set_RankingDungeonCurRound();
    }
}

static const Receives<&DungeonPackets::ReceiveDPSDungeonStart, &DungeonPackets::ReceiveDPSDungeonProcess,
                      &DungeonPackets::ReceiveDPSDungeonResult, &DungeonPackets::ReceiveDPSDungeonReward,
                      &DungeonPackets::ReceiveWaveDungeonCardInfo, &DungeonPackets::ReceiveWaveDungeonCardSelect,
                      &DungeonPackets::ReceiveWaveDungeonReady, &DungeonPackets::ReceiveWaveDungeonProcess,
                      &DungeonPackets::ReceiveWaveDungeonStart>
    scoredDungeonsMessages;
