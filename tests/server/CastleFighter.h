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
    // After the declaration of a rich clan, as FoundClan makes it, its war begins; for a master who isn't at the castle
    // friends win it at once. A second later he can raise an army for the defence.
    static constexpr int UntilWarMs = 12'000, UntilRecruitingMs = 13'000;
    // Why somebody can't go there.
    enum Refusal { NotYet = 2, OnlyFighters = 4 };
    static constexpr int InnerCourt = 1; // a place of the castle's map, beside those that CastleAction names

    // --- What masters of clans order. These give the result, as do all that say no other thing.
    int Declare(int castle = MainCastle, int64_t coins = CastleAction::LeastPaid, int rubies = 0);
    int Withdraw();
    int RaiseArmy(int rubies = 0, int coins = 0); // the bounty for all who fight in it
    int DisbandArmy();
    bool HasVolunteers(); // who want to join it
    int AnswerVolunteer(uint32_t who, bool isAdmitted);

    // --- What owners order, too
    int SetTaxes(int percent); // the same for everything
    int PayToMembers(int castle, int64_t coins);
    int RaiseDefender(int defender); // by one level
    bool Raises(std::initializer_list<int> defenders);
    int RaiseBuilding(int building);
    int LevelOf(int building);
    int AskForSupport(uint32_t clan);

    // --- Who fights for another clan
    // That which defends the main castle or attacks it, as armies are listed.
    enum Side { Defends, Attacks };
    uint32_t ArmyOf(Side side);
    int ApplyTo(uint32_t army, int castle = MainCastle);
    int TakeReward(int castle = MainCastle);

    // --- The way there: whether he may go, and with it the way itself
    int AskToGo(int place);
    bool GoesTo(int place);
    int AskToFight(int way, int castle = MainCastle); // CastleAction::Attack or Defend
    bool GoesToFight(int way, int castle = MainCastle);

    // --- Fights
    int LifeOf(int npc, Spot from); // before the first blow; 0 when nobody like that is there
    bool Fells(int npc, Spot from);
    bool FellsHere(int npc); // one of those that he sees

    // --- What he is told
    // Whether that was told since the last time.
    bool Hears(Siege_State event, const std::string& clan = "");
    uint32_t SecondsToWar();
    uint32_t NextWarAt(int castle);         // in the list of those in which he can take part; 0 none
    void AwaitWar(int castle = MainCastle); // the next one that begins by itself
    uint32_t OwnerOfCastle();               // asks for it first
    uint32_t OwnerOf(int castle);           // as he was told last
    int64_t TaxesOf(int castle);
    int DefencesOf(int castle); // by its present owner

private:
    struct Values { // of the message, which mean something else for each action
        int64_t First = 0;
        int Second = 0;
        uint32_t Third = 0;
    };
    SP_CastleProcess Ask(int action, int castle, const Values& values);
    SP_CastleProcess Ask(int action, int castle = MainCastle) { return Ask(action, castle, Values()); }
    CastleInfo_2914kM LastOf(int castle); // what he was told last

    int heard = 0;
};
