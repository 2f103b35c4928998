// What both pop-ups of parties have in common: the newer one and that of the older windows.
#pragma once

#include "engine/Component.h"

class Image;
class PartyTabUIContainer;
enum class PartyUIState : int32_t;

// What a pop-up asks.
struct PartyQuestion {
    PartyUIState What;
    std::string Name;        // whom it is about, or whom the player wants to invite
    int Most = 0, Share = 0; // of the settings
    uint32_t Clan = 0;       // that proposes an alliance

    // Sends the player's answer, unless his own party has changed meanwhile.
    void Accept() const;
    void Decline() const;
};

PartyTabUIContainer& OwnParty(); // as the main screen shows it
// A picture that empties while the player can answer.
Routine ShowTimeToAnswer(Ref<Image> fill, float seconds);
