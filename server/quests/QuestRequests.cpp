// The requests of players for their quests. The answer has the type of the request. When a reward is handed out, it is
// sent after what has changed, otherwise before that.
#include "protocol/Clans.h"
#include "protocol/Items.h"
#include "protocol/Limits.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "server/Feature.h"
#include "server/castles/Factions.h"
#include "server/dungeons/Places.h"
#include "server/field/Villains.h"
#include "server/field/Ways.h"
#include "server/growth/Callings.h"
#include "server/growth/Pieces.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"
#include "tables/ResultCodes.h"

namespace Server {

static int TakeQuest(const World& world, Hero& hero, const QuestKind& quest) {
    const HeldQuest* held = FindQuest(hero, quest.Index);
    if (held && held->IsTaken) return ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR;
    if (const int reason = ReasonAgainst(hero, quest, world)) return reason;
    const HeldQuest taken = HeldQuest::Taken(quest.Index);
    switch (quest.Type) {
    case QuestType_New::Main:
        if (!held) return ENUM_ALL_ERROR_QUEST_ERROR_QUEST_PREREQUISITE_ERROR;
        hero.Story = taken;
        return SUCCESS;
    case QuestType_New::Special:
        if (hero.Special.IsTaken) return ENUM_ALL_ERROR_QUEST_ERROR_PROGRESS_ERROR;
        hero.Special = taken;
        return SUCCESS;
    case QuestType_New::Sub:
        if (IsExiled(hero)) return ENUM_ALL_ERROR_WORLD_MAP; // exiled players can't accept side quests
        if (hero.SideQuests.Count() >= Limits::SideQuests) return ENUM_ALL_ERROR_QUEST_COUNT_ERROR;
        hero.SideQuests.Add(taken);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_QUEST_ERROR_DATA_ERROR;
    }
}

static int GiveUp(Hero& hero, const QuestKind& quest) {
    const HeldQuest* held = FindQuest(hero, quest.Index);
    if (!held || quest.Type == QuestType_New::Main) return ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR;
    if (held == &hero.Special)
        hero.Special = HeldQuest::Offered(quest.Index);
    else
        hero.SideQuests.RemoveAll([&](const HeldQuest& one) { return one.Index == quest.Index; });
    return SUCCESS;
}

// Gives the guardians, tablets and other pieces that quests of the story bring (world/storygifts.txt), when they begin
// or with their reward.
enum class StoryGift { AtOnce, AtItsEnd };
static void GiveForStory(GameServer& server, Session& session, int quest, StoryGift when) {
    for (const Table::Row& gift : server.world.OwnTable("storygifts").Rows()) {
        if (gift.Int("quest") != quest || gift.Int("end") != static_cast<int>(when)) continue;
        const PieceKind kind = KindDrawnAs(GachaType{gift.Int("kind")});
        if (when == StoryGift::AtOnce)
            TakeDrawn(server, session, kind, gift.Int("piece")); // good ones can be drawn again, as a talk explains
        else
            GivePiece(server, session, kind, gift.Int("piece"));
    }
}

// Takes the collected items and pays the reward.
static int Reward(GameServer& server, Session& session, const QuestKind& quest) {
    Player& player = *session.Playing;
    Hero& hero = *player.Self;
    HeldQuest* held = FindQuest(hero, quest.Index);
    if (!held) return ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR;
    RecountThings(player, quest, *held);
    if (!IsReached(quest, *held)) return ENUM_ALL_ERROR_QUEST_ERROR_NOTCLEAR_ERROR;
    if (hero.FreePlaces() < quest.Rewards.Count()) return ENUM_ALL_ERROR_QUEST_REWARD_INVENTORY_EMPTY;

    HandOver(player, quest);
    switch (quest.Type) {
    case QuestType_New::Main:
        hero.Story = HeldQuest::Offered(server.world.Quests.contains(quest.Next) ? quest.Next : 0);
        if (hero.Story.Index == 0) hero.Of<StoryEnd>().Last = quest.Index;
        break;
    case QuestType_New::Special: hero.Special = {}; break;
    default: hero.SideQuests.RemoveAll([&](const HeldQuest& one) { return one.Index == quest.Index; });
    }
    if (quest.Type != QuestType_New::Main) hero.DoneQuests.insert(quest.Index);
    player.Listen(); // somebody offers the next quest, so monsters leave the player alone meanwhile
    PayQuest(player, server.world, quest);
    GiveForStory(server, session, quest.Index, StoryGift::AtItsEnd);
    if (quest.Tutorial == QuestTutorial::SelectsClass) GoWay(server, session);
    return SUCCESS;
}

// Where the player can reach the first goal that is still open.
static Spot NextPlace(const QuestKind& quest, const HeldQuest& held) {
    size_t open = 0;
    while (open < quest.NextPlaces.size() && HasAllBefore(quest, held, static_cast<int>(open) + 1)) ++open;
    const Spot next = open == 0 ? quest.Place : quest.NextPlaces[open - 1];
    return next == Spot{} ? quest.Place : next;
}
// The hunting ground to which a quest leads. There the player is a visitor like any other, with the same terms and for
// the same time; the quest's table has the price of the entrance. Null if it leads elsewhere.
static const DungeonKind* GroundOf(const World& world, const QuestKind& quest) {
    for (const auto& [key, place] : world.Dungeons)
        if (place.Map == quest.Map && place.WayIn() == DungeonKind::Window) return &place;
    return nullptr;
}
static int ReasonAgainstMove(GameServer& server, const Player& player, const QuestKind& quest) {
    Hero& hero = *player.Self;
    const HeldQuest* held = FindQuest(hero, quest.Index);
    if (!held || !held->IsTaken) return ENUM_ALL_ERROR_QUEST_ERROR_EMPTY_ERROR;
    if (!MayBeLed(player, server.world) || !server.world.Maps.contains(quest.Map))
        return ENUM_ALL_ERROR_QUEST_ERROR_WARP_FAIL;
    if (!CanPay(hero, Currency::Coins, PriceOfWay(hero, server.world, quest.MoveCost)))
        return ENUM_ALL_ERROR_WARP_MONEY_ERROR;
    const DungeonKind* ground = GroundOf(server.world, quest);
    return ground ? Places::ReasonAgainst(server, hero, *ground) : SUCCESS;
}

static void TalkForQuest(GameServer& server, Session& session, const QuestKind& quest, uint32_t npc) {
    Player& player = *session.Playing;
    SP_Quest_Process answer;
    answer.iType = static_cast<int>(QUEST_MSG_TYPE::QUEST_MSG_GOAL);
    answer.iQIDX = quest.Index;
    const NpcKind* kind = server.FieldOf(session).TalksTo(player, npc);
    const HeldQuest* held = FindQuest(*player.Self, quest.Index);
    answer.bAnswer = true;
    if (!kind || !held) answer.iResult = ENUM_ALL_ERROR_QUEST_ERROR_TARGET_NULL;
    session.Send(answer);
    if (answer.iResult == SUCCESS) Count(player, server.world, GoalType::Talk, kind->Index);
}

// What the player has chosen with a quest that he has just taken.
static void Choose(GameServer& server, Session& session, const QuestKind& quest, int chosen) {
    switch (quest.Tutorial) {
    case QuestTutorial::ChoosesFaction: // only the first time; later an envoy changes the choice
        if (IsFaction(chosen) && FactionOf(*session.Playing->Self) == 0 && MayJoinFaction(server, session))
            JoinFaction(server, session, chosen);
        break;
    case QuestTutorial::AsksForCalling: ChooseCalling(server, session, chosen); break;
    }
}
static void AcceptQuest(GameServer& server, Session& session, const QuestKind& quest, int chosen,
                        SP_Quest_Process answer) {
    Player& player = *session.Playing;
    const int reason = TakeQuest(server.world, *player.Self, quest);
    session.Send(answer, reason);
    if (reason != SUCCESS) return;
    Begin(player, server.world, quest);
    GiveForStory(server, session, quest.Index, StoryGift::AtOnce);
    Choose(server, session, quest, chosen);
}
static void GoToQuest(GameServer& server, Session& session, const QuestKind& quest, int chosen,
                      SP_Quest_Process answer) {
    Player& player = *session.Playing;
    int reason = ReasonAgainstMove(server, player, quest);
    // One quest asks for a way, which is chosen by setting out.
    if (reason == SUCCESS && quest.Tutorial == QuestTutorial::SelectsClass)
        reason = ChooseWay(*player.Self, quest, chosen);
    session.Send(answer, reason);
    if (reason != SUCCESS) return;
    Pay(player, Currency::Coins, PriceOfWay(*player.Self, server.world, quest.MoveCost));
    const Spot next = NextPlace(quest, *FindQuest(*player.Self, quest.Index));
    const Spot at = server.world.Maps.at(quest.Map).FreeSpotBeside(next);
    const DungeonKind* ground = GroundOf(server.world, quest);
    if (!ground) return server.LoadMap(session, quest.Map, at);
    Places::BeginVisit(server, session, *ground, at);
    SP_MUNPA_RAID_DUNGEON_TIME time; // his client hasn't asked for this ground, so it doesn't know how long he may stay
    time._ui32DungeonTime = static_cast<uint32_t>(Places::SecondsLeft(server, *player.Self));
    session.Send(time);
}
void LeaveQuestPlace(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const int home = IsExiled(hero) ? ExileMap : server.world.Maps.at(hero.Map).RevivalMap;
    server.LoadMap(session, home, server.world.Maps.at(home).Start);
}

static void QuestProcess(GameServer& server, Session& session, const CP_Quest_Process& request) {
    const World& world = server.world;
    using enum QUEST_MSG_TYPE;
    const auto type = static_cast<QUEST_MSG_TYPE>(request.iType);
    // The player has ended or begun a talk.
    if (type == QUEST_MSG_TALK_ORDER || type == QUEST_MSG_NPCTALK_ON_QUEST) return;
    if (type == Mission_Reward) return ClaimMission(session, world, request.iQIDX);
    SP_Quest_Process answer;
    answer.iType = request.iType;
    answer.iQIDX = request.iQIDX;
    answer.bAnswer = true;
    if (type == QUEST_MSG_ESCAPE) {
        session.Send(answer);
        return LeaveQuestPlace(server, session);
    }

    auto known = world.Quests.find(request.iQIDX);
    if (known == world.Quests.end()) return session.Send(answer, ENUM_ALL_ERROR_QUEST_ERROR_DATA_ERROR);
    const QuestKind& quest = known->second;
    Hero& hero = *session.Playing->Self;
    switch (type) {
    case QUEST_MSG_MAIN_ACCEPT:
    case QUEST_MSG_AREA_ACCEPT:
    case QUEST_MSG_SPECIAL_QUEST_ACCEPT: return AcceptQuest(server, session, quest, request.iSelectNum, answer);
    case QUEST_MSG_AREA_DECLINE:
    case QUEST_MSG_SPECIAL_QUEST_CANCLE: return session.Send(answer, GiveUp(hero, quest));
    case QUEST_MSG_MAIN_REWARD:
    case QUEST_MSG_ELSE_REWARD:
    case QUEST_MSG_SPECIAL_QUEST_REWARD:
        answer.iResult = Reward(server, session, quest);
        if (quest.Type == QuestType_New::Main) answer.iVar = StoryIndex(hero, world);
        return session.Send(answer);
    case QUEST_MSG_MAIN_MOVE:
    case QUEST_MSG_AREA_WARP:
    case QUEST_MSG_SPECIAL_QUEST_WARP: return GoToQuest(server, session, quest, request.iSelectNum, answer);
    case QUEST_MSG_GOAL: return TalkForQuest(server, session, quest, request.uUnique);
    default: session.Send(answer, ENUM_ALL_ERROR_FAILED);
    }
}

static const Answers<QuestProcess> requestsOfQuestRequests(Stage::Playing);

} // namespace Server
