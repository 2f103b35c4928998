// Mail and notes as the server lists them.
#pragma once

#include "engine/Containers.h"
#include "protocol/Social.h"

class ItemLiveData_New;

// What the game sends, with up to four things to take. Each has a kind (m_byType, an enum_CoinType) and an amount or an
// index (m_dwVar1); 0 is an empty place.
struct MailData : Mail {
    explicit MailData(const Mail& received);
    bool IsBound(int place) const { return _ui32Identify4[place] != 0; }
    // The clan that asks him to join it, in the place of things; 0 none.
    uint32_t InvitingClan() const { return m_dwVar1[0] == 0 ? uint32_t{_ui32Identify[0]} : 0; }

    List<std::shared_ptr<ItemLiveData_New>> _LivedataNew; // of items that have their own qualities; else none
};

// What a player wrote.
struct NoteData : NoteList {
    explicit NoteData(const NoteList& received) : NoteList(received) {}
    uint32_t SentAt() const; // server time
    bool IsUnread() const { return m_byRead == 0; }
};
