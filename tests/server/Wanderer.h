// A player on his way through the game. To the stand-in server he is a client like any other: he sends messages, and
// knows only what the server has told him.
#pragma once

#include "ContentNumbers.h"
#include "QuestActions.h"
#include "protocol/AllRecords.h"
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

constexpr int NewWeek = 1'749'412'800; // at this moment a Monday begins for players, at 5 in the morning, but no month
// For server.Pass. After a moment the server has noticed what has just happened. What is due after a second comes a
// little later, so SecondMs is longer than a second.
constexpr int MomentMs = 100, SecondMs = 1100, MinuteMs = 60'000;

// Places on the first map: where new characters begin, where players may fight each other, and where dummies stand.
constexpr Spot VillageSquare{156, 44}, OutsideTheVillage{118, 49}, BeforeTheDummies{163, 38};
constexpr Spot Beside(Spot place) { // the next tile
    return {place.X + 1, place.Y};
}

// What a new character has.
constexpr int CoinsAtFirst = 300, DiamondsAtFirst = 500, SilverAtFirst = 300, PotionsAtFirst = 20;

// How the server's log begins to tell of an error in what goes on by itself.
constexpr const char* FailedStep = "A step of the world has failed";

// Only what is called Known, here and in derived classes, leaves all news to Await. After any other question or deed
// Await may find only what comes later, see Settle.
class Wanderer : public BareClient {
public:
    explicit Wanderer(Server::StandIn& server, std::string account = "test1");
    ~Wanderer(); // fails the test if the log tells of a failed step

    // --- The way in
    // Signs in with a new character, and enters the game.
    bool Play(const std::string& name, PCJob job = PCJob::SwordsMan);
    // The same with the character that the account has already.
    bool ComeBack();
    // SignIn signs in with the account, TakeUp over a new connection with the token of a lost one. Both go as far as
    // the choice of a server.
    bool SignIn();
    bool TakeUp(const std::string& token);
    static constexpr int FirstServer = 11;
    std::optional<SP_CharINFO> ChooseServer();
    SP_CharCreate Create(const std::string& name, PCJob job = PCJob::SwordsMan);
    bool Enter(uint32_t hero);
    // SignOut leads back to the list of characters, and EnterAgain from there into the game. Delete signs out and
    // deletes the character.
    bool SignOut();
    bool EnterAgain();
    bool Delete();
    int TakeName(const std::string& name); // for a ticket that an operator's order gives him; a RenameAnswer

    // --- Places
    static constexpr int VillageWarp = 1, HerbalistWarp = 2, FieldWarp = 3, WolvesWarp = 4, FoxPassWarp = 5;
    bool EnterMap(); // to which the server has ordered him
    bool WarpTo(int warp);
    bool GoTo(int map, Spot to); // by an operator's order
    int StepTo(Spot to);         // the server's result code
    bool StepTowards(Spot to);   // goes past what stands in the way
    bool WalkNear(uint32_t id);
    bool EnterDungeon(int dungeon, int floor = 1);
    bool LeaveDungeon();
    bool EnterRaid(int raid, int step);

    // --- What he has been told
    // Waits until everything that the server has said so far is here. Await then finds only what comes later.
    void Settle();
    // Waits for the next news of this type that fits, and skips the others; empty if none comes.
    template <typename News, typename Fits>
    std::optional<News> AwaitWhere(const Fits& fits) {
        std::optional<News> news = Await<News>();
        while (news && !fits(*news)) news = Await<News>();
        return news;
    }
    // Lets the world's time pass until isTrue finds what it waits for in the news, and returns whether it has come. It
    // waits no longer than longestMs.
    bool AwaitThat(const std::function<bool()>& isTrue, int longestMs);
    // The id of the nearest living character of that kind in view; 0 when there is none.
    uint32_t Nearest(int kind);
    // Companions that no player controls, as the list of his party shows them.
    List<PartyMemberInfo> Companions();
    // These also wait for everything that the server has said so far.
    int64_t KnownCoins();
    int KnownLife();
    Spot KnownSpotOf(uint32_t id); // where a monster stands by now
    bool IsKnownDead(uint32_t id);
    List<PartyMemberInfo> KnownCompanions(); // as Companions

    // --- Things
    uint64_t HeldFromStart(int item) const; // the item's unique number; 0 without one
    uint64_t Give(int item, int count = 1); // by an operator's order; returns the unique number
    void FillBag();                         // with swords, until nothing more finds room
    // The result code, if the server has sent one; `place` is where a charm leads.
    int Use(int item, uint64_t unique, int place = 0);
    int Use(int item);      // uses one that he had from the start
    bool DrinksOften();     // as often as the missions of drinkers ask for, of the potions that he had from the start
    uint64_t Got(int item); // the last one that he was told of; 0 for none
    bool PutOn(uint64_t unique);
    bool TakeOff(uint64_t unique);
    void ThrowAway(uint64_t unique, int count = 1);
    void ChangeLock(uint64_t unique); // locks a thing, or unlocks it again
    void PickUp(uint32_t loot);       // asks for something that lies on the ground
    int Buy(int goods);               // from the cash shop; the result code
    // Puts things up in the market, together for that price; the result code.
    int Sell(uint64_t unique, int count, uint32_t price);
    bool EnterAllInBook(); // hands in whatever the item book still takes
    bool RaiseSoulFire();  // the first one; gets enough seeds, since a try may fail
    int TakeMail(uint32_t mail);
    int TakeAllMail(); // also takes the gifts in it; the result code, like the one before

    // --- Fights
    static constexpr int BlowMs = 600;    // from one blow to the next
    static constexpr int RestMs = 3000;   // from one hunt to the next; monsters need some seconds to come back
    static constexpr int MostBlows = 300; // at one foe, before he gives up
    void Strike(uint32_t id);
    void Cast(int skill, uint32_t target);
    SP_Skill_Upgrade RaiseSkill(int skill, int level);
    SP_CharStatUp SpendOnStrength(int points); // the server's answer; he mustn't have spent any points before
    // Both go after the foe and strike it, but at most so many times. Fells returns whether it has fallen, StrikesUntil
    // whether isEnough was true.
    bool Fells(uint32_t id);
    bool StrikesUntil(uint32_t id, const std::function<bool()>& isEnough, int most = MostBlows, int pauseMs = BlowMs);
    void StandUp();       // where he fell
    bool RiseInVillage(); // without paying for it
    // Kills one monster of that kind. Monsters wander behind trees and out of sight. Then `back` leads him to their
    // place again, or else he goes back to the field, and the search begins anew.
    bool Hunt(int kind);
    bool Hunt(int kind, const std::function<bool()>& back);
    bool HuntHere(int kind);             // for places that he can't leave
    void WantToFight(bool wants = true); // whether he wants to fight other players
    // Strikes another player, and returns whether the server has allowed it. The blow may miss all the same.
    bool StrikesIfAllowed(const Wanderer& other);
    bool Defeats(Wanderer& other); // strikes until the other player has fallen, who mustn't have fallen before

    // --- Talk
    void Say(enum_ChatType channel, const std::string& text);
    int WhispersTo(const char* name); // chooses to whom the next whispers go; what SP_Chat_Whisper answers
    // All lines that players have said so far, each as "channel name: text|", such as "Server 홍길동: 여기요|". In
    // whispers the name is the other one's: "Whisper to", "Whisper from" or, when it was blocked, "Whisper kept from"
    // him.
    std::string Heard();
    int ChangeBlock(int action, const std::string& name); // blocks a player or releases him; the result code

    // --- Parties
    // Each returns the result code. The other player is named by his name or by his number.
    int AskParty(int action, const std::string& name = "");
    int AskParty(int action, uint32_t unique);
    int MakeParty(int most); // for so many members
    int ChangeParty(int most, bool sharesThings = false);
    bool TakeAlong(Wanderer& other); // makes a party that he leads, and takes the other player into it

    // --- Tasks
    // The server's answer to a request about a quest; its result is -1 when none comes.
    SP_Quest_Process AskAboutQuest(int action, int quest, uint32_t npc = 0);
    int ClaimMission(int mission);
    int MissionCount(int mission); // how far it has come

    // --- Clans
    // Founds a clan of his own, which is rich enough for everything, and returns its number.
    uint32_t FoundClan(const std::string& name = "달빛문");
    int Join(uint32_t clan);
    // Clans that nobody plays: the Dragons have the castle of sieges and take in everybody at once, the Tigers want
    // both castles and first think about an application.
    static constexpr uint32_t Dragons = 1, Tigers = 2;
    static constexpr int UntilTakenInMs = 62'000;
    // Does something in the clan, to himself or to another player, and returns the server's answer.
    SP_Munpa ActInClan(int action, uint32_t unique = 0, int value = 0);
    int HandClanTo(const Wanderer& next); // makes another member the next master; the result code

    // --- What an operator orders for himself
    static constexpr int Item = OperatorOrder::GiveItem, Warp = OperatorOrder::Warp, Money = OperatorOrder::GiveCoins,
                         Story = OperatorOrder::GoInStory, Level = OperatorOrder::RaiseLevel,
                         Silver = OperatorOrder::GiveSilver, LaterOn = OperatorOrder::GoOnLater,
                         Buff = OperatorOrder::PutBuffOn;
    void Order(int type, int value, int count = 0, int count2 = 0);
    void SkipDays(int days); // for everybody; nothing happens on the skipped days
    void SkipHours(int hours, int minutes = 0);
    // Makes him as strong as levels and a smith can.
    void GrowUp();

    std::string CharToken;      // the token with which he signs on
    SP_MyCharacterInfo_New Own; // his character, as it was when he came into the game
    int Map = 0;
    Spot At;
    std::set<uint32_t> Lost; // monsters that he doesn't look for any more

protected:
    Server::StandIn& server;

private:
    bool SignOn(bool isTakenUp);
    void CatchUp(); // for whatever is called Known
    Spot SpotOf(uint32_t id);
    bool HasDied(uint32_t id);
    int AskForMail(int which, uint32_t mail);
    int AskParty(const CP_Party& request);

    const std::string account;
};
