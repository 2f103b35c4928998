// Somebody who has to do with the castle of sieges or a strong point near it: he declares war for one, owns it, or
// fights there, for his clan or for another that pays him.
#pragma once

#include "Wanderer.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "server/castles/Siege.h"

class CastleFighter : public Wanderer {
public:
    using Wanderer::Wanderer;
    static constexpr int MainCastle = 1, FirstPoint = 2, LastPoint = 3; // the latter two are the strong points
    // Milliseconds after a rich clan, as FoundClan makes it, has declared war: when its war begins, and when its master
    // can raise an army for the defence. If he isn't at the castle, his friends win the war at once.
    static constexpr int UntilWarMs = 12'000, UntilRecruitingMs = 13'000;
    // Why the server doesn't let somebody go there.
    enum Refusal { NotYet = 2, OnlyFighters = 4 };
    static constexpr int InnerCourt = 1; // a place of the castle's map, beside those that CastleAction names

    // --- What masters of clans order. An int is the server's result code where nothing else is said
    int Declare(int castle = MainCastle, int64_t coins = CastleAction::LeastPaid, int rubies = 0);
    int Withdraw();
    int RaiseArmy(int rubies = 0, int coins = 0); // the bounty for everybody who fights in the army
    int DisbandArmy();
    bool HasVolunteers(); // somebody wants to join the army
    int AnswerVolunteer(uint32_t who, bool isAdmitted);

    // --- What owners order, too
    int SetTaxes(int percent); // the same tax for everything
    int PayToMembers(int castle, int64_t coins);
    int RaiseDefender(int defender); // by one level
    bool Raises(std::initializer_list<int> defenders);
    int RaiseBuilding(int building);
    int LevelOf(int building);
    int AskForSupport(uint32_t clan);

    // --- Who fights for another clan
    // The army that defends the main castle and the one that attacks it, by their places in the server's list.
    enum Side { Defends, Attacks };
    uint32_t ArmyOf(Side side);
    int ApplyTo(uint32_t army, int castle = MainCastle);
    int TakeReward(int castle = MainCastle);

    // --- The way there. AskTo... only asks whether he may go, GoesTo... also enters the map
    int AskToGo(int place);
    bool GoesTo(int place);
    int AskToFight(int way, int castle = MainCastle); // CastleAction::Attack or Defend
    bool GoesToFight(int way, int castle = MainCastle);

    // --- Fights
    int LifeOf(int npc, Spot from); // its life before the first blow; 0 when no such NPC is there
    bool Fells(int npc, Spot from);
    bool FellsHere(int npc); // one that he sees where he stands

    // --- What he is told
    // Whether he was told of the event since the last call.
    bool Hears(Siege_State event, const std::string& clan = "");
    uint32_t SecondsToWar();
    uint32_t NextWarAt(int castle);         // when the next war begins in which he can take part; 0 without one
    void AwaitWar(int castle = MainCastle); // waits for the next war that begins by itself
    uint32_t OwnerOfCastle();               // asks the server first
    uint32_t OwnerOf(int castle);           // by the last news that he got
    int64_t TaxesOf(int castle);
    int DefencesOf(int castle); // how often its present owner has defended it

private:
    struct Values { // fields of the message, whose meaning depends on the action
        int64_t First = 0;
        int Second = 0;
        uint32_t Third = 0;
    };
    SP_CastleProcess Ask(int action, int castle, const Values& values);
    SP_CastleProcess Ask(int action, int castle = MainCastle) { return Ask(action, castle, Values()); }
    CastleInfo_2914kM LastOf(int castle); // the last news about it

    int heard = 0;
};
