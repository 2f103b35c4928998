/*
 * Makes the gifts that mails carry, and turns a kept letter into the record that the client gets
 * in its list of mails or of notes. A gift is money, a new item or one that somebody owned before;
 * the item's Unique tells the last two apart, and MailRecord depends on that when it packs them.
 * Both records are copies, so filling them leaves the letter as it is.
 */
#include "server/social/Letter.h"

#include "engine/Json.h"
#include "protocol/Limits.h"
#include "protocol/PackedDetails.h"
#include "protocol/Social.h"
#include "protocol/enums/Interface.h"
#include "server/Days.h"

namespace Server {

Gift Gift::Money(enum_CoinType kind, int64_t amount) {
    return {.Kind = kind, .Amount = amount};
}
Gift Gift::Things(int item, int count, Origin origin, int step) {
    return {.Kind = enum_CoinType::Item, .Thing = {.Index = item, .Count = count, .Step = step}, .From = origin};
}
Gift Gift::OwnThing(const OwnedItem& thing) {
    return {.Kind = enum_CoinType::Item, .Thing = thing};
}
bool Gift::IsItem() const {
    return Kind == enum_CoinType::Item;
}
// Kind, From and Thing.Step must be read before this, as they decide what the value means and go
// into the new gift. An item that has a Unique keeps what it has.
void Gift::ReadOlder(const Json& from) {
    if (!from.Has("Value")) return;
    if (!IsItem())
        Amount = from["Value"].Long();
    else if (IsNew())
        *this = Things(from["Value"].Int(), from["Count"].Int(), From, Thing.Step);
}

void Letter::KeepFrom(uint32_t now) {
    EndsAt = now + Limits::LettersStay * Days::Day;
}

Mail Letter::MailRecord() const {
    Mail record;
    record.m_MailUnique = Id;
    record.m_wszSendName = From;
    record.m_wszComment = Text;
    record.m_dwLimitTime = EndsAt;
    // Gifts beyond the places of the record aren't shown, but stay in the letter.
    for (int i = 0; i < Gifts.Count() && record.m_byType.Has(i); i++) {
        const Gift& gift = Gifts[i];
        record.m_byType[i] = static_cast<uint8_t>(gift.Kind);
        record.m_dwVar1[i] = gift.IsItem() ? gift.Thing.Index : gift.Amount;
        if (!gift.IsItem()) continue;
        const OwnedItem& thing = gift.Thing;
        // This field holds the step or the count: five new potions with step 0 give 5, a new sword
        // with step 7 gives 7.
        const bool isCertain = !gift.IsNew() || thing.Step != 0; // a piece of equipment with its own state
        record.m_dwVar2[i] = static_cast<uint32_t>(isCertain ? thing.Step : thing.Count);
        record._ui32Identify4[i] = gift.IsBound();
        if (!isCertain) continue;
        record._ui32Identify[i] = MailedDetail::IsCertain.Of(1) |
                                  MailedDetail::Options.Of(static_cast<int>(thing.Options)) |
                                  MailedDetail::Quality.Of(thing.Quality) | MailedDetail::Forge.Of(thing.Forge);
        record._ui32Identify2[i] = MailedDetail::WorkOfRing.Of(static_cast<int>(thing.ToldRingWork()));
        record._ui32EmblemData1[i] = static_cast<uint32_t>(thing.Emblems);
        record._ui32EmblemData2[i] = static_cast<uint32_t>(thing.Emblems >> 32);
    }
    return record;
}

NoteList Letter::NoteRecord() const {
    NoteList record;
    record.m_NoteUnique = Id;
    record.m_wszSendName = From;
    record.m_wszTitle = Title;
    record.m_wszComment = Text;
    record.m_dwLimitTime = EndsAt;
    record.m_byRead = IsRead;
    record.m_byType = static_cast<uint8_t>(Sort);
    return record;
}

} // namespace Server
