// The party dungeon: all members confirm that they are ready, then the party plays it stage by stage.
#include "handlers/dungeons/DungeonPackets.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/state/DungeonVisits.h"
#include "game/state/OwnState.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/dungeons/Shared.h"
#include "net/Requests.h"
#include "protocol/Dungeons.h"
#include "protocol/enums/Hud.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_PartyDungeon.h"
#include "ui/dungeons/PartyDungeonAnswers.h"
#include "ui/dungeons/UICon_Confirm_ReadyMessage.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/FieldNews.h"

namespace {
List<int> Lines(const List<std::string>& texts) { // leaves out the number 0, which means "no line"
    List<int> lines;
    for (const std::string& text : texts)
        if (const int line = ParseNumberOr(text, 0); line != 0) lines.Add(line);
    return lines;
}
// What the NPCs say at this stage of the dungeon.
List<int> LinesAt(int stage, const _TextData_PartyDungeon& dungeon) {
    using Stages = SP_PARTY_DUNGEON_TALK;
    // First the lines for the beginning, then those for the boss's appearance.
    const auto& onTheWay = dungeon.iAfterWarp_NPCTalkID;
    switch (stage) {
    case Stages::Begins: return onTheWay.Has(0) ? Lines(onTheWay[0]) : List<int>();
    case Stages::BossComes: return onTheWay.Has(1) ? Lines(onTheWay[1]) : List<int>();
    case Stages::BossIsDead: return Lines(dungeon.iBossKill_NPCTalkID);
    default: return {};
    }
}
} // namespace

// --- Before the dungeon begins

void DungeonPackets::ReceivePartyDungeon(const SP_PARTYDUNGEON& packet) {
    if (!TellIfRefused(packet.iResult)) PartyDungeonAnswers::ShowCheck(packet);
}

void DungeonPackets::ReceivePartyDungeonSetting(const SP_PARTY_DUNGEON_SETTING& packet) {
    const bool isRefused = TellIfRefusedWithText(packet.result);
    // If there is only one member, the dungeon begins without a confirmation.
    const bool isAlone = packet.sPartyDungeonMemberInfo[1].dwCharunique == 0;
    if (!isRefused && !isAlone) PartyDungeonAnswers::Gather(packet);
}

void StayFromPartyDungeon() {
    Game().networkMain->bDungeonReady = false;
    UIManager::instance->CloseUI(enum_UICon::UICon_Confirm_ReadyMessage);
}
static const int callEndsWithParty = FieldNews::PartyEnded.Add([] {
    if (MainScreen()) StayFromPartyDungeon();
});

void DungeonPackets::ReceivePartyDungeonConfirm(const SP_PARTY_DUNGEON_CONFIRM& packet) {
    StayFromPartyDungeon(); // there may be an earlier question
    const int dungeon = packet.i32PartyDungeonIndex, difficulty = packet.i32PartyDungeonDifficulty;
    const auto answered = [=](int answer) { Game().networkMain->SendPartyDungeonConfirm(dungeon, difficulty, answer); };
    UIManager::instance->ConfirmWin_ReadyMessage(answered, packet.dwCharName, dungeon, difficulty);
}

void DungeonPackets::ReceivePartyDungeonConfirmResult(const SP_PARTY_DUNGEON_CONFIRM_RESULT& packet) {
    PartyDungeonAnswers::ShowReply(packet.i32Charunique, packet.result);
}

void DungeonPackets::ReceivePartyDungeonStart(const SP_PARTY_DUNGEON_START& packet) {
    if (packet.result == 0)
        PartyDungeonAnswers::EndGathering();
    else if (packet.result == ENUM_ALL_ERROR_WARP_PKCOOL_TIME)
        TellRefusal(packet.result, "UI.ENTERDUNGEON.ERROR.PKCOOLTIME");
    else
        TellIfRefusedWithText(packet.result);
}

void DungeonPackets::ReceivePartyDungeonCancel(const SP_PARTY_DUNGEON_CANCLE&) {
    switch (Game().PartyState_) {
    case PartyState::PartyMember:
        if (const auto question =
                UIManager::instance->Find<UICon_Confirm_ReadyMessage>(enum_UICon::UICon_Confirm_ReadyMessage);
            IsShown(question))
            question->Reject(); // he can't answer any more
        StayFromPartyDungeon();
        return ToastWords("SYSTEM.ERROR.PartyDungeon.CancleReady");
    case PartyState::PartyLeader: Game().networkMain->bDungeonReady = false; return PartyDungeonAnswers::EndGathering();
    case PartyState::None: return; // leaving the party has already ended it for him
    }
}

// --- In the dungeon

void DungeonPackets::ReceivePartyDungeonTalk(const SP_PARTY_DUNGEON_TALK& packet) {
    GameMain& game = Game();
    const int stage = game.icur_Stage_Claer_Type = packet.type;
    if (stage == packet.BossIsDead) game.bpartyDungeon_Clear = true;
    // After a reconnection, the client doesn't know which dungeon the player is in.
    if (packet.i32PartyDungeonIndex != 0) {
        game.networkMain->NoteAsked(packet.i32PartyDungeonIndex, packet.i32PartyDungeonDifficulty);
        game.networkMain->EnterAsked();
    }
    const auto* row =
        TextDataHolder::GetTextData_PartyDungeon().Find(packet.i32PartyDungeonIndex, packet.i32PartyDungeonDifficulty);
    Talk(row ? LinesAt(stage, *row) : List<int>(), [stage] {
        const bool isOver = stage == SP_PARTY_DUNGEON_TALK::BossIsDead && Game().bpartyDungeon_Clear;
        // If the time has run out during the talk, the player has already left.
        if (isOver) Game().networkMain->PartyDungeon_Out();
    });
}

void DungeonPackets::ReceivePartyDungeonTimeStart(const SP_PARTY_DUNGEON_TIME_START& packet) {
    Game().uDungeon_Limit_TimeStamp = packet.ui32DungeonLimitTime;
    Game().networkMain->bDungeonReady = false; // the party is complete
    // Whoever rises at the entrance gets this again, and may have asked for another dungeon since.
    if (Game().dungeonCurID == 0) Game().networkMain->EnterAsked();
    PartyDungeonAnswers::ShowTimeLimit();
}

void DungeonPackets::ReceivePartyDungeonClear(const SP_PARTY_DUNGEON_CLEAR& packet) {
    if (packet.type != SP_PARTY_DUNGEON_CLEAR::WithoutNotice) UIManager::instance->StageClearAlarmRepeat();
    PartyDungeonAnswers::ShowVictory();
}

void DungeonPackets::ReceivePartyDungeonTarget(const SP_PARTY_DUNGEON_TARGET& packet) {
    GameMain& game = Game();
    game.curGoal_Count = packet.i32CurCount;
    game.maxGoal_Count = packet.i32TargetCount;
    game.curTarget_ID = packet.i32TargetIndex;
    News::Tell(Refresh::Goals);
}

void DungeonPackets::ReceivePartyDungeonRessurcetion(const SP_PARTY_DUNGEON_RESSURCETION& packet) {
    Game().uDungeon_Resurrcetion_Time = packet.uiRemainResurrcetionTime;
    if (Game().uDungeon_Resurrcetion_Time != 0) PartyDungeonAnswers::LetWait(); // otherwise he comes back to life now
}

// --- After the dungeon

void DungeonPackets::ReceivePartyDungeonReward(const SP_PARTY_DUNGEON_REWARD& packet) {
    UIManager::instance->Confirm_PartyDungeonClearCheck(packet.i32Result,
                                                        RewardThings::Of(packet.i32RewardIndex, packet.i32RewardCount));
}

void DungeonPackets::ReceivePartyDungeonOut(const SP_PARTY_DUNGEON_OUT&) {
    GameMain& game = Game();
    OwnState<LeftPartyDungeon>() = {
        ._i32_ID = game.dungeonCurID, ._i32_Difficulty = game.dungeonCurFloor, .bPartyDungeonEndCheck = true};
    game.dungeonCurID = game.dungeonCurFloor = 0;
    game.curGoal_Count = game.maxGoal_Count = game.curTarget_ID = 0;
}

static const Receives<&DungeonPackets::ReceivePartyDungeon, &DungeonPackets::ReceivePartyDungeonSetting,
                      &DungeonPackets::ReceivePartyDungeonConfirm, &DungeonPackets::ReceivePartyDungeonConfirmResult,
                      &DungeonPackets::ReceivePartyDungeonStart, &DungeonPackets::ReceivePartyDungeonCancel,
                      &DungeonPackets::ReceivePartyDungeonTalk, &DungeonPackets::ReceivePartyDungeonTimeStart,
                      &DungeonPackets::ReceivePartyDungeonClear, &DungeonPackets::ReceivePartyDungeonTarget,
                      &DungeonPackets::ReceivePartyDungeonRessurcetion, &DungeonPackets::ReceivePartyDungeonReward,
                      &DungeonPackets::ReceivePartyDungeonOut>
    partyDungeonMessages;
