// Somebody who has to do with castles: he declares war for one, owns it, or fights there, for his clan or for another
// that pays him. Most of it is about the castle of sieges, called the main castle, and the strong points near it.
#pragma once

#include "Wanderer.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "server/castles/Armies.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"

// Places on the castle's map from which a building can be struck.
constexpr Spot BeforeTheSouthGate{29, 61}, BeforeTheInnerGate{44, 61}, BeforeTheSignboard{54, 55};

class CastleFighter : public Wanderer {
public:
    using Wanderer::Wanderer;
    static constexpr int MainCastle = OlderCastle::Main;
    static constexpr int FirstPoint = 2, LastPoint = 3; // the strong points
    // Milliseconds after a clan has declared war where all can be tried at once (StandIn::SetTrial): when its war
    // begins, and when friends have won it because nobody has come. Then its master can raise an army for the defence.
    static constexpr int UntilWarMs = 12'000, UntilWonMs = 32'000;
    static constexpr int WarMs = static_cast<int>(Server::WarLasts) * 1000; // how long a war lasts
    static constexpr uint32_t BetweenWars = 1800; // seconds from one war to the next, when they begin by themselves
    // The coins that each fighter of an army gets, whatever his level is.
    static constexpr int64_t PayOfWinner = Server::Volunteer::Pay;

    // --- What masters of clans order. An int is the server's result code where nothing else is said
    int Declare(int castle = MainCastle, int64_t coins = CastleAction::LeastPaid, int rubies = 0);
    int Withdraw();
    int RaiseArmy(int coins = 0, int rubies = 0, int castle = MainCastle); // the bounty for all who fight in the army
    int DisbandArmy();
    bool HasVolunteers(); // somebody wants to join the army
    int AnswerVolunteer(uint32_t who, bool isAdmitted, int castle = MainCastle);

    // --- What owners order, too
    int SetTaxes(int percent); // the same tax for everything
    int PayToMembers(int castle, int64_t coins);
    int RaiseDefender(int defender);                   // a _TextData_CastleInfo::Defender, by one level
    bool Raises(std::initializer_list<int> defenders); // each by one level
    int AskForSupport(uint32_t clan);

    // --- Who fights for another clan
    // The army that defends the main castle and the one that attacks it, by their places in the server's list.
    enum Side { Defends, Attacks };
    uint32_t ArmyOf(Side side);
    int ApplyTo(uint32_t army, int castle = MainCastle);
    int TakeReward(int castle = MainCastle);

    // --- The way there. AskTo... only asks whether he may go, GoesTo... also enters the map
    int AskToGo(int place); // a CastlePlace; SUCCESS or a WayRefusal
    bool GoesTo(int place);
    int AskToFight(int way, int castle = MainCastle); // CastleAction::Attack or Defend
    bool GoesToFight(int way, int castle = MainCastle);

    // Falls where he stands, by foes that an operator's order brings, and returns what that has cost him. AskToComeBack
    // then names a place on the castle's map, as AskToGo does.
    SP_DeadInfos FallsHere();
    int AskToComeBack(int place);

    // --- Fights with those who defend or attack a castle. `npc` is their kind
    // Goes there and strikes once. The life before the blow, 0 when none is there.
    int LifeByAStrikeAt(int npc, Spot from);
    bool FellsFrom(Spot place, int npc); // goes there, and strikes without leaving the place
    bool FellsTowerOfPoint();            // goes to the tower of the strong point where he is
    bool FellsHere(int npc);             // the nearest one that he sees from where he stands; goes after it

    // --- The castles of the newer window, which have battles and not wars: that of this server, and the capital
    // For this server's castle. Both return the clan's coins after it, or -1 when the server refuses.
    int64_t DeclareBattle();
    int64_t TakeBattleBack();
    // UntilBattleMs: from a declaration to its battle
    static constexpr int PriceOfBattle = 1'000'000, UntilBattleMs = 2 * MinuteMs + 1000;
    // Enters the battle, or leaves it. These castles have other numbers than those above.
    enum NewerCastle : int32_t { OfThisServer = HomeCastle, Capital = CastleOfServers };
    bool MoveToBattle(int32_t move, NewerCastle castle = OfThisServer);
    // Grows up (see GrowUp), and then fells the keep in the battle for this server's castle. From then on the castle is
    // his clan's.
    bool TakeKeep();
    bool WinsServerCastle(); // goes from the declaration to the end of the battle

    // --- What he is told
    // Whether he was told of the event since the last call.
    bool Hears(Siege_State event, const std::string& clan = "");
    uint32_t SecondsToWar();                // from now, to the next one for the main castle
    void AwaitWar(int castle = MainCastle); // waits for the next war that begins by itself
    uint32_t OwnerOfCastle();               // asks the server first
    uint32_t LastOwnerOf(int castle);       // by the last news that he got
    int64_t TaxesOf(int castle);
    int DefencesOf(int castle); // how often its present owner has defended it
    enum_CastleState PhaseOfCastle(enum_CastleType type = enum_CastleType::MainCastle); // as the older windows show it

private:
    struct Values { // fields of the message, whose meaning depends on the action
        int64_t First = 0;
        int Second = 0;
        uint32_t Third = 0;
    };
    SP_CastleProcess Ask(int action, int castle, const Values& values);
    SP_CastleProcess Ask(int action, int castle = MainCastle) { return Ask(action, castle, Values()); }
    int64_t AskForBattle(int32_t type);   // a CastleDeclaration
    CastleInfo_2914kM LastOf(int castle); // the last news about it

    int heard = 0;
};
