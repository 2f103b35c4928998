#include "server/social/Letter.h"

#include "protocol/Social.h"

namespace Server {

Mail Letter::MailRecord() const {
    Mail record;
    record.m_MailUnique = Id;
    record.m_wszSendName = From;
    record.m_wszComment = Text;
    record.m_dwLimitTime = EndsAt;
    for (int i = 0; i < Gifts.Count() && record.m_byType.Has(i); i++) {
        record.m_byType[i] = static_cast<uint8_t>(Gifts[i].Kind);
        record.m_dwVar1[i] = Gifts[i].Value;
        record.m_dwVar2[i] = static_cast<uint32_t>(Gifts[i].Count);
        const OwnedItem& thing = Gifts[i].Thing;
        if (thing.Unique == 0) continue;
        record.m_dwVar2[i] = static_cast<uint32_t>(thing.Step);
        record._ui32Identify[i] = 1 | thing.Options << 1 | static_cast<uint32_t>(thing.Quality) << 25 |
                                  static_cast<uint32_t>(thing.Forge) << 28;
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
