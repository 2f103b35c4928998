// What a press on a quest does, and what follows the player's answers in dialogs.
#include "ui/quests/QuestCourse.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/records/BuffRecords.h"
#include "game/records/QuestCounts.h"
#include "game/records/QuestRecords.h"
#include "game/rules/Beside.h"
#include "game/rules/TutorialRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/HuntHere.h"
#include "ui/maps/WarpQuestion.h"
#include "ui/npc/NpcQuests.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestMessages.h"
#include "ui/quests/UICon_Quest.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(QuestCourse, Component, FIELDS(), ACTIONS())

namespace {
const _TextData_QuestInfo_New* FindQuest(int index) {
    return TextDataHolder::GetTextData_QuestInfo().Find(index);
}
// While this holds, a yes to accepting a quest or to a quick move is dropped, except for accepting
// the main quest, which doesn't ask.
bool IsMapLoading() {
    return Game().networkMain->currentOrder == ProcessOrder::mapLoad;
}
// The next goal's own place, or the quest's first tile if that goal has none.
Int3 NextPlace(const _TextData_QuestInfo_New& quest) {
    return NextPlaceApart(quest).value_or(quest.GoalTiles().front());
}
bool IsInWantedDungeon(const _TextData_QuestInfo_New& quest) {
    return quest.GoesOnWith(GoalType::Clear_Dungeon) &&
           quest.List_QuestTarget[quest.NextGoal()].iQuest_Goal_Target.Contains(Game().MyMapIndex);
}
// Whether the player can go on with the quest where he stands.
bool IsNearGoal(const _TextData_QuestInfo_New& quest) {
    // Inside the wanted dungeon, any spot counts as near; elsewhere the player must be beside the
    // tile on the goal's map.
    return IsInWantedDungeon(quest) || IsBeside(quest.iQuest_GoalLocationMapIDX, NextPlace(quest));
}
// Dungeons have their window, which opens anywhere. Whoever asks for one tells where the player finds it.
bool TellsOfDungeon(const _TextData_QuestInfo_New& quest) {
    // True means that the conversation has been started and the caller has nothing more to do.
    // Other goals give false.
    if (!quest.GoesOnWith(GoalType::Clear_Dungeon)) return false;
    UIManager::instance->NpcTalkUIContainer_->NpcTalkStart_Later(quest.List_Quest_OfferNpcTalkIdx, nullptr);
    return true;
}
// Whom the question about the way names. 0: it names the quest's place.
int WhomToMeet(const _TextData_QuestInfo_New& quest) {
    if (quest.GoesOnWith(GoalType::Clear_Dungeon)) return quest.iQuest_OfferNpcIdx;
    // A person to talk to is named only if the goal has a place of its own.
    return quest.GoesOnWith(GoalType::Talk) && NextPlaceApart(quest) ? NextToTalkTo(quest) : 0;
}
// The title of the question whether to go to the next place. UsualWords stands for the usual title.
std::string TitleOfMove(const _TextData_QuestInfo_New& quest) {
    if (const auto* person = TextDataHolder::GetTextData_NPCInfo().Find(WhomToMeet(quest)))
        return GameMain::GetTranslationFile("SYSTEM.WARP.PERSON", "<NAME>", person->GetNPCName());
    if (const auto* place = TextDataHolder::GetTextData_WarpInfo().Find(quest.iQuest_WarpIndex))
        return WarpQuestion::TitleOf(*place);
    const auto map = Game().mapManage->GetMapInfo(quest.iQuest_GoalLocationMapIDX);
    return map ? GameMain::GetTranslationFile("SYSTEM.WARP.MSG", "<MAP_NAME>", map->GetWorldMapName()) : UsualWords;
}
// How that question names the price and the player's coins. The words mean the same, but each kind has its own texts.
struct PriceLabels {
    std::string Cost, Held;
};
PriceLabels LabelsFor(QuestType_New kind) {
    switch (kind) {
    case QuestType_New::Main: return {Words("SYSTEM.WARP.COST"), Words("SYSTEM.CURRENT.Coin")};
    case QuestType_New::Special:
        return {GameMain::GetAutoTranslate("QuestTapCon.ClickSpecialQuest.665.60"),
                GameMain::GetAutoTranslate("QuestTapCon.ClickSpecialQuest.665.93")};
    // Sub quests and all remaining kinds share these texts.
    default:
        return {GameMain::GetAutoTranslate("QuestTapCon.ClickSubQuest.721.60"),
                GameMain::GetAutoTranslate("QuestTapCon.ClickSubQuest.721.93")};
    }
}
} // namespace

// Takes the first Talk goal that isn't reached ahead. With the goals Talk (reached), hunting and
// Talk, that is the person of the third. If there is none, it falls back to the first target of
// the first goal, whatever its type, so the quest needs at least one goal with a target.
int NextToTalkTo(const _TextData_QuestInfo_New& quest) {
    const TextData_QuestInfo& rows = TextDataHolder::GetTextData_QuestInfo();
    for (int i = 0; i < quest.List_QuestTarget.Count(); ++i)
        if (quest.List_QuestTarget[i].iQuest_Goal_Type == ToInt(GoalType::Talk) &&
            !rows.IsReachedAhead(quest.iQuest_Index, i))
            return quest.List_QuestTarget[i].iQuest_Goal_Target[0];
    return quest.List_QuestTarget[0].iQuest_Goal_Target[0];
}

// Empty for the first goal and for a goal whose tile is Int3(), which stands for no place of its
// own. The tile is read before this is checked, so the quest needs a tile for each goal up to the
// next one, even the first; at throws otherwise.
std::optional<Int3> NextPlaceApart(const _TextData_QuestInfo_New& quest) {
    const int next = quest.NextGoal();
    const Int3 place = quest.GoalTiles().at(static_cast<size_t>(next));
    return next == 0 || place == Int3() ? std::nullopt : std::optional(place);
}

// Tells as what the player holds the quest. There is one main and one special quest but a
// dictionary of sub quests; Null means that he holds it as none of these.
QuestType_New QuestCourse::FindRegistQuestType(int QuestIndex) {
    if (QuestIndex == Game().mainQuest->iQuestIndex) return QuestType_New::Main;
    if (QuestIndex == Game().specialQuest->iQuestIndex) return QuestType_New::Special;
    return Game().dic_RegistSubQuestData.Contains(QuestIndex) ? QuestType_New::Sub : QuestType_New::Null;
}
QuestType_New QuestCourse::FindQuestType(int QuestIndex) {
    const QuestType_New held = FindRegistQuestType(QuestIndex);
    if (held != QuestType_New::Null) return held;
    // A quest the player doesn't hold takes its kind from the table. This is also how Munpa comes
    // about, since FindRegistQuestType doesn't return it. An unknown index gives Null.
    const Quest* quest = FindQuest(QuestIndex);
    return quest ? static_cast<QuestType_New>(quest->iQuest_Type) : QuestType_New::Null;
}

// --- A press on a quest

void QuestCourse::ClickQuest(int QuestIndex, bool bNpcClick) {
    const Quest& quest = QuestRow(QuestIndex);
    switch (FindQuestType(QuestIndex)) {
    case QuestType_New::Main: return ClickMainQuest();
    case QuestType_New::Special: return ClickSpecialQuest(QuestIndex, bNpcClick);
    case QuestType_New::Munpa: return ClickMunpaQuestList(QuestIndex);
    case QuestType_New::Sub:
        // A sub quest the player hasn't taken yet leaves the switch and is offered below.
        if (Game().dic_RegistSubQuestData.Contains(QuestIndex)) return ClickSubQuest(QuestIndex, bNpcClick);
        break;
    default: break;
    }
    Offer(quest);
}

void QuestCourse::ClickMainQuest() {
    GameMain& game = Game();
    const int index = game.mainQuest->iQuestIndex;
    const Quest* quest = FindQuest(index);
    if (!quest) return Log::Error("QuestTapCon - ClickMainQuest Error -index : {}", index);
    game._bQuestComplete = false;
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    // The main quest can be set without being accepted. Then it is offered if its conditions are
    // met; if not, automatic quests stop, as they can't go on.
    if (!game.mainQuest->bProgress) {
        const bool canAccept = quests.CheckQuestCondition_New(index, true); // a toast tells why not
        return canAccept ? OfferMainQuest(*quest) : game.StopAutoQuest();
    }
    // Checked before any way is sought, since a finished quest needs none.
    if (quests.IsClear(*game.mainQuest)) return MainQuestCompleteNextAct();
    LeadToMainGoal(*quest);
}
void QuestCourse::OfferMainQuest(const Quest& quest) {
    // With automatic quests, or without a conversation, the question whether to accept comes at
    // once. Otherwise the conversation runs first and MainQuestOfferNpcTalk_ConfirmRecive asks
    // afterwards.
    if (!quest.List_Quest_OfferNpcTalkIdx.Empty() && !Game().bautoQuest)
        return Offer(quest, {this, &QuestCourse::MainQuestOfferNpcTalk_ConfirmRecive},
                     {this, &QuestCourse::MainQuestAccept_ConfirmRecive});
    UIManager::instance->AllUIClose(false);
    UIManager::instance->ConfirmWin_QuestAccept(Game().mainQuest->iQuestIndex,
                                                {this, &QuestCourse::MainQuestAccept_ConfirmRecive});
}
void QuestCourse::LeadToMainGoal(const Quest& quest) {
    GameMain& game = Game();
    const int index = quest.iQuest_Index;
    // From one goal to the next on the ground of a dungeon, where the server leads nobody.
    const bool isOnGround = game.bCurDungeon && quest.iQuest_GoalLocationMapIDX == game.MyMapIndex;
    // This must come before CheckQuestWarp, which can refuse on such a map and would end the
    // automatic quest between two goals.
    if (game.bautoQuest && isOnGround) return BeginHere(quest);
    if (!CheckQuestWarp(index)) return;
    // Here the player chooses a class instead of going somewhere, so no move is offered.
    if (quest.iQuest_Tutorial == QuestTutorial::SelectsClass) return NpcQuests::_3st_Low_ChgCharactor_Select(index);
    if (game.bautoQuest && !game.CheckAutoQuest(index)) return game.StopAutoQuest();
    MoveTo(quest, {this, &QuestCourse::MainQuestQuickMove_ConfirmRecive}, WarpOf::Quest);
}

void QuestCourse::ClickSpecialQuest(int QuestIndex, bool bNpcClick) {
    const Quest& quest = QuestRow(QuestIndex);
    if (FindQuestType(QuestIndex) != QuestType_New::Special) return;
    const QuestData_Main& held = *Game().specialQuest;
    // A press that comes from the NPC leads to the offer again, even if the quest is under way.
    if (!held.bProgress || bNpcClick) return Offer(quest);
    GoOnWith(quest, held);
}

void QuestCourse::ClickSubQuest(int QuestIndex, bool bNpcClick) {
    const Quest& quest = QuestRow(QuestIndex);
    if (quest.iQuest_Type != ToInt(QuestType_New::Sub)) return;
    const std::shared_ptr<QuestData_Main> held = Game().dic_RegistSubQuestData.Get(QuestIndex);
    if (!held || !held->bProgress || bNpcClick) return Offer(quest);
    GoOnWith(quest, *held);
}

void QuestCourse::GoOnWith(const Quest& quest, const QuestData_Main& held) {
    const int index = quest.iQuest_Index;
    // A finished quest is completed before anything else, so it doesn't matter whether the player
    // may warp from here.
    if (TextDataHolder::GetTextData_QuestInfo().IsClear(held)) return QuestCompleteNextAct(index);
    // This quest has no way to go: a press just shows its text and the time left.
    if (index == TextData_QuestInfo::ExileQuest)
        return GameScreen::Toast(
            quest.strQuest_Explain + "\n" +
                NamedText(Words("UI.EXILE.LEFT"), Game()._PlayData->_VillainDebuff->GetText_Time()),
            true);
    if (!CheckQuestWarp(index)) return;
    MoveTo(quest, CallsFor(index, &QuestCourse::QuestQuickMove_ConfirmRecive), WarpOf::Nobody);
}

// --- Offering and accepting

void QuestCourse::Offer(const Quest& quest) {
    // The index is bound to both calls, because the answer must reach this quest among several.
    // The calls for the main quest read the current index when the answer comes.
    Offer(quest, CallsFor(quest.iQuest_Index, &QuestCourse::QuestOfferNpcTalk_ConfirmRecive),
          CallsFor(quest.iQuest_Index, &QuestCourse::QuestAccept_ConfirmRecive));
}
// With a conversation, accepted isn't used here: talked has to ask the question itself, as the
// handlers do through EndOffer.
void QuestCourse::Offer(const Quest& quest, Callback<void()> talked, Callback<void(bool)> accepted) {
    UIManager& windows = *UIManager::instance;
    if (quest.List_Quest_OfferNpcTalkIdx.Empty())
        return windows.ConfirmWin_QuestAccept(quest.iQuest_Index, std::move(accepted));
    windows.NpcTalkUIContainer_->NpcTalkStart_Later(quest.List_Quest_OfferNpcTalkIdx, std::move(talked));
}

void QuestCourse::MainQuestOfferNpcTalk_ConfirmRecive() {
    // Null if the main quest has changed during the conversation.
    if (const Quest* quest = FindQuest(Game().mainQuest->iQuestIndex))
        EndOffer(*quest, {this, &QuestCourse::MainQuestAccept_ConfirmRecive});
}
void QuestCourse::QuestOfferNpcTalk_ConfirmRecive(int QuestIndex) {
    EndOffer(QuestRow(QuestIndex), CallsFor(QuestIndex, &QuestCourse::QuestAccept_ConfirmRecive));
}
void QuestCourse::EndOffer(const Quest& quest, Callback<void(bool)> accepted) {
    UIManager& windows = *UIManager::instance;
    const List<int>& talks = quest.List_Quest_OfferNpcTalkIdx;
    // The server hears of the last talk: for {501, 502} that is 502. With an empty list or a last
    // index of 0, nothing is sent.
    if (!talks.Empty() && talks.Last() != 0) windows.NpcTalkUIContainer_->NPCTalkEnd_To_Server(talks.Last());
    windows.ConfirmWin_QuestAccept(quest.iQuest_Index, std::move(accepted));
}

void QuestCourse::QuestAccept_ConfirmRecive(int QuestIndex, bool bConfirm) {
    if (!bConfirm || IsMapLoading()) return;
    Log::Info("퀘스트 시작");
    // The character drops what he is doing before the request goes out. The quest's kind is looked
    // up now, not when the question was asked, and decides which message is sent.
    Game().playerControl->ClearAllAction();
    AskServer(MessagesOf(FindQuestType(QuestIndex)).Accept, QuestIndex);
}

void QuestCourse::MainQuestAccept_ConfirmRecive(bool bConfirm) {
    if (!bConfirm) return;
    GameMain& game = Game();
    const int index = game.mainQuest->iQuestIndex;
    if (!FindQuest(index))
        return Log::Error("QuestTapCon MainQuestAccept_ConfirmRecive Error - _MQInfo Is Null : MainIndex {}", index);
    // For some quests a choice takes the place of plain acceptance, so no request to accept is
    // sent here. With automatic quests, the player has to make that choice himself.
    if (const auto choose = NpcQuests::ChoiceOf(index)) {
        if (game.bautoQuest) LeaveChoiceToPlayer();
        return choose(index);
    }
    AskServer(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT, index);

    // The quest is already requested at this point, so the answer about the tutorial doesn't
    // affect its acceptance. A no clears bTutorialSkip, and the question isn't asked again while
    // that stays false.
    if (index != FirstQuest || !MaySkipTutorial() || !bTutorialSkip) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &QuestCourse::Confirm_TutorialSkip},
        {.Content = GameMain::GetAutoTranslate("QuestTapCon.MainQuestAccept_ConfirmRecive.1021.100"),
         .Notes = GameMain::GetAutoTranslate("QuestTapCon.MainQuestAccept_ConfirmRecive.1021.121")});
}
void QuestCourse::Confirm_TutorialSkip(bool confirm) {
    if (confirm)
        Game().networkMain->SendTutorialSKip();
    else
        bTutorialSkip = false;
}

// --- Moving to the goal

bool QuestCourse::CheckQuestWarp(int qidx) {
    const Quest* quest = FindQuest(qidx);
    if (!quest) return false;
    if (quest->iQuest_GoalLocationMapIDX == 0) {
        ToastWords("UI.QUEST.TAP.ERROR.MSG.2");
        return false;
    }
    const InnerMapInfo* place = CurrentInnerMap();
    if (!place) Log::Error("QuestTapCon - CheckQuestWarp Error : {} / {}", Game().MyMapIndex, Game().MyMapNum);
    if (!place || !place->_b_CanQuestWarp) {
        ToastWords("SYSTEM.ERROR.CantWarpArea");
        return false;
    }
    // Being in the tutorial never stands in the way of a quest; being in a dungeon is excused just
    // near the goal.
    List<enum_TryWarpBit> except{enum_TryWarpBit::OnTutorial};
    // Nobody is led away from a dungeon, but who is near the goal needn't be led.
    if (IsNearGoal(*quest)) except.Add(enum_TryWarpBit::OnDungeon);
    return Game().MayWarp(except);
}

// For automatic quests, which only find who or what is near.
static Routine WalkAndGoOn(Int3 place, Callback<void()> goOn) {
    constexpr float Longest = 30; // seconds; something may hold him up
    // A destination of Int3() means that he isn't walking, whether he has arrived or was stopped.
    const auto walks = [] { return Game().playerControl && Game().playerControl->GetFinalDest() != Int3(); };
    Game().playerControl->SetDestTile(place);
    for (float passed = 0; walks() && passed < Longest; passed += Clock::FrameTime()) co_await NextFrame();
    // After the longest time it goes on, too, even if he hasn't arrived. If automatic quests were
    // switched off on the way, nothing follows.
    if (MainScreen() && Game().bautoQuest) goOn(); // null if the player has left the game meanwhile
}

// Starts the hunt where the player stands. The result tells whether automatic play is now on; if
// not, BeginHere goes on and walks to the place.
bool QuestCourse::HuntsHere() {
    _bbMapLoadWait = true;
    HuntHere(*MainScreen(), *OwnCharacter());
    return Game().bautoQuest || AutoPlay::IsOn();
}
void QuestCourse::BeginHere(const Quest& quest) {
    UIManager& windows = *UIManager::instance;
    windows.AllUIClose(false);
    // Inside the wanted dungeon the hunt starts on the spot, and the result doesn't matter, as
    // there is no walk to fall back on.
    if (IsInWantedDungeon(quest)) {
        HuntsHere();
        return;
    }
    // The right dungeon is dealt with above, so a dungeon goal that gets here means the player is
    // still outside.
    if (TellsOfDungeon(quest)) return;
    const Int3 place = NextPlace(quest);
    if (quest.GoesOnWith(GoalType::Talk)) {
        const int npc = NextToTalkTo(quest);
        StopHunting();
        // Three ways to the person: automatic quests walk there and then click him; by hand, the
        // player is shown him if the place is in view, and otherwise walks there.
        if (Game().bautoQuest)
            windows.Start(WalkAndGoOn(place, [npc] { UIManager::instance->AutoClickNpc(npc); }));
        else if (isInFOV(place))
            windows.FindNPC(npc);
        else
            WalksThere(quest.iQuest_GoalLocationMapIDX, place);
        return;
    }
    const bool isToHunt = quest.IsNeedActivityAutoFight();
    // Hunting starts where the character stands, so automatic quests first bring him beside the
    // goal. By hand, the hunt begins at once.
    if (isToHunt && Game().bautoQuest && !IsBeside(quest.iQuest_GoalLocationMapIDX, place)) {
        StopHunting();
        windows.Start(WalkAndGoOn(place, {this, [this] { HuntsHere(); }}));
        return;
    }
    if (isToHunt && HuntsHere()) return;
    const bool isToUse = quest.GoesOnWith(GoalType::Use);
    // The index is kept so that the hunt can follow for this quest once the object is used.
    if (isToUse) huntsAfterUse = quest.iQuest_Index;
    // Hunting has to stop before the walk to something that is used or harvested; it would compete
    // with the walk for the character.
    if (isToUse || BeginsWithHarvest(quest)) StopHunting();
    WalksThere(quest.iQuest_GoalLocationMapIDX, place);
}

// On arrival there is something to tell only for a dungeon goal of an accepted main quest; the
// result isn't needed, since no other step follows.
void QuestCourse::ArriveForMainQuest() {
    const Quest* quest = FindQuest(Game().mainQuest->iQuestIndex);
    if (quest && Game().mainQuest->bProgress) TellsOfDungeon(*quest);
}

void QuestCourse::MoveTo(const Quest& quest, Callback<void(bool)> answered, WarpOf warp) {
    // Near the goal there is no question and no price. Elsewhere the player sees the cost beside
    // his coins, and the move waits for his answer.
    if (IsNearGoal(quest)) return BeginHere(quest);
    const PriceLabels labels = LabelsFor(FindQuestType(quest.iQuest_Index));
    UIManager::instance->ConfirmWin_Cost({.Label = labels.Cost,
                                          .Cost = Game().PriceOfWay(quest.iQuest_MoveCost),
                                          .HeldLabel = labels.Held,
                                          .Held = Game().money,
                                          .Currency = enum_CostType::Coin,
                                          .Warp = warp},
                                         std::move(answered), TitleOfMove(quest));
}
void QuestCourse::MainQuestQuickMove_ConfirmRecive(bool bConfirm) {
    // The main quest may have changed while the question was open, so its index is read when the
    // answer comes.
    QuestQuickMove_ConfirmRecive(Game().mainQuest->iQuestIndex, bConfirm);
}
void QuestCourse::QuestQuickMove_ConfirmRecive(int QuestIndex, bool bConfirm) {
    // A no, or a yes that comes while a map is loading, sends nothing and leaves the character's
    // actions alone.
    if (!bConfirm || IsMapLoading()) return;
    Game().playerControl->ClearAllAction();
    AskServer(MessagesOf(FindQuestType(QuestIndex)).Move, QuestIndex);
}
