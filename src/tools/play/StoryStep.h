// What the story asks of the player next, as he reads it in the list of quests, on the map and from the marks over
// heads.
#pragma once

#include "engine/Math.h"
#include "engine/Ref.h"

class NPC;

struct StoryStep {
    enum class Kind {
        None,         // no character is in the field, or the story is over
        Press,        // the quest is offered or done; a press on it goes on
        HuntForLevel, // the next quest needs a higher level
        Talk,         // to Who
        Hunt,         // Who, or whoever carries what is wanted
        Use,          // Thing, near Place
        Wear,         // Thing
        Gather,       // by standing still at Place
        WinPlace,     // the dungeon on Map
    };
    Kind What = Kind::None;
    int Quest = 0, Who = 0, Thing = 0;
    int Map = 0;
    std::optional<Int3> Place; // none when the map says it all
    int Reach = 0;             // how many tiles from Place it can be done
    int Price = 0;             // in coins, of being led there

    static StoryStep Next();
    bool IsMap() const;                 // the player is on its map
    int TilesAway() const;              // from Place, on its map
    bool IsAbout(const NPC& npc) const; // whether he is to be talked to or fought for it
    Ref<NPC> Nearest() const;           // of those; null if nobody is there
};
