// Events of the field, for maps, lists, bars and windows. Whoever wants to hear of one adds a handler beside his class.
// The handler is called at once, within the step that causes the event:
//
//     static const int marks = FieldNews::Left.Add([](Clickable& who) { ... });
//
// Changes that need no value are in game/News.h.
#pragma once

#include "engine/Handlers.h"

#include <span>

class Character;
class Clickable;
class NPC;
class PC;
struct InnerMapInfo;
struct Int3;
struct PartyMember;
struct PartyMemberInfo;
enum class e_StateModifiers : int32_t;

struct FieldNews {
    // --- Who is there
    static Handlers<Character&> Came;     // it has appeared in its place
    static Handlers<Clickable&> Left;     // it is removed from the field; an NPC has no row any more
    static Handlers<Character&> Died;     // it begins to fall
    static Handlers<Character&> LiesDead; // its fall is over
    static Handlers<Character&> SentOn;   // the server has moved it to another tile, to which it now walks
    // What it is for the player: wanted by a quest, a killer, of his clan, on his side. Its name and its mark follow.
    static Handlers<Character&> RoleChanged;

    // --- The party
    static Handlers<> PartyEnded;   // the player no longer has one: see SocialState::EndParty
    static Handlers<> PartyChanged; // other members belong to it
    static Handlers<std::span<const PartyMemberInfo>> PartyListed; // all its places, the leader's first
    static Handlers<const PartyMember&> PartyLifeChanged;          // the life or the energy of this member
    static Handlers<> PartyMoved;                                  // who is marked on maps, or how
    static Handlers<uint32_t> PartyMemberMoved;                    // by his id; raised when the server tells his place

    // --- The own character
    // The server has sent all its data. The value has a bit of MissedNews for each kind of news from while it was away.
    static Handlers<uint32_t> OwnCharacterCame;
    static Handlers<> OwnCharacterAppears; // on a map, where he is about to be put in his place
    static Handlers<> OwnCharacterStands;  // he is there, and nothing is left of the last place
    static Handlers<> OwnCharacterMoved;   // a little further on his way, in this frame
    // The server has confirmed his next tile, or he has arrived on a map: see TellOwnTile in map/MapManage.h.
    static Handlers<const Int3&> OwnTileChanged;
    // He has come to another part of the map, or to another map. Game().MyMapNum has its number.
    static Handlers<const InnerMapInfo&> PlaceEntered;
    static Handlers<> OwnCharacterDies; // windows that would cover that of death close
    // What acts on him, by the id of the buff, of the state such as a stun, and of the item for talismans and short
    // effects. Whatever ends is told before it is removed. All of it is told from TellPlayer in Affected.cpp.
    static Handlers<int> OwnBuffCame, OwnBuffGoes;
    static Handlers<int> OwnStateCame, OwnStateGoes;
    static Handlers<int> OwnItemWorks, OwnItemEnds;
    static Handlers<uint64_t> OwnToolWears; // by the id of the tool that the player gathers with

    // --- Other players whom the player chooses
    static Handlers<PC&> PlayerChosen; // also when the same one is pressed again
    static Handlers<> PlayerLetGo;

    // --- Fights
    static Handlers<Character&, e_StateModifiers, bool> StateChanged; // true: it is in that state now
    static Handlers<> AttackersChanged;                               // who has hit the own character
    // The distances of those that a search has found (FieldObjectManage::list_Research).
    static Handlers<> SearchedMoved;
    // What is left of a boss, in per cent; true: the player has turned to it.
    static Handlers<const NPC&, float, bool> BossLife;
    static Handlers<Character&> NoLongerFought; // the player has turned away from it, or it is about to die
};
