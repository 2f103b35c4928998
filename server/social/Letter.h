// Mail of the game and notes of players, as the server keeps them for a character.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "protocol/Limits.h"
#include "server/Days.h"
#include "server/items/OwnedItem.h"

namespace Server {

// What can be taken out of a mail.
struct Gift {
    int Kind = 0;      // an enum_CoinType
    int64_t Value = 0; // an amount, or an item
    int Count = 0;     // of the item
    OwnedItem Thing;   // a certain one, as it once was; without a number any other
};

struct Letter {
    static constexpr uint32_t Kept = Limits::LettersStay * Days::Day;

    uint32_t Id = 0;
    std::string From, Title, Text;
    uint32_t EndsAt = 0;
    bool IsRead = false;
    List<Gift> Gifts;
    int Sort = 0; // of a note: a CP_Note_Send::Receiver

    Mail MailRecord() const;
    NoteList NoteRecord() const;
};

} // namespace Server
