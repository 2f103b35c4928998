// What the newer pop-up for parties has in common with that of the older windows.
#pragma once

#include "engine/Component.h"

class Image;
class PartyTabUIContainer;
enum class PartyUIState : int32_t;

// The question that a pop-up asks.
struct PartyQuestion {
    PartyUIState What{};
    std::string Name;          // the player whom the question is about, or whom the player wants to invite
    int Most = 0;              // how many members the party can have
    bool SharesThings = false; // members may take each other's things, see protocol/ThingsOnGround.h
    uint32_t Clan = 0;         // the clan that proposes an alliance

    // Sends the answer, unless the player's own party has changed meanwhile.
    void Accept() const;
    void Decline() const;
};

// Whom the question is about, as both pop-ups write him. unique: his id in the field; 0 if it isn't known.
std::string NameInQuestion(const std::string& name, uint32_t unique = 0);
PartyTabUIContainer& OwnParty(); // the party tab of the main screen
// Empties the picture while the player can still answer.
Routine ShowTimeToAnswer(Ref<Image> fill, float seconds);
