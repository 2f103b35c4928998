// A client that is nothing but records, to talk to the stand-in game server.
#pragma once

#include "protocol/AllRecords.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Quests.h"
#include "server/StandIn.h"
#include "server/World.h"
#include "tables/ResultCodes.h"
#include "tools/BareClient.h"

#include <set>

using Server::Spot;

constexpr int NewWeek = 1'749'412'800; // a Monday begins for players, at 5 in the morning, and no month

// What CP_Quest_Process asks for, and what the server tells by the same numbers.
namespace QuestAction {
enum : int32_t {
    Accept = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_ACCEPT), // a quest of the story, as the next ones
    Complete = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_COMPLETE),
    Reward = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_REWARD),
    Move = ToInt(QUEST_MSG_TYPE::QUEST_MSG_MAIN_MOVE),
    AcceptSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_ACCEPT), // one beside it
    GiveUpSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_DECLINE),
    MoveForSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_AREA_WARP),
    RewardSide = ToInt(QUEST_MSG_TYPE::QUEST_MSG_ELSE_REWARD),
    Goal = ToInt(QUEST_MSG_TYPE::QUEST_MSG_GOAL), // how far it has come
};
} // namespace QuestAction

// One player on its way through the game, as a client would go it.
class Wanderer : public BareClient {
public:
    static constexpr int FieldWarp = 3;

    Wanderer(Server::StandIn& server, std::string account = "test1")
        : BareClient(server.GamePort()), server(server), account(std::move(account)) {}

    bool SignIn() {
        if (!Await<SP_Connected>()) return false;
        CP_Login login;
        login.token = server.TokenFor(account);
        Send(login);
        auto answer = Await<SP_Login>();
        auto token = answer && answer->byResult == 1 ? Await<SP_JWT>() : std::nullopt;
        if (!token) return false;
        CharToken = token->szJWT;
        return SignOn(0);
    }
    bool SignOn(int type) {
        CP_CharToken request;
        request.iType = type;
        request.token = CharToken;
        Send(request);
        auto answer = Await<SP_CharToken>();
        return answer && answer->iResult == 1;
    }
    std::optional<SP_CharINFO> ChooseServer(int index = 11) {
        CP_ChannelSelect choice;
        choice.channelSelect = index;
        Send(choice);
        auto answer = Await<SP_ChannelSelect>();
        return answer && answer->iResult == 0 ? Await<SP_CharINFO>() : std::nullopt;
    }
    SP_CharCreate Create(const std::string& name, int job = 1) {
        CP_CharCreate request;
        request.Job = job;
        request.Name = name;
        Send(request);
        return Await<SP_CharCreate>().value_or(SP_CharCreate());
    }
    bool EnterMap() {
        auto order = Await<SP_MapLoad>();
        if (!order) return false;
        Map = order->mapIndex;
        Send(CP_MapLoad_End());
        auto own = Await<SP_MyAppear>();
        if (own) At = Spot::Of(own->_position);
        return own.has_value();
    }
    bool Enter(uint32_t hero) {
        CP_CharSelect choice;
        choice.dwSelectUnique = hero;
        Send(choice);
        auto own = Await<SP_MyCharacterInfo_New>();
        if (own) Own = *own;
        return own && EnterMap();
    }
    // With a fresh character, all the way.
    bool Play(const std::string& name, int job = 1) {
        return SignIn() && ChooseServer() && Enter(Create(name, job).iCharUnique);
    }
    int StepTo(Spot to) {
        CP_Move request;
        request._position = request._TargetPoition = to.Packed();
        Send(request);
        for (;;) {
            auto answer = Await<SP_Move>();
            if (!answer) return -1;
            if (answer->dwFieldUnique != Own.dwFieldUnique) continue;
            At = Spot::Of(answer->_poition);
            return answer->_result;
        }
    }
    bool WarpTo(int warp) {
        CP_Warp request;
        request.iWarpIndex = warp;
        Send(request);
        auto answer = Await<SP_Warp>();
        return answer && answer->iResult == 0 && EnterMap();
    }
    // The answer to a request about a quest; its result is -1 when none comes.
    SP_Quest_Process AskAboutQuest(int type, int quest, uint32_t npc = 0) {
        CP_Quest_Process request;
        request.iType = type;
        request.iQIDX = quest;
        request.uUnique = npc;
        Send(request);
        for (;;) {
            const auto answer = Await<SP_Quest_Process>();
            if (!answer || answer->bAnswer) return answer.value_or(SP_Quest_Process{.iResult = -1});
        }
    }
    int ClaimMission(int mission) {
        constexpr int Claim = 104;
        CP_Quest_Process request;
        request.iType = Claim;
        request.iQIDX = mission;
        Send(request);
        for (;;) {
            auto answer = Await<SP_Quest_Process>();
            if (!answer || answer->iType == Claim) return answer ? int(answer->iResult) : -1;
        }
    }
    // How far it has come, as the server has told last.
    int MissionCount(int mission) {
        Settle();
        int count = 0;
        for (const auto& news : All<SP_Quest_Process>())
            if (news.iQIDX == mission) count = news.iVar;
        return count;
    }
    // What an operator orders for himself.
    static constexpr int Item = OperatorOrder::GiveItem, Warp = OperatorOrder::Warp, Money = OperatorOrder::GiveCoins,
                         Story = OperatorOrder::GoInStory, Level = OperatorOrder::RaiseLevel,
                         Silver = OperatorOrder::GiveSilver, LaterOn = OperatorOrder::GoOnLater,
                         Buff = OperatorOrder::PutBuffOn;
    void Order(int type, int value, int count = 0, int count2 = 0) {
        CP_GM_Msg order;
        order.iType = type;
        order.iIndex = value;
        order.iCnt = count;
        order.iCnt2 = count2;
        Send(order);
    }
    uint64_t Give(int item, int count = 1) {
        Order(Item, item, count);
        for (;;)
            if (const auto news = Await<SP_Item>(); !news || news->item.iIndex == item)
                return news ? news->item.i64unique : 0;
    }
    // The result, when it was told; place is where a charm leads.
    int Use(int item, uint64_t unique, int place = 0) {
        CP_ItemUse request;
        request.ItemIndex = item;
        request.u64ItemUnique = unique;
        request.ItemCount = 1;
        request.padding = place;
        Send(request);
        const auto answer = Await<SP_ItemUse>();
        return answer ? int{answer->iResult} : -1;
    }
    // One that it had from the start.
    int Use(int item) {
        for (const ItemInfo_New& held : Own.ItemLiveData)
            if (held.iIndex == item) return Use(item, held.i64unique);
        return -1;
    }
    bool GoTo(int map, Spot to) {
        Order(Warp, map, to.X, to.Y);
        return EnterMap();
    }
    // A clan of his own, rich enough for everything; its number.
    uint32_t FoundClan(const std::string& name = "달빛문") {
        server.MakeClansRich();
        Order(Money, 400'000);
        CP_Munpa_Make clan;
        clan.strName = name;
        Send(clan);
        const auto answer = Await<SP_Munpa_Make>();
        return answer && answer->iResult == 0 ? answer->_Munpa_Info.munpaUnique : 0;
    }
    int Join(uint32_t clan) {
        CP_Munpa request;
        request.iType = ClanAction::Apply;
        request.uUnique = clan;
        Send(request);
        const auto answer = Await<SP_Munpa>();
        return answer ? int{answer->iResult} : -1;
    }
    // Its master makes another member the next one; the result.
    int HandClanTo(const Wanderer& next) {
        CP_Munpa request;
        request.iType = ClanAction::ChangeRank;
        request.uUnique = next.Own.dwCharacterUnique;
        request.iVar1 = static_cast<int>(MunpaMemberClass::Master);
        Send(request);
        const auto answer = Await<SP_Munpa>();
        return answer ? int{answer->iResult} : -1;
    }
    // Back to the list of characters.
    bool SignOut() {
        Send(CP_RETURN_CHARSELECT());
        return Await<SP_RETURN_CHARSELECT>().has_value();
    }
    bool Delete() {
        if (!SignOut() || !ChooseServer()) return false;
        CP_CharCreate deletion;
        deletion.iType = CharacterAction::Delete;
        deletion.iDelUnique = Own.dwCharacterUnique;
        Send(deletion);
        const auto answer = Await<SP_CharCreate>();
        server.Pass(61'000);
        return answer && answer->iResult == 0;
    }
    // Where a monster stands by now.
    Spot SpotOf(uint32_t id) {
        Spot at;
        for (const auto& appear : All<SP_NPCAppear>())
            if (appear.dwFieldUnique == id) at = Spot::Of(appear._position);
        for (const auto& move : All<SP_NPCMove>())
            if (move.dwFieldUnique == id) at = Spot::Of(move._position);
        return at;
    }
    bool IsDead(uint32_t id) {
        for (const auto& death : All<SP_Die>())
            if (death.dwFieldUnique_die == id) return true;
        return false;
    }
    // The nearest living one in view; 0 when there is none.
    uint32_t Nearest(int kind) {
        Settle();
        uint32_t nearest = 0;
        for (const auto& appear : All<SP_NPCAppear>()) {
            const uint32_t id = appear.dwFieldUnique;
            if (appear._NpcIndex == kind && !IsDead(id) && !Lost.contains(id) && At.Sees(SpotOf(id)) &&
                (nearest == 0 || SpotOf(id).StepsTo(At) < SpotOf(nearest).StepsTo(At)))
                nearest = id;
        }
        return nearest;
    }
    // Until all that the server has said so far is here.
    void Settle() {
        Send(CP_Ping());
        Await<SP_Ping>();
    }
    bool WalkNear(uint32_t id) {
        int side = 1;
        for (int steps = 0; steps < 200; steps++) {
            const Spot goal = SpotOf(id);
            if (goal.StepsTo(At) <= 1) return true;
            const int x = (goal.X > At.X) - (goal.X < At.X), y = (goal.Y > At.Y) - (goal.Y < At.Y);
            if (StepTo({At.X + x, At.Y + y}) == 0) continue;
            if (x != 0 && y != 0 && (StepTo({At.X + x, At.Y}) == 0 || StepTo({At.X, At.Y + y}) == 0)) continue;
            // Something stands in the way: around it, at the other side the next time.
            for (int aside = 0; aside <= steps / 10; aside++) StepTo({At.X - side * y, At.Y + side * x});
            side = -side;
        }
        return false;
    }
    // Who goes along with him though nobody plays them, as the list of the party shows them.
    List<PartyMemberInfo> Companions() {
        Settle();
        const auto lists = All<SP_Party_MemberInfo>();
        List<PartyMemberInfo> all;
        for (int i = 1; !lists.Empty() && i < 4; i++) // its first one is the player
            if (lists.Last().PartyMemberInfo[i].charunique != 0) all.Add(lists.Last().PartyMemberInfo[i]);
        for (PartyMemberInfo& each : all)
            for (const SP_Party_Info& news : All<SP_Party_Info>())
                if (news.dwMemberUnique == each.charunique) each.fHp = news.iValue;
        return all;
    }
    void Strike(uint32_t id) {
        CP_Attack request;
        request.dwFieldUnique = id;
        Send(request);
    }
    void WantToFight(bool wants = true) { // with other players
        CP_PK_MODE mode;
        mode.i32Mode = wants;
        Send(mode);
    }
    // Whether he may strike another player, who may suffer nothing by chance.
    bool Hits(const Wanderer& other) {
        server.Pass(1000);
        Strike(other.Own.dwFieldUnique);
        return Await<SP_Attack>()->_result != ENUM_ALL_ERROR_ATTACK_NOT_TARGET;
    }
    // As strong as levels and a smith make him.
    void GrowUp() {
        constexpr int LastLevel = 150, DragonsWeapons = 1500, DragonsArmour = 1701;
        const int job = static_cast<int>(Own._PC_Info.dwDetail >> 5 & 15);
        Order(Level, LastLevel);
        for (const uint64_t own : Own.u64ItemUnique) {
            CP_Dequip piece;
            piece.u64ItemUnique = own;
            if (own != 0) Send(piece);
        }
        for (const int item : {DragonsWeapons + job, DragonsArmour, DragonsArmour + 1, DragonsArmour + 2}) {
            CP_Equip piece;
            piece.u64ItemUnique = Give(item);
            Send(piece);
            Await<SP_myEquip>();
        }
    }
    // To the battle for a castle, or out of it.
    bool MoveToBattle(int32_t move, int castle = ServerCastle) {
        CP_TAVRIN_CASTLE_BATTLEMAP way;
        way.i32CastleIndex = castle;
        way.i32Type = move;
        Send(way);
        return EnterMap();
    }
    // In the battle for this server's castle, so that it is his clan's from then on.
    bool TakeKeep() {
        constexpr int Keep = 978;
        GrowUp();
        CP_TAVRIN_CASTLE_BATTLEMAP way;
        way.i32CastleIndex = ServerCastle;
        way.i32Type = BattleMove::ToTower;
        way.i32WarpIndex = 3;
        Send(way);
        if (!EnterMap()) return false;
        server.Pass(1100);
        const uint32_t keep = Nearest(Keep);
        for (int blows = 0; blows < 300 && keep != 0 && !IsDead(keep) && WalkNear(keep); blows++) {
            Strike(keep);
            server.Pass(600);
            Settle();
        }
        server.Pass(1100);
        return IsDead(keep);
    }
    // Kills one of these. They wander behind trees and out of sight; then the search begins anew.
    bool Hunt(int kind) {
        return Hunt(kind, [this] { return WarpTo(FieldWarp); });
    }
    template <typename Return>
    bool Hunt(int kind, Return back) {
        for (int tries = 0; tries < 20; tries++) {
            const uint32_t id = Nearest(kind);
            for (int blows = 0; blows < 60 && id != 0 && WalkNear(id); blows++) {
                Strike(id);
                server.Pass(600);
                Settle();
                if (IsDead(id)) return true;
            }
            if (id != 0)
                Lost.insert(id); // it may have gone long ago
            else
                Lost.clear(); // or stand elsewhere by now
            server.Pass(3000);
            if (!back()) return false;
            for (int steps = 0; steps < 3 * tries; steps++) StepTo({At.X + 1, At.Y}); // further every time
        }
        return false;
    }

    Server::StandIn& server;
    const std::string account;
    std::string CharToken;
    SP_MyCharacterInfo_New Own;
    int Map = 0;
    Spot At;
    std::set<uint32_t> Lost;
};
