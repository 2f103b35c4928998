// Letters of the game and notes of players, as the server lists them.
#pragma once

#include "engine/Containers.h"
#include "protocol/Social.h"

class ItemLiveData_New;

// A letter from the game, with up to four attachments. Each attachment has a kind (m_byType, a value of enum_CoinType)
// and an amount or an item number (m_dwVar1); an empty place has 0.
struct MailData : Mail {
    explicit MailData(const Mail& received);
    bool IsBound(int place) const { return _ui32Identify4[place] != 0; }

    // Only for attached items with qualities of their own; null for other attachments.
    List<std::shared_ptr<ItemLiveData_New>> _LivedataNew;
};

// A note that another player has written.
struct NoteData : NoteList {
    explicit NoteData(const NoteList& received) : NoteList(received) {}
    uint32_t SentAt() const; // server time
    bool IsUnread() const { return m_byRead == 0; }
};
