// Mails from the game and notes between players, as the server keeps them.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "server/items/OwnedItem.h"

class Json;
enum class enum_CoinType : int32_t;

namespace Server {

// What a mail brings: a sum of money, or an item.
struct Gift {
    static Gift Money(enum_CoinType kind, int64_t amount);
    // New ones. step: how far equipment is enhanced already
    static Gift Things(int item, int count, Origin origin = Origin::Sold, int step = 0);
    static Gift OwnThing(const OwnedItem& thing); // one that the player had before

    enum_CoinType Kind{}; // which money, or Item
    int64_t Amount = 0;   // of the money
    // The item. Of a new one, which has no Unique yet, this says only what it is, how many there are, and its Step; the
    // rest comes about when it is taken.
    OwnedItem Thing;
    Origin From = Origin::Sold; // where a new one comes from

    bool IsItem() const;
    bool IsNew() const { return Thing.Unique == 0; }
    bool IsBound() const { return IsNew() ? From == Origin::Bound : Thing.IsBound; }
    void ReadOlder(const Json& from); // older servers have saved the amount, or the item's number, as one value
};

// Who sends the mails of the game itself, in all windows; those of clans have the clan's name.
namespace MailFrom {
inline constexpr const char* KeeperOfThings = "객주 김서방"; // also what the bag had no room for
inline constexpr const char* Castle = "문파성";
inline constexpr const char* ItemBook = "도감";
inline constexpr const char* Rankings = "순위";
inline constexpr const char* LuckyAuction = "행운왕";
} // namespace MailFrom

struct Letter {
    // Sets its end. Notes always stay as long as Limits say, since clients tell from their end when they were sent
    // (NoteData::SentAt).
    void KeepFrom(uint32_t now);
    bool IsOver(uint32_t now) const { return EndsAt <= now; } // then EndLetters (Mail.cpp) deletes it, with its gifts

    uint32_t Id = 0;
    std::string From, Title, Text;
    uint32_t EndsAt = 0;
    bool IsRead = false;
    List<Gift> Gifts;
    int Sort = 0; // for notes: a CP_Note_Send::Receiver

    Mail MailRecord() const;
    NoteList NoteRecord() const;
};

} // namespace Server
