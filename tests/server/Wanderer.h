// A player on his way through the game, as a client would go it: he is nothing but records to the stand-in server, and
// knows what that has told him.
#pragma once

#include "ContentNumbers.h"
#include "QuestActions.h"
#include "protocol/AllRecords.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/LoginAnswers.h"
#include "protocol/enums/OperatorOrders.h"
#include "protocol/enums/Social.h"
#include "server/StandIn.h"
#include "server/World.h"
#include "tables/ResultCodes.h"
#include "tools/BareClient.h"

#include <set>

using Server::Spot;

constexpr int NewWeek = 1'749'412'800; // a Monday begins for players, at 5 in the morning, and no month
// For Pass: a second counts once it is over.
constexpr int SecondMs = 1100, MinuteMs = 60'000;

class Wanderer : public BareClient {
public:
    explicit Wanderer(Server::StandIn& server, std::string account = "test1");

    // --- The way in
    // All of it, with a fresh character.
    bool Play(const std::string& name, PCJob job = PCJob::SwordsMan);
    // The same with the character that the account has.
    bool ComeBack();
    // Up to the choice of a server: with the account, or over a new connection with the token of a lost one.
    bool SignIn();
    bool TakeUp(const std::string& token);
    static constexpr int FirstServer = 11;
    std::optional<SP_CharINFO> ChooseServer();
    SP_CharCreate Create(const std::string& name, PCJob job = PCJob::SwordsMan);
    bool Enter(uint32_t hero);
    // Back to the list of characters, from there into the game again, or never more.
    bool SignOut();
    bool EnterAgain();
    bool Delete();

    // --- Places
    static constexpr int VillageWarp = 1, HerbalistWarp = 2, FieldWarp = 3, WolvesWarp = 4, FoxPassWarp = 5;
    bool EnterMap(); // to which the server has ordered him
    bool WarpTo(int warp);
    bool GoTo(int map, Spot to); // by an operator's order
    int StepTo(Spot to);         // the result
    bool StepTowards(Spot to);   // or past what stands in between
    bool WalkNear(uint32_t id);
    bool EnterDungeon(int dungeon, int floor = 1);
    bool EnterRaid(int raid, int step);
    // To the battle for a castle, or out of it.
    bool MoveToBattle(int32_t move, int castle = ServerCastle);

    // --- What he has been told
    // Until all that the server has said so far is here.
    void Settle();
    int64_t Coins();
    int Life();
    // The nearest living one in view; 0 when there is none.
    uint32_t Nearest(int kind);
    Spot SpotOf(uint32_t id); // where a monster stands by now
    bool IsDead(uint32_t id);
    // Who goes along with him though nobody plays them, as the list of the party shows them.
    List<PartyMemberInfo> Companions();

    // --- Things
    uint64_t HeldFromStart(int item) const;            // 0 without one
    uint64_t Give(int item, int count = 1);            // by an operator's order
    void FillBag();                                    // with swords
    int Use(int item, uint64_t unique, int place = 0); // the result, when it was told; place is where a charm leads
    int Use(int item);                                 // one that he had from the start
    uint64_t Got(int item);                            // the last one that he was told of; 0 none
    bool PutOn(uint64_t unique);
    bool TakeOff(uint64_t unique);
    void ThrowAway(uint64_t unique, int count = 1);
    int TakeAllMail(); // with the gifts in it; the result

    // --- Fights
    void Strike(uint32_t id);
    void Cast(int skill, uint32_t target);
    SP_Skill_Upgrade RaiseSkill(int skill, int level);
    // Blow by blow, as many as it takes, or until something else has happened.
    bool Fells(uint32_t id);
    bool StrikesUntil(uint32_t id, const std::function<bool()>& isEnough, int most = 300); // whether it has
    void StandUp();                                                                        // where he fell
    // Kills one of these. They wander behind trees and out of sight; then the search begins anew, back in the field.
    bool Hunt(int kind);
    bool Hunt(int kind, const std::function<bool()>& back);
    bool HuntHere(int kind);             // where there is no other place to go to
    void WantToFight(bool wants = true); // with other players
    // Whether he may strike another player, who may suffer nothing by chance.
    bool Hits(const Wanderer& other);
    bool Defeats(Wanderer& other); // for the first time, with as many blows as it takes
    // In the battle for this server's castle, so that it is his clan's from then on.
    bool TakeKeep();

    // --- Talk
    void Say(enum_ChatType channel, const std::string& text);
    int WhispersTo(const char* name); // the next whispers; the result
    // All lines of players so far, each as "channel name: text|"; "<" marks a whisper to him, "!" one that is blocked.
    std::string Heard();

    // --- Parties
    int AskParty(int action, const std::string& name = "", uint32_t unique = 0, int most = 0); // the result
    bool TakeAlong(Wanderer& other); // in a party that he makes and leads

    // --- Tasks
    // The answer to a request about a quest; its result is -1 when none comes.
    SP_Quest_Process AskAboutQuest(int action, int quest, uint32_t npc = 0);
    int ClaimMission(int mission);
    int MissionCount(int mission); // how far it has come

    // --- Clans
    // A clan of his own, rich enough for everything; its number.
    uint32_t FoundClan(const std::string& name = "달빛문");
    int Join(uint32_t clan);
    // To himself or to another one; the answer.
    SP_Munpa ActInClan(int action, uint32_t unique = 0, int value = 0);
    int HandClanTo(const Wanderer& next); // makes another member the next master; the result
    // Declares the battle for this server's castle, or takes that back. What the clan has left then; -1 when it can't
    // be.
    int64_t DeclareBattle(int32_t type = CastleDeclaration::Pay);
    static constexpr int PriceOfBattle = 1'000'000, UntilBattleMs = 2 * MinuteMs + 1000; // from a declaration on
    bool WinsServerCastle(); // from its declaration to the end

    // --- What an operator orders for himself
    static constexpr int Item = OperatorOrder::GiveItem, Warp = OperatorOrder::Warp, Money = OperatorOrder::GiveCoins,
                         Story = OperatorOrder::GoInStory, Level = OperatorOrder::RaiseLevel,
                         Silver = OperatorOrder::GiveSilver, LaterOn = OperatorOrder::GoOnLater,
                         Buff = OperatorOrder::PutBuffOn;
    void Order(int type, int value, int count = 0, int count2 = 0);
    void SkipDays(int days); // for everybody; nothing happens in between
    void SkipHours(int hours, int minutes = 0);
    // As strong as levels and a smith make him.
    void GrowUp();

    std::string CharToken;      // with which he signs on
    SP_MyCharacterInfo_New Own; // as he was when he came into the game
    int Map = 0;
    Spot At;
    std::set<uint32_t> Lost; // monsters that he looks for no more

protected:
    Server::StandIn& server;

private:
    bool SignOn(bool isTakenUp);

    const std::string account;
};
