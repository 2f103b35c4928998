// What happens in the field, for whoever shows it: maps, lists, bars and windows. One that wants to hear of it adds
// itself beside its class and is told inside the step that does it:
//
//     static const int marks = FieldNews::Left.Add([](Clickable& who) { ... });
//
// What has changed without a value is told by game/News.h.
#pragma once

#include "engine/Handlers.h"

class Character;
class Clickable;
class NPC;
class PC;
enum class e_StateModifiers : int32_t;

struct FieldNews {
    // --- Who is there
    static Handlers<Character&> Came;        // it stands in its place
    static Handlers<Clickable&> Left;        // it goes back to its pool
    static Handlers<Character&> Died;        // it falls
    static Handlers<Character&> LiesDead;    // it has fallen
    static Handlers<Character&> SentOn;      // the server has it on another tile now, to which it walks
    static Handlers<Character&> RoleChanged; // what it is to the player: wanted by a quest, a killer, of his clan

    // --- The party
    static Handlers<> PartyEnded;               // with the character that belonged to it
    static Handlers<> PartyChanged;             // who belongs to it
    static Handlers<> PartyMoved;               // where they all are, or how they are marked
    static Handlers<uint32_t> PartyMemberMoved; // that one, by its id

    // --- The own character
    // The server has told all about it, and by bits what it has missed while it was away: see those who add themselves.
    static Handlers<uint32_t> OwnCharacterCame;
    static Handlers<> OwnCharacterAppears; // on a map
    static Handlers<> OwnCharacterMoved;
    static Handlers<bool> OwnCharacterDies; // true: it was hunting by itself. What covers the way back to life goes
    static Handlers<int> OwnBuffCame, OwnBuffGoes;  // or a state; the second while it still has it
    static Handlers<int> OwnItemWorks, OwnItemEnds; // the same for talismans and short effects, by their items
    static Handlers<uint64_t> OwnToolWears;         // the one that the player gathers with

    // --- Other players whom the player chooses
    static Handlers<PC&> PlayerChosen; // also when that one is pressed again
    static Handlers<> PlayerLetGo;

    // --- Fights
    static Handlers<Character&, e_StateModifiers, bool> StateChanged; // it is in that state now, or no longer
    static Handlers<> AttackersChanged;                               // who has hit the own character
    static Handlers<> SearchedMoved; // how far those are whom a search has found: FieldObjectManage::list_Research
    // What is left of a boss, in per cent; true: the player has turned to it.
    static Handlers<const NPC&, float, bool> BossLife;
    static Handlers<Character&> NoLongerFought; // the player has turned away from it, or it is about to die
};
